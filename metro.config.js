const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// gesture-handler drags Reanimated into the browser's first load, and works without it there.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' &&
  name === 'react-native-reanimated' &&
  /gesture-handler.*reanimatedWrapper/.test(context.originModulePath)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
