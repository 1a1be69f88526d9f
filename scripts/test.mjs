// `npm test`: types, lint, unit tests and browser tests.
import { findChromium } from './chromium.mjs';
import { installPackages, run } from './install.mjs';

installPackages();
const CHROMIUM_PATH = findChromium();

run('npm', ['run', '--silent', 'types']);
run('npm', ['run', '--silent', 'lint']);
run('npm', ['run', '--silent', 'unit']);
run('npm', ['run', '--silent', 'e2e'], { CHROMIUM_PATH });
