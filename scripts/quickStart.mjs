// How the finished scripts are read decides how soon the page can work.
import { createHash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { filesUnder } from './tools.mjs';

/**
 * Otherwise the browser compiles a function when it is first called, and draws nothing meanwhile. With this first
 * line it compiles while the file still arrives, beside the page.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad\n';

/**
 * The last lines of the application's script start it. They get a file of their own: whoever asks the browser where
 * an error was made has it read the whole file again in which the first call stands.
 */
function partStart(folder) {
  const page = join(folder, 'index.html');
  const text = readFileSync(page, 'utf8');
  const [tag, path] = [...text.matchAll(/<script src="([^"]+\.js)"[^>]*><\/script>/g)].at(-1) ?? [];
  const file = path && join(folder, path);
  const script = file ? readFileSync(file, 'utf8') : '';
  const [start] = /(?:__r\(\d+\);\s*)+$/.exec(script) ?? [];
  if (!start) throw new Error('The exporter starts the application in another way now.');
  const hash = createHash('md5').update(start).update(path).digest('hex');
  const startPath = path.replace(/[^/]+$/, `start-${hash}.js`);
  writeFileSync(file, script.slice(0, -start.length));
  writeFileSync(join(folder, startPath), start);
  writeFileSync(page, text.replace(tag, `${tag}${tag.replace(path, startPath)}`));
}

export function quickenStart(folder) {
  partStart(folder);
  for (const file of filesUnder(join(folder, '_expo')).filter((name) => name.endsWith('.js')))
    writeFileSync(file, COMPILE_AHEAD + readFileSync(file, 'utf8'));
}
