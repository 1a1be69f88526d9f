import { cpSync, existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import plist from 'plist';
import xcode from 'xcode';
import { patchFile } from './patch-file.mjs';
import { PRIVACY_MANIFEST } from './privacy.mjs';

/** Ionic supports no older ones. */
const MIN_IOS_VERSION = '16.0';

const PORTRAIT = ['UIInterfaceOrientationPortrait'];

const INFO_PLIST = {
  // An iPhone ends an app that asks for one of these without a reason.
  NSCameraUsageDescription:
    'A câmera lê códigos de barras e fotografa produtos, etiquetas e comprovantes.',
  NSPhotoLibraryUsageDescription: 'Você pode anexar uma foto da sua galeria como comprovante.',
  NSPhotoLibraryAddUsageDescription:
    'As fotos que você tirar no app podem ser salvas na sua galeria.',
  // Never asked for, but the store looks for it where an app holds code for it.
  NSMicrophoneUsageDescription:
    'O app não grava som. Esta permissão só seria usada para gravar vídeos.',
  // Else the camera's buttons are English.
  CFBundleDevelopmentRegion: 'pt-BR',
  CFBundleLocalizations: ['pt-BR'],
  UIUserInterfaceStyle: 'Light',
  UISupportedInterfaceOrientations: PORTRAIT,
  'UISupportedInterfaceOrientations~ipad': PORTRAIT,
  // The store wants every orientation of an iPad's app that may share the screen.
  UIRequiresFullScreen: true,
  ITSAppUsesNonExemptEncryption: false,
};

/** Hands Firebase's token, which our push service wants, to the push plugin. Firebase makes it from Apple's. */
const PUSH_TOKEN_METHODS = `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        Messaging.messaging().apnsToken = deviceToken
        Messaging.messaging().token { token, error in
            if let token = token {
                NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: token)
            } else {
                NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
            }
        }
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }
`;

/** Libraries that the plugins need and don't bring: for analytics, and for Firebase's push tokens. */
const EXTRA_PODS = `
  pod 'CapacitorFirebaseAnalytics/AnalyticsWithoutAdIdSupport', :path => '../../node_modules/@capacitor-firebase/analytics'
  pod 'FirebaseMessaging'
`;

/** Sends what makes crash reports readable. Comes last, since it reads what the build has made. */
const UPLOAD_SYMBOLS = {
  shellPath: '/bin/sh',
  shellScript: '"$PODS_ROOT/FirebaseCrashlytics/run"',
  inputPaths: [
    '"$(DWARF_DSYM_FOLDER_PATH)/$(DWARF_DSYM_FILE_NAME)"',
    '"$(DWARF_DSYM_FOLDER_PATH)/$(DWARF_DSYM_FILE_NAME)/Contents/Resources/DWARF/$(PRODUCT_NAME)"',
    '"$(DWARF_DSYM_FOLDER_PATH)/$(DWARF_DSYM_FILE_NAME)/Contents/Info.plist"',
    '"$(TARGET_BUILD_DIR)/$(UNLOCALIZED_RESOURCES_FOLDER_PATH)/GoogleService-Info.plist"',
    '"$(TARGET_BUILD_DIR)/$(EXECUTABLE_PATH)"',
  ],
};

/** Puts the file into the project and the built app. */
function addResource(project, target, name) {
  const file = project.addFile(name, project.findPBXGroupKey({ path: 'App' }), { target });
  project.pbxFileReferenceSection()[file.fileRef] = {
    isa: 'PBXFileReference',
    lastKnownFileType: 'text.xml',
    path: `"${name}"`,
    sourceTree: '"<group>"',
  };
  file.uuid = project.generateUuid();
  project.addToPbxBuildFileSection(file);
  project.addToPbxResourcesBuildPhase(file);
}

function customizeXcodeProject(file, resources) {
  const project = xcode.project(file).parseSync();
  const target = project.getFirstTarget().uuid;
  for (const name of resources) addResource(project, target, name);
  project.addBuildPhase([], 'PBXShellScriptBuildPhase', 'Crashlytics', target, UPLOAD_SYMBOLS);
  project.updateBuildProperty('CODE_SIGN_ENTITLEMENTS', 'App/App.entitlements', undefined, 'App');
  project.updateBuildProperty('IPHONEOS_DEPLOYMENT_TARGET', MIN_IOS_VERSION);
  writeFileSync(file, project.writeSync());
}

/** Puts our pictures, texts, permissions and a few native lines into the project. */
export function customizeIos(folder) {
  const app = join(folder, 'App/App');
  rmSync(join(app, 'Assets.xcassets'), { recursive: true });
  cpSync(join(import.meta.dirname, 'ios/App'), app, { recursive: true });
  const firebaseConfig = join(import.meta.dirname, 'GoogleService-Info.plist');
  const hasFirebase = existsSync(firebaseConfig);
  if (hasFirebase) cpSync(firebaseConfig, join(app, 'GoogleService-Info.plist'));

  const info = join(app, 'Info.plist');
  // These storyboards would make a window beside that of the scene, and start the app on a television, too.
  patchFile(info, [
    [/<key>UIMainStoryboardFile<\/key>\s*<string>.*<\/string>/, ''],
    [/<key>UISceneStoryboardFile<\/key>\s*<string>.*<\/string>/, ''],
  ]);
  writeFileSync(info, plist.build({ ...plist.parse(readFileSync(info, 'utf8')), ...INFO_PLIST }));
  writeFileSync(join(app, 'PrivacyInfo.xcprivacy'), plist.build(PRIVACY_MANIFEST));
  patchFile(join(app, 'AppDelegate.swift'), [
    ['import Capacitor\n', '$&import FirebaseCore\nimport FirebaseMessaging\n'],
    ['// Override point for customization after application launch.', 'FirebaseApp.configure()'],
    [/\n\}\s*$/, `${PUSH_TOKEN_METHODS}}\n`],
  ]);
  // A television that shows the phone is a scene, too, but must get no page: two pages would use up each other's token
  // for the session, and the user would be signed out.
  patchFile(join(app, 'SceneDelegate.swift'), [
    [
      'guard let windowScene = scene as? UIWindowScene else',
      'guard session.role == .windowApplication, let windowScene = scene as? UIWindowScene else',
    ],
  ]);
  patchFile(join(folder, 'App/Podfile'), [
    ["platform :ios, '15.0'", `platform :ios, '${MIN_IOS_VERSION}'`],
    ['\n  # Add your Pods here\n', EXTRA_PODS],
  ]);
  customizeXcodeProject(join(folder, 'App/App.xcodeproj/project.pbxproj'), [
    'PrivacyInfo.xcprivacy',
    ...(hasFirebase ? ['GoogleService-Info.plist'] : []),
  ]);
}

export const setIosVersion = (folder, { name, build }) =>
  patchFile(join(folder, 'App/App.xcodeproj/project.pbxproj'), [
    [/CURRENT_PROJECT_VERSION = .*;/g, `CURRENT_PROJECT_VERSION = ${build};`],
    [/MARKETING_VERSION = .*;/g, `MARKETING_VERSION = ${name};`],
  ]);
