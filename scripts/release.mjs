// npm run release -- [--platform web|ios|android] [--out dist]: a build for the hosted services.
import { cpSync, rmSync } from 'node:fs';
import { join, resolve } from 'node:path';

import { exportTo } from './builds.mjs';
import { localTraces } from './localTraces.mjs';
import { installPackages } from './packages.mjs';
import { giveUp, option, root, workshop } from './tools.mjs';

const platform = option('platform');
const folder = resolve(root, option('out') ?? 'dist');
const unchecked = join(workshop, 'release');

await installPackages();
// The exporter itself refuses when a needed setting is missing, and names it.
await exportTo(unchecked, {
  platforms: platform ? [platform] : ['web', 'ios', 'android'],
  settings: { EXPO_PUBLIC_LOCAL_BACKEND: '' },
});

const traces = localTraces(unchecked);
if (traces.length) giveUp(`This build holds parts of the local backend:\n  ${traces.join('\n  ')}`);
rmSync(folder, { recursive: true, force: true });
cpSync(unchecked, folder, { recursive: true });
rmSync(unchecked, { recursive: true });
console.log(`\nRelease in ${folder}`);
