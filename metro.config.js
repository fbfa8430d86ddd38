const { createHash } = require('crypto');
const { readFileSync } = require('fs');
const { join } = require('path');
const { getConfig } = require('expo/config');

// With crash reports, bundle and source map bear a common number: without it no report leads back to the source.
const config = process.env.EXPO_PUBLIC_SENTRY_DSN
  ? require('@sentry/react-native/metro').getSentryExpoConfig(__dirname)
  : require('expo/metro-config').getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// The bundler keeps what it made of a file, and knows it by the file's text alone. Yet settings, `app.config.ts` and the
// compiler leave their marks in there: a release must never take a file that a local build has made.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
const { exp } = getConfig(__dirname, { isPublicConfig: true });
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify([settings.sort(), exp]))
  .update(readFileSync(join(__dirname, 'package-lock.json')))
  .digest('hex');

/**
 * What libraries drag into the browser's first load, and work without there: by name, and by who asks. A line may go
 * once its library no longer asks for the part at its start; the versions named do.
 */
const leftOut = [
  // Animations: react-native-gesture-handler 2.32.
  [/^react-native-reanimated$/, /gesture-handler.*reanimatedWrapper/],
  // The older way to recognise gestures, which nobody switches on: react-native-gesture-handler 2.32.
  [/\/web_hammer\//, /gesture-handler/],
  // `Animated.FlatList` and `Animated.SectionList`, which nobody uses: react-native-web 0.21.
  [/\/Animated(Flat|Section)List$/, /react-native-web.*\/Animated\.js$/],
  // A field to search by in the header, which no screen has: @react-navigation/elements 2.9.
  [/\/HeaderSearchBar(\.js)?$/, /@react-navigation.elements/],
  // It imports all of React Native for `InteractionManager`, which newer versions no longer have: @react-navigation/stack 7.12.
  [/\/InteractionManager$/, /@react-navigation.stack/],
  // Forms of asking that nobody uses, for servers mostly: @tanstack/react-query 5.109.
  [
    /\/(Hydration\w*|hydration|streamedQuery|(queries|mutation)Observer|use(Queries|Mutation\w*|IsFetching|Suspense\w+|Prefetch\w+))(\.js)?$/,
    /@tanstack/,
  ],
];
const drawings = require.resolve('./src/device/drawing/svg.web.ts');
config.resolver.resolveRequest = (context, name, platform) => {
  const origin = context.originModulePath;
  if (platform === 'web') {
    if (leftOut.some(([wanted, by]) => wanted.test(name) && by.test(origin))) return { type: 'empty' };
    // The browser draws by itself. Only drawings that come as text need the package.
    if (name === 'react-native-svg' && !/Markup\.tsx$/.test(origin))
      return { type: 'sourceFile', filePath: drawings };
  }
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
