import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAppDelegate,
  withMainActivity,
  withMainApplication,
  type ConfigPlugin,
} from 'expo/config-plugins';

type Source = { modResults: { contents: string } };

/** Puts lines into a file of the toolkit's template: `offset` 0 is before the line found, 1 after it. */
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

/** The deep-link service has no plugin of its own, and its calls crash before its session is open. */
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
    // Whatever it answers, the application's own listener hears of the link too.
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

/** The health store's library asks for Android 8; on older phones it answers that there is no store. */
export const withOlderPhones: ConfigPlugin = (config) =>
  withAndroidManifest(config, (given) => {
    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(given.modResults);
    Object.assign(manifest, {
      'uses-sdk': [{ $: { 'tools:overrideLibrary': 'androidx.health.connect.client' } }],
    });
    return given;
  });
