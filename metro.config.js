const { createHash } = require('crypto');
const { readFileSync } = require('fs');
const { join } = require('path');
const { getConfig } = require('expo/config');

// Sentry's configuration gives bundle and source map a common number, by which a crash report finds its source.
const config = process.env.EXPO_PUBLIC_SENTRY_DSN
  ? require('@sentry/react-native/metro').getSentryExpoConfig(__dirname)
  : require('expo/metro-config').getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// Metro keeps the result of each file, and finds it again by the file's text alone. But the settings, `app.config.ts`
// and the compiler change the result too. So they are part of the cache's version: a release must never take a file
// from a local build.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
const { exp } = getConfig(__dirname, { isPublicConfig: true });
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify([settings.sort(), exp]))
  .update(readFileSync(join(__dirname, 'package-lock.json')))
  .digest('hex');

/**
 * Parts that libraries bring into the browser's first load, though they work without them there: the module's name, and
 * who imports it. A line may go once its library no longer needs the part at its start; the versions named here do.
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
  // Other ways to ask, mostly for servers, that nobody uses: @tanstack/react-query 5.109.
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
    // The browser draws SVG by itself, so it gets our own small file. Only drawings that come as text need the package.
    if (name === 'react-native-svg' && !/Markup\.tsx$/.test(origin))
      return { type: 'sourceFile', filePath: drawings };
  }
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
