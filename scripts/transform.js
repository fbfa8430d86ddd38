// The bundler's own work on a file, with two things around it: a mark for `metro.config.js` when settings are written
// into the outcome, and what is the same on both phones is made once for a build of both.
const { createHash } = require('crypto');
const { readFileSync } = require('fs');
const { join } = require('path');
const { setTimeout: pause } = require('timers/promises');
const { deserialize, serialize } = require('v8');

const { unstable_transformerPath: ownTransformer } = require('expo/metro-config');

const { finish, stateOf } = require('./madeOnce');

const { transform } = require(ownTransformer);

/** By their names, or all at once with the manifest. */
const READS_SETTINGS = /EXPO_PUBLIC_|APP_MANIFEST/;
/** Where it is written into a file which phone it is for. Pictures are another matter for each. */
const ASKS_FOR_PHONE = /EXPO_OS|Platform/;
const SCRIPT = /\.[cm]?[jt]sx?$/;

/** Where a build for both phones shares what it has made: nothing else differs within one build. */
const shared = process.env.KELO_SHARED_BY_PHONES;

async function madeOnce(file, make) {
  let state = stateOf(file);
  for (; state === 'busy'; state = stateOf(file)) await pause(5);
  if (state === 'made') return deserialize(readFileSync(file));
  let made;
  try {
    made = await make();
    return made;
  } finally {
    finish(file, made && serialize(made));
  }
}

exports.transform = async (config, root, file, source, options) => {
  const make = () => transform(config, root, file, source, options);
  const isShared = shared && SCRIPT.test(file) && !ASKS_FOR_PHONE.test(source);
  const key = JSON.stringify([file, { ...options, platform: undefined }]);
  const name = createHash('sha256').update(key).digest('hex');
  const result = await (isShared ? madeOnce(join(shared, name), make) : make());
  if (READS_SETTINGS.test(source)) for (const { data } of result.output) data.readsSettings = true;
  return result;
};
