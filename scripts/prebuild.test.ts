/** The native projects as `expo prebuild` generates them: what a new version of Expo or of a library could undo. */
import { execFileSync } from 'child_process';
import {
  copyFileSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'fs';
import { tmpdir } from 'os';
import { join } from 'path';

const root = join(__dirname, '..');
/**
 * Values that merely have to be present, for the build with all services. Names under `.invalid`
 * are reserved and lead nowhere.
 */
const services = {
  EXPO_PUBLIC_BRANCH_KEY: 'made-up',
  EXPO_PUBLIC_BRANCH_LINK_DOMAIN: 'links.invalid',
  EXPO_PUBLIC_CUSTOMER_IO_CDP_KEY: 'made-up',
  EXPO_PUBLIC_APPSFLYER_DEV_KEY: 'made-up',
  EXPO_PUBLIC_FACEBOOK_APP_ID: '1',
  EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN: 'made-up',
  EXPO_PUBLIC_GOOGLE_IOS_URL_SCHEME: 'com.googleusercontent.apps.1-a',
  EXPO_PUBLIC_SENTRY_DSN: 'https://a@crashes.invalid/1',
  GOOGLE_SERVICES_JSON: './google-services.json',
  GOOGLE_SERVICE_INFO_PLIST: './GoogleService-Info.plist',
};

/** Generates both projects beside a project that consists of links, and gives their files. */
function prebuild(settings: Record<string, string>) {
  const folder = mkdtempSync(join(tmpdir(), 'kelo-native-'));
  // `ios` and `android` are left out because they are generated here, and hidden files such as
  // `.env` so that local settings don't get in.
  for (const name of readdirSync(root))
    if (!/^(\.|ios$|android$|package\.json$)/.test(name)) symlinkSync(join(root, name), join(folder, name));
  // A copy and not a link: `expo prebuild` may change this file, and through a link it would
  // change that of the repository.
  copyFileSync(join(root, 'package.json'), join(folder, 'package.json'));
  // Stand where `services` points to. Both builds get them; whether they are used depends on the
  // settings.
  writeFileSync(join(folder, 'google-services.json'), '{}');
  writeFileSync(join(folder, 'GoogleService-Info.plist'), '<plist version="1.0"><dict /></plist>');
  // `settings` come last, so they win over the variables of the machine. `--no-install` leaves out
  // the packages and pods, as only the generated text is examined. If the command fails, this
  // throws.
  execFileSync(
    process.execPath,
    [join(root, 'node_modules', 'expo', 'bin', 'cli'), 'prebuild', '--no-install'],
    {
      cwd: folder,
      stdio: 'pipe',
      env: {
        ...process.env,
        NODE_ENV: 'development',
        EXPO_PUBLIC_LOCAL_BACKEND: 'http://127.0.0.1:4400',
        EXPO_NO_TELEMETRY: '1',
        EXPO_NO_GIT_STATUS: '1',
        CI: '1',
        ...settings,
      },
    },
  );
  const read = (path: string) => readFileSync(join(folder, path), 'utf8');
  const command = join(root, 'node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js');
  // Gives the names of the packages that would be linked for the platform, as seen from the
  // generated project. Has to run while the folder exists.
  const linked = (platform: string) => {
    const answer = execFileSync(
      process.execPath,
      [command, 'react-native-config', '--json', '--platform', platform],
      { cwd: folder, encoding: 'utf8' },
    );
    return Object.keys((JSON.parse(answer) as { dependencies: object }).dependencies);
  };
  const extension = 'ios/NotificationService/NotificationService-Info.plist';
  // Everything is read into strings here, since the folder is deleted right after; the tests
  // compare text. A missing file throws, except that of the extension: a build without the service
  // has none, and gets an empty string.
  const files = {
    manifest: read('android/app/src/main/AndroidManifest.xml'),
    activity: read('android/app/src/main/java/com/kelo/MainActivity.kt'),
    application: read('android/app/src/main/java/com/kelo/MainApplication.kt'),
    memory: read('android/gradle.properties'),
    delegate: read('ios/Kelo/AppDelegate.swift'),
    info: read('ios/Kelo/Info.plist'),
    privacy: read('ios/Kelo/PrivacyInfo.xcprivacy'),
    pods: read('ios/Podfile'),
    extension: existsSync(join(folder, extension)) ? read(extension) : '',
    project: read('ios/Kelo.xcodeproj/project.pbxproj'),
    gradle: read('android/app/build.gradle'),
    linked: { android: linked('android'), ios: linked('ios') },
  };
  rmSync(folder, { recursive: true });
  return files;
}

/**
 * Gives an element from its opening tag to the next closing tag of the same kind, so that a test
 * doesn't find its text in a neighbour. `android:name` must be the first attribute. An element
 * that is missing gives an empty string, on which the expectations below fail.
 */
const element = (manifest: string, name: string) =>
  new RegExp(`<(\\S+) android:name="${name}"[^]*?</\\1>`).exec(manifest)?.[0] ?? '';

/**
 * Generated once for all tests, because each `prebuild` starts several processes; the five minutes
 * are for both together. The tests must not change it.
 */
let built: Record<'no' | 'every', ReturnType<typeof prebuild>>;
beforeAll(() => {
  built = { no: prebuild({}), every: prebuild(services) };
}, 300_000);

it.each(['no', 'every'] as const)('a build with %s outside service starts on both platforms', (which) => {
  const { manifest, memory, delegate, info } = built[which];
  expect(delegate).toContain('ExpoAppDelegate, ExpoReactNativeFactoryProvider');
  expect(info).toContain('UIApplicationSceneManifest');
  // `[^>]*` stays inside the opening tag, so the attribute must belong to the application itself.
  expect(manifest).toMatch(/<application [^>]*allowBackup="false"/);
  expect(manifest).toMatch(/tools:replace="[^"]*dataExtractionRules,android:fullBackupContent"/);
  expect(manifest).toContain('tools:overrideLibrary="androidx.health.connect.client"');
  expect(element(manifest, 'com.kelo.device.PolicyActivity')).toContain('SHOW_PERMISSIONS_RATIONALE');
  // The quotation mark belongs to the search: the address has to end there.
  expect(element(manifest, 'com.kelo.device.PolicyActivity')).toContain('/privacy-policy/"');
  // If the manifest names a class that doesn't exist, the application crashes when its link is tapped.
  for (const [, name] of manifest.matchAll(/"com\.kelo\.device\.(\w+)"/g))
    expect(
      existsSync(join(root, 'modules/kelo-device/android/src/main/java/com/kelo/device', `${name}.kt`)),
    ).toBe(true);
  expect(memory).toContain('-Xmx4096m');
});

it('links, pushes and analytics are wired into the native side', () => {
  const { manifest, activity, application, delegate, privacy, gradle } = built.every;
  expect(application).toContain('RNBranchModule.getAutoInstance(this)');
  // `[^]*` also runs across lines, so these patterns check the order too: the session begins in
  // `onStart`, before `onNewIntent` is declared.
  expect(activity).toMatch(/fun onStart\(\)[^]*initSession[^]*fun onNewIntent/);
  expect(delegate).toMatch(/import RNBranch[^]*initSession[^]*RNBranch\.application[^]*RNBranch\.continue/);
  expect(delegate).toContain('FirebaseApp.configure()');
  const messaging = 'io.customer.messagingpush.CustomerIOFirebaseMessagingService';
  // Firebase's message goes to one service, so the priority and the filter must stand in this very
  // element.
  expect(element(manifest, messaging)).toMatch(/priority="1"[^]*MESSAGING_EVENT/);
  // If tracking were declared here, iOS would block the domains that sign-in and links need for members who refuse it.
  expect(privacy).toMatch(/<key>NSPrivacyTracking<\/key>\s*<false\/>/);
  expect(gradle).toContain('io.sentry.android.gradle');
});

it('pushes come with pictures, in builds that have the service', () => {
  const { pods, project, extension } = built.every;
  expect(pods).toMatch(/target 'NotificationService' do[^]*pod 'customerio-reactnative-richpush\/apn'/);
  expect(project).toMatch(/productType = "com.apple.product-type.app-extension"/);
  expect(project).toContain('PRODUCT_BUNDLE_IDENTIFIER = "com.kelo.richpush"');
  expect(project).toMatch(/NotificationService\.swift in Sources/);
  // Without a name of its own the App Store refuses the whole application.
  expect(extension).toMatch(/<key>CFBundleDisplayName<\/key>\s*<string>[^<]+/);
  // Both texts are joined, so one expectation covers the Podfile and the Xcode project.
  expect(built.no.pods + built.no.project).not.toContain('NotificationService');
});

it('texts are enlarged no further than the screens hold', () => {
  const { activity, application } = built.no;
  // Activity and application each need the limit. The pattern takes a factor from 1.0 to 1.9 with
  // one decimal: 1.3 passes, while 1.25 or 2 would fail.
  for (const source of [activity, application])
    expect(source).toMatch(/attachBaseContext[^]*com\.kelo\.device\.withTextUpTo\(1\.\df, base\)/);
});

it.each(['android', 'ios'] as const)(
  'services without their settings stay out of a build for %s',
  (platform) => {
    const outside = [
      'react-native-fbsdk-next',
      '@react-native-firebase/app',
      '@react-native-firebase/analytics',
    ];
    // `arrayContaining` allows further packages. This half proves that the names are right; with a
    // misspelt one, the next expectation would pass without testing anything.
    expect(built.every.linked[platform]).toEqual(expect.arrayContaining(outside));
    expect(built.no.linked[platform].filter((name) => outside.includes(name))).toEqual([]);
    // Expo links its part of this package by another way, which the list above doesn't show, so
    // the Podfile is checked as well.
    expect(built.no.pods).toContain("exclude: ['react-native-fbsdk-next']");
  },
);
