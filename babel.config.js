/** The phones get the source of every animation a second time, as text for the thread that runs it. Browsers have none. */
const withoutText = () => ({ plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] });

module.exports = (api) =>
  api.caller((caller) => caller?.platform === 'web')
    ? { presets: [withoutText, ['babel-preset-expo', { reanimated: false }]] }
    : { presets: ['babel-preset-expo'] };
