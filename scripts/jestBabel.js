// Babel for jest. Each file is compiled once for all projects, workers and runs: the first one that needs it does so,
// the others take what came out. Jest by itself compiles it for every project, and in several workers at a time.
const { createHash } = require('crypto');
const { readFileSync } = require('fs');
const { join } = require('path');

const { createTransformer } = require('babel-jest').default;

const { finish, stateOf } = require('./madeOnce');

/** Beside a file's own text, this decides what becomes of it: the compiler's version, and how it is set up. */
const compiler = ['package-lock.json', 'babel.config.js', 'phones/asyncImport.js', 'scripts/jestBabel.js']
  .reduce((hash, file) => hash.update(readFileSync(join(__dirname, '..', file))), createHash('sha256'))
  .update(JSON.stringify([process.version, process.env.NODE_ENV, process.env.BABEL_ENV]))
  .digest('hex');

/** Only a file with these words can differ from one project to the next. */
const DIFFERS = /EXPO_OS|\bimport\s*[(/]/;

const pause = new Int32Array(new SharedArrayBuffer(4));

function madeOnce(file, make) {
  let state = stateOf(file);
  for (; state === 'busy'; state = stateOf(file)) Atomics.wait(pause, 0, 0, 5);
  if (state === 'made') return readFileSync(file, 'utf8');
  let made;
  try {
    made = make();
    return made;
  } finally {
    finish(file, made);
  }
}

exports.createTransformer = ({ plugins, ...options }) => {
  const general = { ...options, caller: { ...options.caller, platform: 'ios' } };
  const own = { ...options, plugins };
  const babels = new Map([general, own].map((setUp) => [setUp, createTransformer(setUp)]));
  const setUpFor = (source) => (DIFFERS.test(source) ? own : general);

  const getCacheKey = (source, file, { config, configString, cacheFS, transformerConfig, ...how }) =>
    createHash('sha256')
      .update(JSON.stringify([compiler, setUpFor(source), how, config.cwd, config.rootDir, file]))
      .update(source)
      .digest('hex');

  return {
    canInstrument: true,
    getCacheKey,
    process(source, file, how) {
      const key = getCacheKey(source, file, how);
      const made = join(how.config.cacheDirectory, 'compiled', key.slice(0, 2), key);
      return { code: madeOnce(made, () => babels.get(setUpFor(source)).process(source, file, how).code) };
    },
  };
};
