// `npm run phones`: makes the projects for Android Studio and Xcode. phones/make.mjs does the work.
import { installPackages, run } from './install.mjs';

// Capacitor's command line wants a newer Node.js than the app. Where there is none, the packages of phones/ bring one.
const isNewEnough = Number(process.versions.node.split('.')[0]) >= 24;

installPackages();
installPackages('phones', isNewEnough ? ['--omit=optional'] : []);
run(isNewEnough ? process.execPath : 'phones/node_modules/.bin/node', [
  'phones/make.mjs',
  ...process.argv.slice(2),
]);
