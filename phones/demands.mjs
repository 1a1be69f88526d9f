import { existsSync, globSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const SOURCES = {
  android: 'android/build.gradle',
  ios: '{*.podspec,ios/**/*.swift}',
};

/** The Android permission that each plugin needs and doesn't declare itself: the app has to. */
const PERMISSIONS = {
  '@capacitor-community/camera-preview': 'CAMERA',
  '@capacitor-mlkit/barcode-scanning': 'CAMERA',
  '@capacitor/push-notifications': 'POST_NOTIFICATIONS',
};

/** The native sources of every plugin that the app holds. */
function* sourcesFor(platform) {
  for (const manifest of globSync('node_modules/@capacitor*/*/package.json')) {
    const isPlugin = JSON.parse(readFileSync(manifest, 'utf8')).capacitor?.[platform];
    if (!isPlugin) continue;
    for (const file of globSync(join(dirname(manifest), SOURCES[platform]))) {
      yield { file, text: readFileSync(file, 'utf8') };
    }
  }
}

const numberIn = (file, pattern) => Number(readFileSync(file, 'utf8').match(pattern)?.[1]);

/**
 * What the plugins need and the projects lack, a line each. A new version of a plugin may need more than before, and
 * only its sources tell.
 */
export function findUnmetDemands() {
  const unmet = [];
  const lowestAndroid = numberIn('android/variables.gradle', /minSdkVersion = (\d+)/);
  for (const { file, text } of sourcesFor('android')) {
    const wanted = text.match(/minSdkVersion.*: (\d+)/)?.[1];
    if (Number(wanted) > lowestAndroid) unmet.push(`${file} wants minSdkVersion ${wanted}`);
  }
  const manifest = readFileSync('android/app/src/main/AndroidManifest.xml', 'utf8');
  for (const [plugin, permission] of Object.entries(PERMISSIONS)) {
    const isDeclared = manifest.includes(`"android.permission.${permission}" />`);
    if (existsSync(join('node_modules', plugin)) && !isDeclared) {
      unmet.push(`${plugin} wants ${permission}`);
    }
  }
  // A user who comes back by the app's icon with a code for the sign-in must find the sign-in, and no second copy of
  // the app above it.
  if (!manifest.includes('android:launchMode="singleTop"')) {
    unmet.push('The sign-in wants launchMode singleTop');
  }
  if (!/osinappbrowserlib\.FileProvider"\s+tools:node="remove"/.test(manifest)) {
    unmet.push("The app's file provider wants that of the in-app browser removed");
  }
  const [activity] = globSync('android/app/src/main/java/**/MainActivity.java').map((file) =>
    readFileSync(file, 'utf8'),
  );
  if (!activity.includes('!isTaskRoot()) finish()')) {
    unmet.push('launchMode singleTop wants second copies to end themselves');
  }
  if (!activity.includes('onSaveInstanceState(Bundle outState) {}')) {
    unmet.push('The live camera wants an activity that saves no state');
  }
  const lowestIos = numberIn('ios/App/Podfile', /platform :ios, '([\d.]+)'/);
  const info = readFileSync('ios/App/App/Info.plist', 'utf8');
  const scene = readFileSync('ios/App/App/SceneDelegate.swift', 'utf8');
  const isPhoneOnly = scene.includes('session.role == .windowApplication');
  if (!isPhoneOnly || /UI(Main|Scene)StoryboardFile/.test(info)) {
    unmet.push('A television that shows an iPhone wants no second app');
  }
  for (const { file, text } of sourcesFor('ios')) {
    const wanted = text.match(/ios\.deployment_target *= '([\d.]+)'/)?.[1];
    if (Number(wanted) > lowestIos) unmet.push(`${file} wants iOS ${wanted}`);
    for (const [key] of text.matchAll(/\bNS\w+UsageDescription\b/g)) {
      if (!info.includes(`<key>${key}</key>`)) unmet.push(`${file} wants ${key}`);
    }
  }
  return unmet;
}
