import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAppDelegate,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withPodfile,
  type ConfigPlugin,
} from 'expo/config-plugins';

import { LARGEST_TEXT } from '../src/defines';

// What Expo's template and the libraries' own plugins leave out of the native projects. Each part says after which
// change in a library it may go.

type Source = { modResults: { contents: string } };

/** Puts lines into a file of Expo's template: `offset` 0 is before the line found, 1 after it. */
function insert(given: Source, tag: string, anchor: RegExp, offset: number, lines: string) {
  const { contents } = CodeGenerator.mergeContents({
    src: given.modResults.contents,
    newSrc: lines,
    tag: `links: ${tag}`,
    anchor,
    offset,
    comment: '//',
  });
  given.modResults.contents = contents;
}

/**
 * `react-native-branch` has no plugin for Expo, and crashes when it is called before its session is open. This may go
 * once the package brings a plugin; 7.0.0 has none.
 */
export const withBranch: ConfigPlugin<{ apiKey: string }> = (config, { apiKey }) => {
  const withKey = withAndroidManifest(config, (given) => {
    const main = AndroidConfig.Manifest.getMainApplicationOrThrow(given.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(main, 'io.branch.sdk.BranchKey', apiKey);
    return given;
  });
  const withStart = withMainApplication(withKey, (given) => {
    insert(
      given,
      'client',
      /loadReactNative\(this\)/,
      1,
      '    io.branch.rnbranch.RNBranchModule.getAutoInstance(this)',
    );
    return given;
  });
  const withSession = withMainActivity(withStart, (given) => {
    insert(
      given,
      'session',
      /^class MainActivity/,
      1,
      `  override fun onStart() {
    super.onStart()
    io.branch.rnbranch.RNBranchModule.initSession(intent.data, this)
  }

  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
    io.branch.rnbranch.RNBranchModule.onNewIntent(intent)
  }
`,
    );
    return given;
  });
  return withAppDelegate(withSession, (given) => {
    insert(given, 'client', /^import React$/, 1, 'import RNBranch');
    insert(
      given,
      'session',
      /let delegate = ReactNativeDelegate\(\)/,
      0,
      '    RNBranch.initSession(launchOptions: launchOptions, isReferrable: true)',
    );
    // Branch's answer is ignored, so that React Native hears of the link as well.
    insert(
      given,
      'own scheme',
      /return super\.application\(app, open: url/,
      0,
      '    _ = RNBranch.application(app, open: url, options: options)',
    );
    insert(
      given,
      'web addresses',
      /let result = RCTLinkingManager\.application\(application, continue/,
      0,
      '    _ = RNBranch.continue(userActivity)',
    );
    return given;
  });
};

/** Settles what contradicts itself when Android merges the manifests of all libraries. */
export const withMergedManifest: ConfigPlugin = (config) =>
  withAndroidManifest(config, (given) => {
    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(given.modResults);
    // `react-native-health-connect` demands Android 8. On older phones it only answers that there is no health store,
    // so it is let in. May go once `minSdkVersion` is 26.
    Object.assign(manifest, {
      'uses-sdk': [{ $: { 'tools:overrideLibrary': 'androidx.health.connect.client' } }],
    });
    // Several libraries bring their own rules for backups: those of the application count. Needed as long as one of
    // them does.
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(given.modResults);
    const rules = ['allowBackup', 'dataExtractionRules', 'fullBackupContent'];
    Object.assign(application.$, { 'tools:replace': rules.map((name) => `android:${name}`).join() });
    return given;
  });

const intentFilter = (action: string, category?: string) => ({
  action: [{ $: { 'android:name': action } }],
  ...(category && { category: [{ $: { 'android:name': category } }] }),
});

/**
 * Health Connect shows a link to the privacy policy. Up to Android 13 it opens the activity, from Android 14 on the
 * alias. May go once the plugin of `react-native-health-connect` takes an address: that of 4.1.3 opens the application
 * instead.
 */
export const withHealthPolicy: ConfigPlugin<{ address: string }> = (config, { address }) =>
  withAndroidManifest(config, (given) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(given.modResults);
    const name = 'com.kelo.device.PolicyActivity';
    const isOther = ({ $ }: { $?: { 'android:name'?: string } }) =>
      ![name, 'ViewPermissionUsageActivity'].includes($?.['android:name'] ?? '');
    application.activity = [
      ...(application.activity ?? []).filter(isOther),
      {
        $: {
          'android:name': name,
          'android:exported': 'true',
          'android:theme': '@android:style/Theme.NoDisplay',
        },
        'intent-filter': [intentFilter('androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE')],
        'meta-data': [{ $: { 'android:name': 'address', 'android:value': address } }],
      },
    ] as typeof application.activity;
    application['activity-alias'] = [
      ...(application['activity-alias'] ?? []).filter(isOther),
      {
        $: {
          'android:name': 'ViewPermissionUsageActivity',
          'android:exported': 'true',
          'android:targetActivity': name,
          'android:permission': 'android.permission.START_VIEW_PERMISSION_USAGE',
        },
        'intent-filter': [
          intentFilter(
            'android.intent.action.VIEW_PERMISSION_USAGE',
            'android.intent.category.HEALTH_PERMISSIONS',
          ),
        ],
      },
    ] as (typeof application)['activity-alias'];
    return given;
  });

/**
 * Android hands a push to one service only. Any other than Customer.io's would show its pushes without a text. May go
 * once `customerio-reactnative` names its service in its own manifest, as 6.12.0 doesn't.
 */
export const withMessagingFirst: ConfigPlugin = (config) =>
  withAndroidManifest(config, (given) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(given.modResults);
    const name = 'io.customer.messagingpush.CustomerIOFirebaseMessagingService';
    application.service = [
      ...(application.service ?? []).filter(({ $ }) => $['android:name'] !== name),
      {
        $: { 'android:name': name, 'android:exported': 'false' },
        'intent-filter': [
          { $: { 'android:priority': '1' }, ...intentFilter('com.google.firebase.MESSAGING_EVENT') },
        ],
      },
    ] as typeof application.service;
    return given;
  });

/**
 * In a build without Facebook, `react-native.config.js` leaves out its library. Expo links one more part of it by
 * itself, which is left out here. May go once `react-native-fbsdk-next` has no `expo-module.config.json` any more, as
 * 13.4.3 has.
 */
export const withoutFacebook: ConfigPlugin = (config) =>
  withPodfile(config, (given) => {
    const exclusion = "use_expo_modules!(exclude: ['react-native-fbsdk-next'])";
    given.modResults.contents = given.modResults.contents.replace(/use_expo_modules!$/m, exclusion);
    return given;
  });

/**
 * React Native reads the text size from the settings of the application and of its activity, so both get the limit. May
 * go once it takes one limit for all texts; 0.86 has one for each (`maxFontSizeMultiplier`).
 */
export const withTextLimit: ConfigPlugin = (config) => {
  const limit = (given: Source, inside: RegExp) =>
    insert(
      given,
      'text size',
      inside,
      1,
      `  override fun attachBaseContext(base: android.content.Context) {
    super.attachBaseContext(com.kelo.device.withTextUpTo(${LARGEST_TEXT}f, base))
  }
`,
    );
  const withActivity = withMainActivity(config, (given) => {
    limit(given, /^class MainActivity/);
    return given;
  });
  return withMainApplication(withActivity, (given) => {
    limit(given, /^class MainApplication/);
    return given;
  });
};

/** The 2 GB of Expo 57's template are too little for this many libraries. May go once it gives 4. */
export const withGradleMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (given) => {
    const key = 'org.gradle.jvmargs';
    given.modResults = [
      ...given.modResults.filter((entry) => entry.type !== 'property' || entry.key !== key),
      { type: 'property', key, value: '-Xmx4096m -XX:MaxMetaspaceSize=1024m' },
    ];
    return given;
  });
