// npm run release -- [--platform web|ios|android] [--out dist]: a build for the hosted services.
import { cpSync, existsSync, rmSync } from 'node:fs';
import { join, resolve } from 'node:path';

import { exportTo } from './builds.mjs';
import { localTraces } from './localTraces.mjs';
import { installPackages } from './packages.mjs';
import { bin, giveUp, option, root, run, workshop } from './tools.mjs';

const platform = option('platform');
const folder = resolve(root, option('out') ?? 'dist');
/** The build itself stays here with its source maps, which aren't published. */
const unchecked = join(workshop, 'release');

/** The settings of a release. Variables of the environment take precedence over this file. */
const settings = join(root, '.env.production.local');
if (!process.env.EXPO_NO_DOTENV && existsSync(settings)) process.loadEnvFile(settings);
const hasCrashReports = !!process.env.EXPO_PUBLIC_SENTRY_DSN;

await installPackages();

// `app.config.ts` refuses the build when a needed setting is missing, and names it.
await exportTo(unchecked, {
  platforms: platform ? [platform] : ['web', 'ios', 'android'],
  settings: { EXPO_PUBLIC_LOCAL_BACKEND: '' },
  withMaps: hasCrashReports || !!option('source-maps'),
});

const traces = localTraces(unchecked);
if (traces.length) giveUp(`This build holds parts of the local backend:\n  ${traces.join('\n  ')}`);

if (hasCrashReports) {
  const maps = (...args) => run(bin('sentry-cli'), ['sourcemaps', ...args]);
  // Gives scripts and maps common numbers, by which a crash report finds its map.
  if (await maps('inject', join(unchecked, '_expo')))
    giveUp('The source maps could not be numbered, see above.');
  const isKept = process.env.SENTRY_DISABLE_AUTO_UPLOAD === 'true';
  const kinds = ['js', 'hbc', 'map'].map((kind) => `--ext=${kind}`);
  if (!isKept && (await maps('upload', '--debug-id-reference', ...kinds, join(unchecked, '_expo'))))
    giveUp(
      'The source maps could not be sent: SENTRY_ORG, SENTRY_PROJECT and SENTRY_AUTH_TOKEN say where to.',
    );
}

rmSync(folder, { recursive: true, force: true });
cpSync(unchecked, folder, { recursive: true, filter: (name) => !name.endsWith('.map') });
console.log(`\nRelease in ${folder}`);
