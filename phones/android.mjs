import { cpSync, existsSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { APP_ID } from '../libs/secrets/config/settings.ts';
import { patchFile } from './patch-file.mjs';

const CRASHLYTICS_PLUGIN = "classpath 'com.google.firebase:firebase-crashlytics-gradle:3.0.8'";

/** The in-app browser and analytics bring these along, and the store would show them. */
const UNUSED_PERMISSIONS = [
  'android.permission.RECORD_AUDIO',
  'android.permission.MODIFY_AUDIO_SETTINGS',
  'android.permission.ACCESS_COARSE_LOCATION',
  'android.permission.ACCESS_FINE_LOCATION',
  'com.google.android.gms.permission.AD_ID',
];

const PERMISSIONS = `
    <uses-permission android:name="android.permission.CAMERA" />
    <uses-permission android:name="android.permission.POST_NOTIFICATIONS" />
    <uses-feature android:name="android.hardware.camera" android:required="false" />
${UNUSED_PERMISSIONS.map((name) => `    <uses-permission android:name="${name}" tools:node="remove" />`).join('\n')}
`;

/** It has no background: Android would make a white square of one. */
const NOTIFICATION_ICON = `
        <meta-data
            android:name="com.google.firebase.messaging.default_notification_icon"
            android:resource="@drawable/ic_notification" />
`;

/**
 * The in-app browser's file provider claims the address of the app's own, which ends the app at its start on some
 * phones: https://github.com/ionic-team/capacitor-os-inappbrowser/issues/96
 */
const REMOVED_FILE_PROVIDER = `
        <provider
            android:name="com.outsystems.plugins.inappbrowser.osinappbrowserlib.FileProvider"
            tools:node="remove" />
`;

/**
 * The page lies under the system's bars, whose signs are always dark: the page is light, whatever look the phone has.
 */
const MAIN_ACTIVITY = `import android.annotation.SuppressLint;
import android.content.Intent;
import android.graphics.Color;
import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import androidx.activity.SystemBarStyle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    public void onCreate(Bundle savedInstanceState) {
        super.onCreate(savedInstanceState);
        // Not before: the window would keep the start picture, which shows through whenever the scanner opens.
        SystemBarStyle light = SystemBarStyle.light(Color.TRANSPARENT, Color.TRANSPARENT);
        EdgeToEdge.enable(this, light, light);
    }

    /** Android 10 and 11 may answer a tap on the icon with a second copy, whose start could use up the token's only renewal. */
    @Override
    protected void load() {
        // In the task of another app, such as a kiosk's start page, it is the only one.
        boolean isInOwnTask = (getIntent().getFlags() & Intent.FLAG_ACTIVITY_NEW_TASK) != 0;
        if (isInOwnTask && !isTaskRoot()) finish();
        else super.load();
    }

    /**
     * Saves nothing. When the phone is locked right after a photo, the live camera is removed late, and once the state is
     * saved, Android ends an app that removes something.
     */
    @SuppressLint("MissingSuperCall")
    @Override
    public void onSaveInstanceState(Bundle outState) {}
}`;

/** Capacitor's own pictures would take the place of ours. */
function removeDefaultPictures(res) {
  for (const folder of readdirSync(res)) {
    for (const file of readdirSync(join(res, folder))) {
      if (/^(ic_launcher|splash).*\.png$/.test(file)) rmSync(join(res, folder, file));
    }
  }
  rmSync(join(res, 'drawable-v24'), { recursive: true });
}

/** Puts our pictures, texts, permissions and a few native lines into the project. */
export function customizeAndroid(folder) {
  const main = join(folder, 'app/src/main');
  const res = join(main, 'res');
  removeDefaultPictures(res);
  cpSync(join(import.meta.dirname, 'android/res'), res, { recursive: true });

  // The browser for foreign pages wants Android 8.
  patchFile(join(folder, 'variables.gradle'), [[/minSdkVersion = \d+/, 'minSdkVersion = 26']]);
  patchFile(join(folder, 'build.gradle'), [
    [/classpath 'com\.google\.gms:google-services:.*'/, `$&\n        ${CRASHLYTICS_PLUGIN}`],
  ]);
  // Without this plugin the app has no build id, and ends at every start.
  patchFile(join(folder, 'app/build.gradle'), [
    [
      "apply plugin: 'com.google.gms.google-services'",
      "$&\n        apply plugin: 'com.google.firebase.crashlytics'",
    ],
  ]);
  patchFile(join(main, 'AndroidManifest.xml'), [
    ['<manifest ', '$&xmlns:tools="http://schemas.android.com/tools" '],
    // With a backup, tokens and unsent work would be copied to a new phone.
    [
      'android:allowBackup="true"',
      'android:allowBackup="false"\n        android:dataExtractionRules="@xml/data_extraction_rules"',
    ],
    // While the user fetches a code for the sign-in elsewhere, the sign-in stands above the app. With `singleTask` a
    // tap on the app's icon would close it.
    [
      'android:launchMode="singleTask"',
      'android:launchMode="singleTop"\n            android:screenOrientation="portrait"',
    ],
    ['</activity>', `$&\n${NOTIFICATION_ICON}${REMOVED_FILE_PROVIDER}`],
    ['</manifest>', `${PERMISSIONS}$&`],
  ]);
  patchFile(join(res, 'values/styles.xml'), [
    ['Theme.AppCompat.DayNight.NoActionBar', 'Theme.AppCompat.Light.NoActionBar'],
    [
      '<item name="android:background">@drawable/splash</item>',
      '$&\n        <item name="windowSplashScreenBackground">@android:color/white</item>',
    ],
  ]);
  patchFile(join(main, 'java', ...APP_ID.split('.'), 'MainActivity.java'), [
    [/import .*;\s+public class .*\{\}/, MAIN_ACTIVITY],
  ]);
  const firebaseConfig = join(import.meta.dirname, 'google-services.json');
  if (existsSync(firebaseConfig)) cpSync(firebaseConfig, join(folder, 'app/google-services.json'));
}

export const setAndroidVersion = (folder, { name, build }) =>
  patchFile(join(folder, 'app/build.gradle'), [
    [/versionCode \d+/, `versionCode ${build}`],
    [/versionName ".*"/, `versionName "${name}"`],
  ]);
