// Shortens each script that it is given the path of, and ends when there is none left.
import { readFileSync, writeFileSync } from 'node:fs';
import { parentPort } from 'node:worker_threads';

import { minify } from 'terser';

/** What the exporter asks for too: functions stay where they are, or some would be made anew with each call. */
const OPTIONS = { ecma: 2020, compress: { reduce_funcs: false }, format: { comments: false } };

parentPort.on('message', async (file) => {
  if (!file) return parentPort.close();
  const { code } = await minify(readFileSync(file, 'utf8'), OPTIONS);
  writeFileSync(file, code);
  parentPort.postMessage(file);
});
