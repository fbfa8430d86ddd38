// npm test: everything that must hold before a change is shared. `npm test -- types lint` runs those steps only,
// `npm test -- roads today` only the roads of `e2e/today.road.ts`.
import { existsSync, mkdirSync, openSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';
import { join } from 'node:path';

import { previewBuilds } from './builds.mjs';
import { localTraces } from './localTraces.mjs';
import { installPackages } from './packages.mjs';
import { bin, browser, giveUp, run, workshop } from './tools.mjs';

const node = process.execPath;
const logs = join(workshop, 'test');
/** Settings in the form of hosted ones; the build is searched, never run. */
const hosted = {
  EXPO_PUBLIC_FIREBASE_API_KEY: 'made-up',
  EXPO_PUBLIC_FIREBASE_PROJECT_ID: 'made-up',
  EXPO_PUBLIC_FIREBASE_APP_ID: '1:1:web:1',
  EXPO_PUBLIC_FIREBASE_MEASUREMENT_ID: 'G-1',
  EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID: 'made-up',
  EXPO_PUBLIC_PUBLIC_BUCKET: 'https://pictures.invalid/',
  EXPO_PUBLIC_MEILISEARCH_HOST: 'https://search.invalid/',
  EXPO_PUBLIC_MEILISEARCH_SEARCH_KEY: 'made-up',
  EXPO_PUBLIC_ROZAD_API_KEY: 'made-up',
  EXPO_PUBLIC_ROZAD_ENDPOINT: 'https://social.invalid',
  EXPO_PUBLIC_WEBSITE: 'https://website.invalid',
  EXPO_PUBLIC_REWARD_EMAIL: 'calls@website.invalid',
};

/** A step that passes or fails as a whole. */
const whole = (...command) => ({
  run: async (start) => ((await start(command)) === 0 ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }),
});

async function unit(start) {
  const results = join(logs, 'unit.json');
  const code = await start([bin('jest'), '--silent', '--maxWorkers=2', '--json', `--outputFile=${results}`]);
  const found = existsSync(results) ? JSON.parse(readFileSync(results, 'utf8')) : {};
  const { numPassedTests: passed = 0, numFailedTests = 0, numRuntimeErrorTestSuites = 0 } = found;
  return { passed, failed: numFailedTests + numRuntimeErrorTestSuites || Number(code !== 0 || !passed) };
}

/** The browser is looked for, or installed, while the builds run. */
let chromium;

const specsOf = ({ specs = [], suites = [] }) => [...specs, ...suites.flatMap(specsOf)];

/** Roads through the newest preview, or through the release that is named. */
const roads = (settings = {}) => ({
  run: async (start, name) => {
    const results = join(logs, `${name}.json`);
    const files = name === 'roads' ? parts.map((part) => `e2e/${part}`) : [];
    const code = await start([bin('playwright'), 'test', ...files, '--reporter=list,json'], {
      CHROMIUM: await chromium,
      PLAYWRIGHT_JSON_OUTPUT_NAME: results,
      ...settings,
    });
    const { stats, suites } = JSON.parse(readFileSync(results, 'utf8'));
    const unsteady = specsOf({ suites }).filter(({ tests }) =>
      tests.some(({ status }) => status === 'flaky'),
    );
    return {
      passed: stats.expected + stats.flaky,
      failed: stats.unexpected || Number(code !== 0),
      notes: unsteady.map(({ title }) => `unsteady: ${title}`),
    };
  },
});

/** Checks the search for local parts itself, which every release goes through: in a local build it has to find some. */
async function search() {
  const found = localTraces(previewBuilds()[0]);
  return found.length ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 };
}

/** Java is only needed to build for Android, so it may be missing. */
async function kotlin(start) {
  if ((await start(['java', '-version'])) === 0) return whole(node, 'scripts/kotlin.mjs').run(start);
  return { passed: 0, failed: 0, notes: ['left out: there is no Java here'] };
}

const release = join(logs, 'release');

