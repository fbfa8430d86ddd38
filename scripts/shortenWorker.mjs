// Shortens each script that it is given the path of, and ends when there is none left.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { parentPort } from 'node:worker_threads';

import { minify } from 'terser';

/**
 * Otherwise the browser compiles a function when it is first called, and draws nothing meanwhile. With this first
 * line it compiles while the file still arrives, beside the page.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad';

const OPTIONS = {
  ecma: 2020,
  // What the exporter asks for too: functions stay where they are, or some would be made anew with each call.
  compress: { reduce_funcs: false },
  format: { comments: false, preamble: COMPILE_AHEAD },
};

parentPort.on('message', async (file) => {
  if (!file) return parentPort.close();
  const before = existsSync(`${file}.map`) && readFileSync(`${file}.map`, 'utf8');
  const sourceMap = before && { content: before, includeSources: true };
  const { code, map } = await minify(readFileSync(file, 'utf8'), { ...OPTIONS, sourceMap });
  writeFileSync(file, code);
  if (map) writeFileSync(`${file}.map`, map);
  parentPort.postMessage(file);
});
