/*
 * Builds the Expo config from the project's settings and the environment. While it loads, it turns
 * the outside services that have their settings into a list of plugins; the exported function then
 * lays fixed native settings, that list and the release's numbers over the config Expo passes in.
 * Both halves test the same values, such as `branch.apiKey` and `hasAnalytics`, so a service's
 * plugin and its native keys come or go together. The first import registers tsx's hook and has to
 * stay ahead of the `require` calls, which load TypeScript.
 */
import 'tsx/cjs';
import { execFileSync } from 'node:child_process';
import type { ConfigContext, ExpoConfig } from 'expo/config';

// Loaded by `require`: an `import` would run before the first line, which lets Node read TypeScript.
const { localBackend, missingSettings, ProjectConfig, RELEASE } =
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('./src/projectConfig') as typeof import('./src/projectConfig');
/**
 * Config plugins, which take the config and return it changed. The list of services names them
 * bare or paired with their options. `withoutFacebook` is used just when there is no Facebook id,
 * so that either it or Facebook's own plugin is in the list, not both.
 */
const {
  withBranch,
  withGradleMemory,
  withHealthPolicy,
  withMergedManifest,
  withMessagingFirst,
  withoutFacebook,
  withTextLimit,
} =
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('./scripts/nativeMods') as typeof import('./scripts/nativeMods');
const { withRichPush } =
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('./scripts/richPush') as typeof import('./scripts/richPush');
const { privacyManifest } =
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('./scripts/privacyManifest') as typeof import('./scripts/privacyManifest');
const { PRIVACY_POLICY_URL } =
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('./src/defines') as typeof import('./src/defines');

/**
 * The groups themselves have to exist, since their fields are read while this loads; the fields
 * may be empty. An empty `sentry.dsn`, for example, yields a falsy entry that `filter(Boolean)`
 * drops from the plugins.
 */
const { app, appsFlyer, branch, customerIo, fb, googleLogin, sentry } = ProjectConfig;

/** The project's own files of Google's services, by platform. Pushes need Android's, backend analytics both. */
const googleFiles = {
  android: process.env.GOOGLE_SERVICES_JSON,
  ios: process.env.GOOGLE_SERVICE_INFO_PLIST,
};
/**
 * Both files are needed even for a build of one platform. With only `GOOGLE_SERVICES_JSON` set,
 * Android still gets its `googleServicesFile`, but Firebase's plugin, the iOS file and the static
 * linking stay out.
 */
const hasAnalytics = !!googleFiles.android && !!googleFiles.ios;

/**
 * The Facebook plugin, the Info.plist and the tracking plugin are all given this one text, so it
 * makes no difference which of them writes the key last.
 */
const TRACKING =
  'Generic info sucks. We want to give you the right info at the right time. This helps us do that.';
/**
 * iOS ends an application that reaches for the camera without such a text, so the permission texts
 * have to stay filled in. This one is set in the Info.plist and again for the image picker.
 */
const CAMERA = 'We need camera access to let you take pictures for your posts and your profile.';
const MICROPHONE = 'We need microphone access to record the sound of your videos.';
const PHOTOS = 'We need photo library access to let you share pictures from it.';
/**
 * iOS treats adding to the library as a permission of its own, apart from reading it, so it has
 * its own key and text.
 */
const SAVE_PHOTOS = 'We need to save media to your library to keep the pictures you take.';
const HEALTH =
  'By allowing us access to your health data, you can start to see your mindful meditation moments automatically, inside the Health app.';

/** Outside services whose native side needs their settings; a build without one leaves the service out. */
const services = [
  googleLogin.iosUrlScheme && [
    '@react-native-google-signin/google-signin',
    { iosUrlScheme: googleLogin.iosUrlScheme },
  ],
  appsFlyer.devKey && ['react-native-appsflyer', { shouldUsePurchaseConnector: false }],
  !fb.appID && withoutFacebook,
  fb.appID && [
    'react-native-fbsdk-next',
    {
      ...fb,
      advertiserIDCollectionEnabled: true,
      autoLogAppEventsEnabled: false,
      isAutoInitEnabled: true,
      iosUserTrackingPermission: TRACKING,
    },
  ],
  // Without the symbol mapping a minified build's reports lead back to no source.
  sentry.dsn && ['@sentry/react-native', { experimental_android: { enableAndroidGradlePlugin: true } }],
  branch.apiKey && [withBranch, branch],
  customerIo.cdpApiKey && withMessagingFirst,
  customerIo.cdpApiKey && [withRichPush, customerIo],
  hasAnalytics && ['@react-native-firebase/app', { ios: { disableSPM: true } }],
  [withHealthPolicy, { address: PRIVACY_POLICY_URL }],
  withMergedManifest,
  withGradleMemory,
  withTextLimit,
].filter(Boolean) as NonNullable<ExpoConfig['plugins']>;

