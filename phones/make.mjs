import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { loadEnv } from 'vite';
import { settingsFrom, unfitForPhones } from '../libs/secrets/config/settings.ts';
import { completeAndroid, setAndroidVersion } from './android.mjs';
import { findUnmetDemands } from './demands.mjs';
import { completeIos, setIosVersion } from './ios.mjs';

/**
 * `npm run phones`: builds the pages, makes the native projects where they are missing, and puts the pages into them. The
 * projects are made by Capacitor's command line and completed by android.mjs and ios.mjs. At the end demands.mjs looks
 * whether the plugins find what they need.
 */

const PROJECTS = {
  android: { complete: completeAndroid, setVersion: setAndroidVersion, args: [] },
  // The scanner comes with no other package manager.
  ios: {
    complete: completeIos,
    setVersion: setIosVersion,
    args: ['--packagemanager', 'CocoaPods'],
  },
};

const mode = process.argv.includes('--sandbox') ? 'sandbox' : 'production';
const built = mode === 'sandbox' ? 'dist-sandbox' : 'dist';

function stop(...lines) {
  console.error(['', ...lines].join('\n'));
  process.exit(1);
}

/**
 * Runs a package's command with this Node.js.
 * @param pages the folder from which Capacitor takes the pages
 */
function run(command, args, pages = built) {
  const env = { ...process.env, PAGES: pages };
  const { status } = spawnSync(process.execPath, [command, ...args], { stdio: 'inherit', env });
  if (status !== 0) stop(`${args.join(' ')} failed`);
}
const capacitor = (args, pages) =>
  run('phones/node_modules/@capacitor/cli/bin/capacitor', args, pages);

/** A hash of all that the projects are made from. A project with another one lacks what has changed since. */
function partsOfProjects() {
  const parts = [
    'node_modules/@capacitor/android/package.json',
    'node_modules/@capacitor/ios/package.json',
    ...globSync('phones/**', { exclude: (path) => path.includes('node_modules') }).sort(),
  ];
  const hash = createHash('sha256');
  for (const file of parts) if (statSync(file).isFile()) hash.update(readFileSync(file));
  return hash.digest('hex');
}

function makeProject(platform, parts) {
  const { complete, args } = PROJECTS[platform];
  const stamp = join(platform, '.made-from');
  if (!existsSync(platform)) {
    // Without pages Capacitor leaves the plugins for later. Their installation needs what is ours.
    capacitor(['add', platform, ...args], 'no-pages-yet');
    try {
      complete(platform);
    } catch (error) {
      rmSync(platform, { recursive: true });
      stop(error.message);
    }
    writeFileSync(stamp, parts);
  } else if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== parts) {
    stop(
      `${platform}/ was made by another version of Capacitor or of phones/.`,
      'Save what you have put into it, such as keys for signing, delete it, and run this again.',
    );
  }
}

function checkAddresses() {
  try {
    const unfit = unfitForPhones(settingsFrom(loadEnv('production', process.cwd(), '')));
    if (unfit.length) stop('No phone reaches these addresses of the build:', ...unfit);
  } catch (error) {
    stop(error.message);
  }
}

if (mode === 'production') checkAddresses();
run('node_modules/vite/bin/vite.js', ['build', '--mode', mode, '--logLevel', 'warn']);

const parts = partsOfProjects();
const { version: name } = JSON.parse(readFileSync('package.json', 'utf8'));
const [major, minor, patch] = name.split('.').map(Number);
const build = major * 10_000 + minor * 100 + patch;
for (const platform of Object.keys(PROJECTS)) {
  makeProject(platform, parts);
  PROJECTS[platform].setVersion(platform, { name, build });
  capacitor(['sync', platform]);
}
const unmet = findUnmetDemands();
if (unmet.length) stop('The projects lack what their plugins want:', ...unmet);

const missing = ['google-services.json', 'GoogleService-Info.plist'].filter(
  (file) => !existsSync(join('phones', file)),
);
if (missing.length) console.warn(`Without phones/${missing.join(' and phones/')} the app ends.`);
console.log(`android/ and ios/ hold version ${name} (${build}).`);
