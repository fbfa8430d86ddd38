/**
 * On phones react-native-worklets needs the source of each animation as text, for the thread that runs it. Browsers
 * have no such thread.
 */
const withoutText = () => ({ plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] });

module.exports = (api) =>
  api.caller((caller) => caller?.platform === 'web')
    ? { presets: [withoutText, ['babel-preset-expo', { reanimated: false }]] }
    : { presets: ['babel-preset-expo'] };