/** The source this is built from; a copy without its history doesn't know. */
function sourceCommit() {
  try {
    // Git's complaints are discarded, so a folder without history prints nothing. A missing git or
    // a failing exit code makes this throw, which the `catch` turns into undefined; `trim` takes
    // off the newline after the hash. It runs only when `EAS_BUILD_GIT_COMMIT_HASH` is not set.
    return execFileSync('git', ['rev-parse', 'HEAD'], {
      encoding: 'utf8',
      stdio: ['ignore', 'pipe', 'ignore'],
    }).trim();
  } catch {
    return undefined;
  }
}

/**
 * Empty domains have to go, because each one left here becomes an https intent filter with its own
 * `host`. With `firstLink` and `oneLinkDomain` set and `alternateLink` empty, Android gets two of
 * them beside the filter for the app's own scheme. iOS doesn't read this list: it takes
 * `app.ios.associatedDomains`.
 */
const domains = [branch.firstLink, branch.alternateLink, appsFlyer.oneLinkDomain].filter(Boolean);

export default function config({ config: given }: ConfigContext): ExpoConfig {
  // Checked before anything is returned, so such a build stops here rather than going out with
  // services silently left out. Development, and any build with a local backend, passes with
  // settings missing.
  if (process.env.NODE_ENV === 'production' && !localBackend && missingSettings.length)
    throw new Error(
      `A build for the hosted services needs these settings too: ${missingSettings.join(', ')}`,
    );

  // `given` comes first, so the keys named here win, and as a whole: an `ios`, `android` or
  // `plugins` that came in is replaced, not merged. A spread of `condition && {...}` adds no key
  // when the condition is falsy. `RELEASE.build` has to be a whole number as text: "42" stays text
  // as `buildNumber` and becomes 42 as `versionCode`, while "1.2.3" would become NaN. Under the
  // `appVersion` policy an update reaches only builds with the same `RELEASE.version`, so a change
  // to native code needs a new version.
  return {
    ...given,
    name: app.name,
    slug: app.slug,
    scheme: app.scheme,
    version: RELEASE.version,
    primaryColor: '#00ADEF',
    backgroundColor: '#000000',
    icon: './assets/icon.png',
    orientation: 'portrait',
    userInterfaceStyle: 'automatic',
    assetBundlePatterns: ['**/*'],
    runtimeVersion: { policy: 'appVersion' },
    updates: {
      enabled: !!app.easProjectId,
      ...(app.easProjectId && { url: `https://u.expo.dev/${app.easProjectId}` }),
      checkAutomatically: 'ON_LOAD',
      fallbackToCacheTimeout: 0,
      requestHeaders: { 'expo-channel-name': app.updatesChannel },
    },
    extra: {
      commit: process.env.EAS_BUILD_GIT_COMMIT_HASH ?? sourceCommit(),
      ...(app.easProjectId && { eas: { projectId: app.easProjectId } }),
    },
    ios: {
      bundleIdentifier: app.bundleIdOrPackageName,
      buildNumber: RELEASE.build,
      ...(app.ios.appStoreId && { appStoreUrl: `https://apps.apple.com/app/id${app.ios.appStoreId}` }),
      supportsTablet: true,
      requireFullScreen: false,
      associatedDomains: app.ios.associatedDomains,
      config: { usesNonExemptEncryption: false },
      ...(hasAnalytics && { googleServicesFile: googleFiles.ios }),
      entitlements: {
        'aps-environment': 'development',
        'com.apple.developer.applesignin': ['Default'],
        'com.apple.developer.kernel.increased-memory-limit': true,
      },
      infoPlist: {
        UIStatusBarStyle: 'UIStatusBarStyleLightContent',
        UIDesignRequiresCompatibility: true,
        LSApplicationQueriesSchemes: ['itms-apps'],
        UIBackgroundModes: ['audio', 'fetch', 'remote-notification'],
        NSUserTrackingUsageDescription: TRACKING,
        NSCameraUsageDescription: CAMERA,
        NSMicrophoneUsageDescription: MICROPHONE,
        NSPhotoLibraryUsageDescription: PHOTOS,
        NSPhotoLibraryAddUsageDescription: SAVE_PHOTOS,
        'UISupportedInterfaceOrientations~ipad': [
          'UIInterfaceOrientationPortrait',
          'UIInterfaceOrientationPortraitUpsideDown',
          'UIInterfaceOrientationLandscapeLeft',
          'UIInterfaceOrientationLandscapeRight',
        ],
        ...(localBackend && { NSAppTransportSecurity: { NSAllowsLocalNetworking: true } }),
        ...(branch.apiKey && {
          branch_key: { live: branch.apiKey },
          branch_app_domain: branch.firstLink,
          branch_universal_link_domains: [branch.firstLink, branch.alternateLink].filter(Boolean),
        }),
      },
      privacyManifests: privacyManifest(!!(appsFlyer.devKey || fb.appID)),
    },
    android: {
      package: app.bundleIdOrPackageName,
      versionCode: Number(RELEASE.build),
      playStoreUrl: `https://play.google.com/store/apps/details?id=${app.bundleIdOrPackageName}`,
      adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#000000' },
      // The sign-in stays on its phone, and lessons can be downloaded again.
      allowBackup: false,
      ...(googleFiles.android && { googleServicesFile: googleFiles.android }),
      permissions: [
        'WAKE_LOCK',
        'FOREGROUND_SERVICE',
        'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
        'CAMERA',
        'RECORD_AUDIO',
        'READ_EXTERNAL_STORAGE',
        'WRITE_EXTERNAL_STORAGE',
        'POST_NOTIFICATIONS',
        'android.permission.health.WRITE_EXERCISE',
      ],
      // Pictures come through the system's picker, and nothing is drawn over other applications.
      blockedPermissions: [
        'READ_MEDIA_IMAGES',
        'READ_MEDIA_VIDEO',
        'READ_MEDIA_AUDIO',
        'SYSTEM_ALERT_WINDOW',
      ].map((name) => `android.permission.${name}`),
      intentFilters: [
        {
          action: 'VIEW',
          category: ['BROWSABLE', 'DEFAULT'],
          data: [{ scheme: app.scheme, host: 'open' }],
        },
        ...domains.map((host) => ({
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: [{ scheme: 'https', host }],
        })),
      ],
    },
    web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png', backgroundColor: '#000000' },
    plugins: [
      '@react-native-community/datetimepicker',
      [
        'expo-splash-screen',
        { image: './assets/splash.png', imageWidth: 200, resizeMode: 'contain', backgroundColor: '#000000' },
      ],
      [
        'expo-build-properties',
        {
          ios: {
            deploymentTarget: '18.0',
            // Without it an application that was built with Xcode 27 crashes at its start.
            enableSceneSupport: true,
            // Google's iOS libraries have to be linked in this way.
            ...(hasAnalytics && {
              useFrameworks: 'static',
              forceStaticLinking: ['RNFBApp', 'RNFBAnalytics'],
            }),
          },
          android: {
            minSdkVersion: 24,
            targetSdkVersion: 36,
            enableMinifyInReleaseBuilds: true,
            // A phone reaches the local backend over plain HTTP; releases never do.
            usesCleartextTraffic: !!localBackend,
          },
        },
      ],
      ['expo-audio', { microphonePermission: MICROPHONE }],
      ['expo-video', { supportsBackgroundPlayback: true, supportsPictureInPicture: true }],
      [
        'expo-image-picker',
        { photosPermission: PHOTOS, cameraPermission: CAMERA, microphonePermission: MICROPHONE },
      ],
      ['expo-notifications', { icon: './assets/notification-icon.png', color: '#000000' }],
      ['expo-tracking-transparency', { userTrackingPermission: TRACKING }],
      'expo-asset',
      'expo-font',
      // Swipes and drags are written for languages that run from left to right.
      ['expo-localization', { supportsRTL: false }],
      'expo-screen-orientation',
      ['expo-status-bar', { style: 'light' }],
      ['expo-secure-store', { faceIDPermission: false }],
      [
        '@kingstinct/react-native-healthkit',
        {
          NSHealthShareUsageDescription: HEALTH,
          NSHealthUpdateUsageDescription: HEALTH,
          background: false,
        },
      ],
      ...services,
    ],
    experiments: { reactCompiler: true },
  };
}
