// Walks the roads of `e2e/` in the browser and tells of each whether it led to its end.
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';

import { root } from './tools.mjs';

const SIDE_BY_SIDE = 6;

const literally = (name) => name.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&');

/** Leads through the build for the hosted services, all others through a preview. */
export const releaseRoad = 'e2e/release.road.ts';

export const roadFiles = () =>
  readdirSync(join(root, 'e2e'))
    .map((name) => `e2e/${name}`)
    .filter((file) => file.endsWith('.road.ts') && file !== releaseRoad);

/** Each of them is handed every road, and takes the next one that no other has taken (`e2e/harness.ts`). */
function walkers(files, folder) {
  const roads = files.map((file) => `import '${relative(folder, join(root, file))}';\n`).join('');
  mkdirSync(folder, { recursive: true });
  return Array.from({ length: SIDE_BY_SIDE }, (_, index) => {
    const file = join(folder, `walker${index + 1}.ts`);
    writeFileSync(file, roads);
    return relative(root, file);
  });
}

/**
 * `start` runs a command and gives its exit code, `results` is a file for what comes out. `only` names one road, or a
 * walker that could not set out.
 */
export async function walkRoads({ files, only, results, start }) {
  const folder = results.replace(/\.jsonl$/, '');
  const taken = join(folder, 'taken');
  rmSync(taken, { recursive: true, force: true });
  mkdirSync(taken, { recursive: true });
  const all = walkers(files, folder);
  const isWalker = all.includes(only);
  const command = [
    process.execPath,
    ...['--import', 'tsx', '--test', `--test-concurrency=${SIDE_BY_SIDE}`],
    ...['--test-reporter=spec', '--test-reporter-destination=stdout'],
    ...['--test-reporter=./scripts/roadReporter.mjs', `--test-reporter-destination=${results}`],
    ...(only && !isWalker ? [`--test-name-pattern=/^${literally(only)}$/`] : []),
    ...(isWalker ? [only] : all),
  ];
  const code = await start(command, { KELO_ROADS_TAKEN: taken });
  const walked = readFileSync(results, 'utf8')
    .split('\n')
    .filter(Boolean)
    .map((line) => JSON.parse(line));
  const isTold = code === 0 ? walked.length > 0 : walked.some(({ passed }) => !passed);
  if (!isTold) throw new Error('The roads were not walked.');
  return walked;
}
