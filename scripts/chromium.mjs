import { execFileSync, spawnSync } from 'node:child_process';

// The first one has no windows, tabs and search box of its own, which cost more time than the pages under test.
const BROWSERS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];

function findOnPath() {
  for (const name of BROWSERS) {
    const { status, stdout } = spawnSync('sh', ['-c', `command -v ${name}`], { encoding: 'utf8' });
    if (status === 0) return stdout.trim();
  }
  return undefined;
}

/** The browser that the tests drive: a setting, the one on PATH, or Debian's package where we may install it. */
export function findChromium() {
  const found = process.env.CHROMIUM_PATH || findOnPath();
  if (found) return found;
  const canInstall = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  if (canInstall) {
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    const install = (name) =>
      spawnSync('apt-get', ['install', '-y', '-qq', name], { stdio: 'inherit' });
    if (install('chromium-headless-shell').status !== 0) install('chromium');
    const installed = findOnPath();
    if (installed) return installed;
  }
  console.error('The browser tests need Chromium: install it, or name it in CHROMIUM_PATH.');
  process.exit(1);
}
