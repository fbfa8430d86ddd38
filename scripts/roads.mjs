// Walks the roads of `e2e/` in the browser and tells of each whether it led to its end.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { root } from './tools.mjs';

const literally = (name) => name.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&');

/** Leads through the build for the hosted services, all others through a preview. */
export const releaseRoad = 'e2e/release.road.ts';

export const roadFiles = () =>
  readdirSync(join(root, 'e2e'))
    .map((name) => `e2e/${name}`)
    .filter((file) => file.endsWith('.road.ts') && file !== releaseRoad);

/**
 * `start` runs a command and gives its exit code, `results` is a file for what comes out. `only` names one road, or a
 * file that failed as a whole.
 */
export async function walkRoads({ files, only, results, start }) {
  const isFile = files.includes(only);
  const code = await start([
    process.execPath,
    ...['--import', 'tsx', '--test', '--test-concurrency=4'],
    ...['--test-reporter=spec', '--test-reporter-destination=stdout'],
    ...['--test-reporter=./scripts/roadReporter.mjs', `--test-reporter-destination=${results}`],
    ...(only && !isFile ? [`--test-name-pattern=/^${literally(only)}$/`] : []),
    ...(isFile ? [only] : files),
  ]);
  const walked = readFileSync(results, 'utf8')
    .split('\n')
    .filter(Boolean)
    .map((line) => JSON.parse(line));
  const isTold = code === 0 ? walked.length > 0 : walked.some(({ passed }) => !passed);
  if (!isTold) throw new Error('The roads were not walked.');
  return walked;
}
