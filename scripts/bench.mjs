import { findChromium } from './chromium.mjs';
import { installPackages, run } from './install.mjs';

installPackages();
run('npx', ['tsx', 'scripts/bench/run.ts', ...process.argv.slice(2)], {
  CHROMIUM_PATH: findChromium(),
});
