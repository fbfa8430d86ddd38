// The bundler's own work on a file, with a mark for `metro.config.js` when settings are written into the outcome.
const { unstable_transformerPath: ownTransformer } = require('expo/metro-config');

const { transform } = require(ownTransformer);

/** By their names, or all at once with the manifest. */
const READS_SETTINGS = /EXPO_PUBLIC_|APP_MANIFEST/;

exports.transform = async (config, root, file, source, options) => {
  const result = await transform(config, root, file, source, options);
  if (READS_SETTINGS.test(source)) for (const { data } of result.output) data.readsSettings = true;
  return result;
};
