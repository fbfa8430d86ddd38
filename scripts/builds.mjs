// Finished builds of the application.
import { createHash } from 'node:crypto';
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, join, relative, sep } from 'node:path';

import { gatherLicences } from './licences.mjs';
import { quickenStart } from './quickStart.mjs';
import { spreadSharedScripts } from './sharedScripts.mjs';
import { takeMaps } from './sourceMaps.mjs';
import { bin, filesUnder, giveUp, hashOf, run, workshop } from './tools.mjs';

const sources = [
  'src',
  'assets',
  'public',
  'social-client',
  'social-kit',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package.json',
  'package-lock.json',
  'tsconfig.json',
  'scripts/builds.mjs',
  'scripts/licences.mjs',
  'scripts/quickStart.mjs',
  'scripts/sharedScripts.mjs',
  'scripts/shorten.mjs',
  'scripts/sourceMaps.mjs',
];

/** Tells the service worker which files make up the build, so that it keeps them. */
function listForServiceWorker(folder) {
  const files = filesUnder(folder)
    .map((file) => `/${relative(folder, file).split(sep).join('/')}`)
    .filter((name) => /^\/(_expo|assets)\//.test(name) && !name.endsWith('.map'))
    // Nearly every system has emoji of its own, so this file isn't fetched for all.
    .filter((name) => !name.includes('/fonts/emoji/'));
  const version = createHash('sha256')
    .update(JSON.stringify(files))
    .update(readFileSync(join(folder, 'index.html')))
    .digest('hex')
    .slice(0, 16);
  const worker = join(folder, 'serviceWorker.js');
  const before = readFileSync(worker, 'utf8');
  const filled = before
    .replace("version = 'development'", `version = '${version}'`)
    .replace('files = []', `files = ${JSON.stringify(files)}`);
  if (!filled.includes(version) || filled.includes('files = []'))
    giveUp('The service worker has no place for the list of files.');
  writeFileSync(worker, filled);
}

/**
 * Leaves out what no screen uses of a package. That makes the build a minute longer, and pays only in the browser,
 * which has to fetch the code.
 */
const SHAKEN = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' };

/**
 * Each worker of Metro needs time to warm up. With more than four the build isn't faster, and uses a sixth more of the
 * processor.
 */
const WORKERS = Math.min(4, availableParallelism());

/** Expo would also read settings from `.env` files. Those are for a release, and must not get into other builds. */
const EXPORTER = { NODE_ENV: 'production', CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1' };

/**
 * Exports the application with these settings, `withMaps` if errors shall lead back to the source. The folder is there
 * only once the build has succeeded.
 */
export async function exportTo(folder, { platforms, settings = {}, withMaps = false }) {
  mkdirSync(dirname(folder), { recursive: true });
  const unfinished = `${folder}.${process.pid}`;
  const web = `${unfinished}.web`;

  async function make(chosen, target, own, ...more) {
    rmSync(target, { recursive: true, force: true });
    if (!chosen.length) return;
    const named = chosen.flatMap((platform) => ['--platform', platform]);
    const how = ['--max-workers', String(WORKERS), ...(withMaps ? ['--source-maps'] : []), ...more];
    const code = await run(bin('expo'), ['export', ...named, '--output-dir', target, ...how], {
      env: { ...process.env, ...settings, ...own, ...EXPORTER },
    });
    if (code !== 0) giveUp('The build failed, see above.');
  }
  const phones = platforms.filter((platform) => platform !== 'web');
  const isForWeb = platforms.includes('web');
  // Both run at the same time, because an export keeps only one core busy for most of its time.
  await Promise.all([make(phones, unfinished), make(isForWeb ? ['web'] : [], web, SHAKEN, '--no-minify')]);
  if (isForWeb) {
    gatherLicences(web);
    const maps = withMaps ? await takeMaps(web) : undefined;
    spreadSharedScripts(web);
    await quickenStart(web, maps);
    listForServiceWorker(web);
    // Only phones read this list, and it would show everybody the names of their files.
    rmSync(join(web, 'metadata.json'));
    cpSync(web, unfinished, { recursive: true });
    rmSync(web, { recursive: true });
  }
  rmSync(folder, { recursive: true, force: true });
  renameSync(unfinished, folder);
}

const previews = join(workshop, 'preview');
/** A preview that is still running needs its own build, so the last few are kept. */
const KEPT_PREVIEWS = 4;

/** Finished preview builds, the newest first. */
export const previewBuilds = () =>
  (existsSync(previews) ? readdirSync(previews) : [])
    .filter((name) => !name.includes('.'))
    .map((name) => join(previews, name))
    .sort((one, other) => statSync(other).mtimeMs - statSync(one).mtimeMs);

/** The browser build that talks to the backend it is served by. Made anew only when a source has changed. */
export async function previewBuild() {
  const folder = join(previews, hashOf(sources).slice(0, 16));
  if (existsSync(folder)) {
    const now = new Date();
    utimesSync(folder, now, now);
    return folder;
  }
  await exportTo(folder, { platforms: ['web'], settings: { EXPO_PUBLIC_LOCAL_BACKEND: '/' } });
  for (const old of previewBuilds().slice(KEPT_PREVIEWS)) rmSync(old, { recursive: true, force: true });
  return folder;
}
