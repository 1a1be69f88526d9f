// `npm run bench`: measures the app's speed. scripts/bench/run.ts does the work.
import { findChromium } from './chromium.mjs';
import { installPackages, run } from './install.mjs';

installPackages();
run('npx', ['tsx', 'scripts/bench/run.ts', ...process.argv.slice(2)], {
  CHROMIUM_PATH: findChromium(),
});
