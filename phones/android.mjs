import { cpSync, existsSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { APP_ID } from '../libs/secrets/config/settings.ts';
import { edit } from './edit.mjs';

const CRASHLYTICS = "classpath 'com.google.firebase:firebase-crashlytics-gradle:3.0.8'";

/** Brought along by the browser for foreign pages and by analytics, shown in the store, and never used. */
const NOT_OURS = [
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
${NOT_OURS.map((name) => `    <uses-permission android:name="${name}" tools:node="remove" />`).join('\n')}
`;

/** Android fills an icon that has a ground to a white square. */
const NOTIFICATION_SIGN = `
        <meta-data
            android:name="com.google.firebase.messaging.default_notification_icon"
            android:resource="@drawable/ic_notification" />
`;

/**
 * The in-app browser's. It claims the address of the app's own, which ends the app at its start on some phones:
 * https://github.com/ionic-team/capacitor-os-inappbrowser/issues/96
 */
const SECOND_FILE_PROVIDER = `
        <provider
            android:name="com.outsystems.plugins.inappbrowser.osinappbrowserlib.FileProvider"
            tools:node="remove" />
`;

/** The page lies under the system's bars, whose signs are dark on it, whatever look the phone has. */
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

    /** Saves nothing: whoever locks the phone right after taking a photo would end the app, since the live camera leaves late. */
    @SuppressLint("MissingSuperCall")
    @Override
    public void onSaveInstanceState(Bundle outState) {}
}`;

/** The tool's own pictures, in every size and, under their names, in place of ours. */
function removePictures(res) {
  for (const folder of readdirSync(res)) {
    for (const file of readdirSync(join(res, folder))) {
      if (/^(ic_launcher|splash).*\.png$/.test(file)) rmSync(join(res, folder, file));
    }
  }
  rmSync(join(res, 'drawable-v24'), { recursive: true });
}

/** What is ours about the Android project. */
export function completeAndroid(folder) {
  const main = join(folder, 'app/src/main');
  const res = join(main, 'res');
  removePictures(res);
  cpSync(join(import.meta.dirname, 'android/res'), res, { recursive: true });

  // The browser for foreign pages wants Android 8.
  edit(join(folder, 'variables.gradle'), [[/minSdkVersion = \d+/, 'minSdkVersion = 26']]);
  edit(join(folder, 'build.gradle'), [
    [/classpath 'com\.google\.gms:google-services:.*'/, `$&\n        ${CRASHLYTICS}`],
  ]);
  // Without it the app ends at every start, for want of a build id.
  edit(join(folder, 'app/build.gradle'), [
    [
      "apply plugin: 'com.google.gms.google-services'",
      "$&\n        apply plugin: 'com.google.firebase.crashlytics'",
    ],
  ]);
  edit(join(main, 'AndroidManifest.xml'), [
    ['<manifest ', '$&xmlns:tools="http://schemas.android.com/tools" '],
    // Else tokens and unsent work are copied to a new phone.
    [
      'android:allowBackup="true"',
      'android:allowBackup="false"\n        android:dataExtractionRules="@xml/data_extraction_rules"',
    ],
    // Else a tap on the app's icon closes the sign-in that stands above the app, while its code is fetched elsewhere.
    [
      'android:launchMode="singleTask"',
      'android:launchMode="singleTop"\n            android:screenOrientation="portrait"',
    ],
    ['</activity>', `$&\n${NOTIFICATION_SIGN}${SECOND_FILE_PROVIDER}`],
    ['</manifest>', `${PERMISSIONS}$&`],
  ]);
  edit(join(res, 'values/styles.xml'), [
    ['Theme.AppCompat.DayNight.NoActionBar', 'Theme.AppCompat.Light.NoActionBar'],
    [
      '<item name="android:background">@drawable/splash</item>',
      '$&\n        <item name="windowSplashScreenBackground">@android:color/white</item>',
    ],
  ]);
  edit(join(main, 'java', ...APP_ID.split('.'), 'MainActivity.java'), [
    [/import .*;\s+public class .*\{\}/, MAIN_ACTIVITY],
  ]);
  const firebase = join(import.meta.dirname, 'google-services.json');
  if (existsSync(firebase)) cpSync(firebase, join(folder, 'app/google-services.json'));
}

export const setAndroidVersion = (folder, { name, build }) =>
  edit(join(folder, 'app/build.gradle'), [
    [/versionCode \d+/, `versionCode ${build}`],
    [/versionName ".*"/, `versionName "${name}"`],
  ]);
