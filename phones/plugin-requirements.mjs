// Runs by Node.js 24 or newer, see scripts/phones.mjs: 20 has no `globSync`.
import { existsSync, globSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const SOURCE_FILES = {
  android: 'android/build.gradle',
  ios: '{*.podspec,ios/**/*.swift}',
};

/** The Android permissions that the app has to declare for its plugins. */
const PERMISSIONS = {
  '@capacitor-community/camera-preview': 'CAMERA',
  '@capacitor-mlkit/barcode-scanning': 'CAMERA',
  '@capacitor/push-notifications': 'POST_NOTIFICATIONS',
};

/** Of every plugin that the app has. */
function* readNativeSources(platform) {
  for (const manifest of globSync('node_modules/@capacitor*/*/package.json')) {
    const isPlugin = JSON.parse(readFileSync(manifest, 'utf8')).capacitor?.[platform];
    if (!isPlugin) continue;
    for (const file of globSync(join(dirname(manifest), SOURCE_FILES[platform]))) {
      yield { file, text: readFileSync(file, 'utf8') };
    }
  }
}

const readNumber = (file, pattern) => Number(readFileSync(file, 'utf8').match(pattern)?.[1]);

/** Gives a line for each. A new version of a plugin may need more, and only its sources tell. */
export function findMissingRequirements() {
  const missing = [];
  const minAndroid = readNumber('android/variables.gradle', /minSdkVersion = (\d+)/);
  for (const { file, text } of readNativeSources('android')) {
    const required = text.match(/minSdkVersion.*: (\d+)/)?.[1];
    if (Number(required) > minAndroid) missing.push(`${file} needs minSdkVersion ${required}`);
  }
  const manifest = readFileSync('android/app/src/main/AndroidManifest.xml', 'utf8');
  for (const [plugin, permission] of Object.entries(PERMISSIONS)) {
    const isDeclared = manifest.includes(`"android.permission.${permission}" />`);
    if (existsSync(join('node_modules', plugin)) && !isDeclared) {
      missing.push(`${plugin} needs ${permission}`);
    }
  }
  const minIos = readNumber('ios/App/Podfile', /platform :ios, '([\d.]+)'/);
  const infoPlist = readFileSync('ios/App/App/Info.plist', 'utf8');
  for (const { file, text } of readNativeSources('ios')) {
    const required = text.match(/ios\.deployment_target *= '([\d.]+)'/)?.[1];
    if (Number(required) > minIos) missing.push(`${file} needs iOS ${required}`);
    for (const [key] of text.matchAll(/\bNS\w+UsageDescription\b/g)) {
      if (!infoPlist.includes(`<key>${key}</key>`)) missing.push(`${file} needs ${key}`);
    }
  }
  return missing;
}
