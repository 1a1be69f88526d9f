import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { loadEnv } from 'vite';
import { settingsFrom, unfitForPhones } from '../libs/secrets/config/settings.ts';
import { customizeAndroid, setAndroidVersion } from './android.mjs';
import { customizeIos, setIosVersion } from './ios.mjs';
import { findMissingRequirements } from './plugin-requirements.mjs';

/**
 * `npm run phones`: builds the pages and puts them into the native projects. Where these are missing, Capacitor's
 * command line makes them, and android.mjs and ios.mjs change them. At the end plugin-requirements.mjs looks whether
 * the plugins find what they need.
 */

const PROJECTS = {
  android: { customize: customizeAndroid, setVersion: setAndroidVersion, args: [] },
  // The scanner comes with no other package manager.
  ios: {
    customize: customizeIos,
    setVersion: setIosVersion,
    args: ['--packagemanager', 'CocoaPods'],
  },
};

const mode = process.argv.includes('--sandbox') ? 'sandbox' : 'production';
const buildFolder = mode === 'sandbox' ? 'dist-sandbox' : 'dist';

function fail(...lines) {
  console.error(['', ...lines].join('\n'));
  process.exit(1);
}

/**
 * Runs a package's command with this Node.js.
 * @param pages the folder from which Capacitor takes the pages
 */
function run(command, args, pages = buildFolder) {
  const env = { ...process.env, PAGES: pages };
  const { status } = spawnSync(process.execPath, [command, ...args], { stdio: 'inherit', env });
  if (status !== 0) fail(`${args.join(' ')} failed`);
}
const capacitor = (args, pages) =>
  run('phones/node_modules/@capacitor/cli/bin/capacitor', args, pages);

/** Of all that the projects are made from. A project with another hash lacks what has changed since. */
function hashSources() {
  const files = [
    'node_modules/@capacitor/android/package.json',
    'node_modules/@capacitor/ios/package.json',
    ...globSync('phones/**', { exclude: (path) => path.includes('node_modules') }).sort(),
  ];
  const hash = createHash('sha256');
  for (const file of files) if (statSync(file).isFile()) hash.update(readFileSync(file));
  return hash.digest('hex');
}

function createProject(platform, sourceHash) {
  const { customize, args } = PROJECTS[platform];
  const hashFile = join(platform, '.made-from');
  if (!existsSync(platform)) {
    // Without pages Capacitor leaves the plugins for later. Their installation needs what is ours.
    capacitor(['add', platform, ...args], 'no-pages-yet');
    try {
      customize(platform);
    } catch (error) {
      rmSync(platform, { recursive: true });
      fail(error.message);
    }
    writeFileSync(hashFile, sourceHash);
  } else if (!existsSync(hashFile) || readFileSync(hashFile, 'utf8') !== sourceHash) {
    fail(
      `${platform}/ was made by another version of Capacitor or of phones/.`,
      'Save what you have put into it, such as keys for signing, delete it, and run this again.',
    );
  }
}

function checkAddresses() {
  try {
    const unreachable = unfitForPhones(settingsFrom(loadEnv('production', process.cwd(), '')));
    if (unreachable.length) fail('No phone reaches these addresses of the build:', ...unreachable);
  } catch (error) {
    fail(error.message);
  }
}

if (mode === 'production') checkAddresses();
run('node_modules/vite/bin/vite.js', ['build', '--mode', mode, '--logLevel', 'warn']);

const sourceHash = hashSources();
const { version: name } = JSON.parse(readFileSync('package.json', 'utf8'));
const [major, minor, patch] = name.split('.').map(Number);
// The app stores want a number that grows with each version.
const build = major * 10_000 + minor * 100 + patch;
for (const platform of Object.keys(PROJECTS)) {
  createProject(platform, sourceHash);
  PROJECTS[platform].setVersion(platform, { name, build });
  capacitor(['sync', platform]);
}
const requirements = findMissingRequirements();
if (requirements.length) fail('The projects lack what their plugins need:', ...requirements);

const missingConfigs = ['google-services.json', 'GoogleService-Info.plist'].filter(
  (file) => !existsSync(join('phones', file)),
);
if (missingConfigs.length)
  console.warn(`Without phones/${missingConfigs.join(' and phones/')} the app ends.`);
console.log(`android/ and ios/ hold version ${name} (${build}).`);
