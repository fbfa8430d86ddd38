// Shortens the finished scripts, several at a time. The exporter would do it module by module, and twice; the same short
// names everywhere in a file also compress better.
import { statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';

export async function shorten(files) {
  const waiting = files.toSorted((one, other) => statSync(other).size - statSync(one).size);
  const work = () =>
    new Promise((resolve, reject) => {
      const worker = new Worker(new URL('./shortenWorker.mjs', import.meta.url));
      const goOn = () => worker.postMessage(waiting.shift());
      worker.on('message', goOn).on('error', reject).on('exit', resolve);
      goOn();
    });
  await Promise.all(Array.from({ length: Math.min(4, availableParallelism()) }, work));
}
