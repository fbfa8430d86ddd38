// Shortens the finished scripts, several at a time. The exporter would do it module by module, and twice; the same short
// names everywhere in a file also compress better.
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { isMainThread, parentPort, Worker } from 'node:worker_threads';

const OPTIONS = {
  ecma: 2020,
  // What the exporter asks for too: functions stay where they are, or some would be made anew with each call.
  compress: { reduce_funcs: false },
  // Otherwise the browser compiles a function when it is first called, and draws nothing meanwhile. With this first line
  // it compiles while the file still arrives, beside the page.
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
