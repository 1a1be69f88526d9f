// `npm start`: starts the app with its sandbox.
import { installPackages, run } from './install.mjs';

installPackages();
run('npx', ['tsx', 'sandbox/serve.ts', ...process.argv.slice(2)]);
