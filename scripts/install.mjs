import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

/** Installs the packages when they are missing, or older than what the lock file asks for. */
export function installPackages(folder = '.', options = []) {
  const installedLock = `${folder}/node_modules/.package-lock.json`;
  const isUpToDate =
    existsSync(installedLock) &&
    statSync(installedLock).mtimeMs >= statSync(`${folder}/package-lock.json`).mtimeMs;
  if (!isUpToDate) run('npm', ['ci', '--prefix', folder, '--no-audit', '--no-fund', ...options]);
}

/** If the command fails, this process ends as well. */
export function run(command, args, env = {}) {
  const { status, error } = spawnSync(command, args, {
    stdio: 'inherit',
    env: { ...process.env, ...env },
  });
  if (error) console.error(error.message);
  if (status !== 0) process.exit(status ?? 1);
}