/** In the order in which they start. `weight`: how many cores a step keeps busy. */
const steps = {
  build: { title: 'browser build', weight: 4, ...whole(node, 'scripts/preview.mjs', '--build') },
  release: {
    title: 'release build for browser and phones, searched for local parts',
    weight: 3,
    settings: hosted,
    ...whole(node, 'scripts/release.mjs', '--out', release),
  },
  roads: { title: 'roads in the browser', weight: 3, after: 'build', ...roads() },
  // The native TypeScript compiler takes a tenth of the time. The linter still needs the older one, which is installed
  // beside it.
  types: { title: 'types', weight: 1, ...whole(node, 'node_modules/typescript-native/bin/tsc', '--noEmit') },
  phones: {
    title: 'roads on iOS and Android, with a made-up native side',
    weight: 2,
    // Two workers, one for each platform. More would not help, since the longest road takes most of the time.
    ...whole(bin('jest'), '-c', 'phones/jest.config.js', '--silent', '--maxWorkers=2'),
  },
  unit: { title: 'unit tests', weight: 2, run: unit },
  kotlin: { title: "the application's own Kotlin compiles", weight: 1, run: kotlin },
  released: {
    title: 'the release in the browser',
    weight: 1,
    after: 'release',
    ...roads({ KELO_RELEASE: release }),
  },
  search: { title: 'the search finds local parts in a local build', weight: 0, after: 'build', run: search },
  lint: { title: 'lint', weight: 1, ...whole(bin('eslint'), '.', '--max-warnings', '0') },
  format: { title: 'format', weight: 1, ...whole(bin('prettier'), '--check', '--log-level', 'warn', '.') },
};

const asked = process.argv.slice(2);
const parts = asked.filter((word) => !(word in steps));
const chosen = new Set(asked.filter((word) => word in steps));
if (parts.length && !chosen.has('roads')) giveUp(`Steps: ${Object.keys(steps).join(', ')}`);
if (!chosen.size) Object.keys(steps).forEach((name) => chosen.add(name));
for (const name of [...chosen]) if (steps[name].after) chosen.add(steps[name].after);

if (chosen.has('roads') || chosen.has('released')) chromium = browser();
// Without this Node would end at once if no browser is found. The step that needs one reports it.
chromium?.catch(() => {});
await installPackages();
rmSync(logs, { recursive: true, force: true });
mkdirSync(logs, { recursive: true });

const begun = Date.now();
const seconds = (since) => `${Math.round((Date.now() - since) / 1000)} s`.padStart(6);
const total = { passed: 0, failed: 0 };

async function runStep(name) {
  const { title, settings, run: work } = steps[name];
  const started = Date.now();
  const log = join(logs, `${name}.log`);
  const output = openSync(log, 'w');
  const start = ([program, ...args], more) =>
    run(program, args, {
      stdio: ['ignore', output, output],
      // Without the settings of a release, which may stand in a file here.
      env: { ...process.env, NO_COLOR: '1', EXPO_NO_DOTENV: '1', ...settings, ...more },
    });
  let result;
  let reason = '';
  try {
    result = await work(start, name);
  } catch (error) {
    result = { passed: 0, failed: 1 };
    reason = `${error.message}\n`;
  }
  total.passed += result.passed;
  total.failed += result.failed;
  const counts =
    result.passed + result.failed > 1 ? `, ${result.passed} passed, ${result.failed} failed` : '';
  console.log(`${result.failed ? '✗' : '✓'} ${seconds(started)}  ${title}${counts}`);
  for (const note of result.notes ?? []) console.log(`            ${note}`);
  if (result.failed) {
    const lines = readFileSync(log, 'utf8').trimEnd().split('\n');
    console.log(`\n${reason}${lines.slice(-120).join('\n')}\n\n(all of it: ${log})\n`);
  }
  return !result.failed;
}

// As many steps side by side as the machine has room for: about 2.5 GB for each busy core, and one more than there are
// cores, as each step rests now and then.
const room = Math.max(1, Math.min(availableParallelism() + 1, Math.floor(totalmem() / 2.5e9)));
const waiting = Object.keys(steps).filter((name) => chosen.has(name));
const done = new Map();
const busy = new Map();
while (waiting.length || busy.size) {
  const used = [...busy.keys()].reduce((sum, name) => sum + steps[name].weight, 0);
  const next = waiting.find(
    (name) =>
      (!steps[name].after || done.has(steps[name].after)) &&
      (!busy.size || used + steps[name].weight <= room),
  );
  if (!next) {
    const [name, passed] = await Promise.race(busy.values());
    busy.delete(name);
    done.set(name, passed);
    continue;
  }
  waiting.splice(waiting.indexOf(next), 1);
  if (done.get(steps[next].after) === false) {
    console.log(`✗         ${steps[next].title}: needs ${steps[steps[next].after].title}`);
    total.failed += 1;
  } else
    busy.set(
      next,
      runStep(next).then((passed) => [next, passed]),
    );
}

console.log(`\n${seconds(begun).trim()} in all`);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
