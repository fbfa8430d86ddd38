// Walks the roads of `e2e/` in the browser and tells of each whether it led to its end.
import { mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';

import { root } from './tools.mjs';

const SIDE_BY_SIDE = 5;

const literally = (name) => name.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&');

/** Leads through the build for the hosted services, all others through a preview. */
export const releaseRoad = 'e2e/release.road.ts';

export const roadFiles = () =>
  readdirSync(join(root, 'e2e'))
    .map((name) => `e2e/${name}`)
    .filter((file) => file.endsWith('.road.ts') && file !== releaseRoad);

/** Every file alone would start a backend and a browser of its own: here a few share them, about as long as each other. */
function gather(files, folder) {
  const groups = Array.from({ length: Math.min(2 * SIDE_BY_SIDE, files.length) }, () => ({
    size: 0,
    text: '',
  }));
  const sizeOf = (file) => statSync(join(root, file)).size;
  for (const file of files.toSorted((one, other) => sizeOf(other) - sizeOf(one))) {
    const [shortest] = groups.toSorted((one, other) => one.size - other.size);
    shortest.size += sizeOf(file);
    shortest.text += `import '${relative(folder, join(root, file))}';\n`;
  }
  mkdirSync(folder, { recursive: true });
  return groups.map(({ text }, index) => {
    const file = join(folder, `group${index + 1}.ts`);
    writeFileSync(file, text);
    return relative(root, file);
  });
}

/**
 * `start` runs a command and gives its exit code, `results` is a file for what comes out. `only` names one road, or a
 * group of files that failed as a whole.
 */
export async function walkRoads({ files, only, results, start }) {
  const groups = gather(files, results.replace(/\.jsonl$/, ''));
  const isGroup = groups.includes(only);
  const code = await start([
    process.execPath,
    ...['--import', 'tsx', '--test', `--test-concurrency=${SIDE_BY_SIDE}`],
    ...['--test-reporter=spec', '--test-reporter-destination=stdout'],
    ...['--test-reporter=./scripts/roadReporter.mjs', `--test-reporter-destination=${results}`],
    ...(only && !isGroup ? [`--test-name-pattern=/^${literally(only)}$/`] : []),
    ...(isGroup ? [only] : groups),
  ]);
  const walked = readFileSync(results, 'utf8')
    .split('\n')
    .filter(Boolean)
    .map((line) => JSON.parse(line));
  const isTold = code === 0 ? walked.length > 0 : walked.some(({ passed }) => !passed);
  if (!isTold) throw new Error('The roads were not walked.');
  return walked;
}
