// Minifies the finished scripts, several at a time. Expo's export would do it for each module, and twice. With the same
// short names in a whole file it also compresses better.
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { isMainThread, parentPort, Worker } from 'node:worker_threads';

const OPTIONS = {
  ecma: 2020,
  // Expo's export sets this too: otherwise terser moves some functions into others, where they are made anew with each
  // call.
  compress: { reduce_funcs: false },
  // Chromium compiles a function when it is first called, and draws nothing meanwhile. This first line has it compile
  // the whole file in the background, while it is still being fetched.
  format: { comments: false, preamble: '//# allFunctionsCalledOnLoad' },
};

/** With its map, where it has one. */
async function shortenOne(file) {
  const { minify } = await import('terser');
  const before = existsSync(`${file}.map`) && readFileSync(`${file}.map`, 'utf8');
  const sourceMap = before && { content: before, includeSources: true };
  const { code, map } = await minify(readFileSync(file, 'utf8'), { ...OPTIONS, sourceMap });
  writeFileSync(file, code);
  if (map) writeFileSync(`${file}.map`, map);
}

export async function shorten(files) {
  const waiting = files.toSorted((one, other) => statSync(other).size - statSync(one).size);
  const work = () =>
    new Promise((resolve, reject) => {
      const worker = new Worker(new URL(import.meta.url));
      const goOn = () => worker.postMessage(waiting.shift());
      worker.on('message', goOn).on('error', reject).on('exit', resolve);
      goOn();
    });
  await Promise.all(Array.from({ length: Math.min(4, availableParallelism()) }, work));
}

if (!isMainThread)
  parentPort.on('message', async (file) => {
    if (!file) return parentPort.close();
    await shortenOne(file);
    parentPort.postMessage(file);
  });
