// Splits the finished scripts so that the browser compiles them faster, and the page can be used sooner.
import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { shorten } from './shorten.mjs';
import { giveMaps, scriptsIn } from './sourceMaps.mjs';

/** The application's script is split into this many files: the browser compiles each on a processor core of its own. */
const PARTS = 4;

/** Parts of about the same length, cut between modules. */
function cut(script) {
  const parts = [''];
  for (const module of script.split(/^(?=__d\()/m)) {
    if (parts.at(-1).length > script.length / PARTS) parts.push('');
    parts.push(parts.pop() + module);
  }
  return parts;
}

/** Comments in the page are for its developers and aren't sent to members. */
const withoutComments = (page) => page.replace(/\/\*.*?\*\//gs, '').replace(/^\s*(\/\/.*)?\n?/gm, '');

/**
 * The last lines of the script start the application. They get a file of their own: when an error's place is asked for,
 * the browser reads the whole file again in which the first call stands.
 */
function partStart(folder) {
  const page = join(folder, 'index.html');
  const text = readFileSync(page, 'utf8');
  const [tag, path] = [...text.matchAll(/<script src="([^"]+\.js)"[^>]*><\/script>/g)].at(-1) ?? [];
  const script = path ? readFileSync(join(folder, path), 'utf8') : '';
  const [start] = /(?:__r\(\d+\);\s*)+$/.exec(script) ?? [];
  if (!start) throw new Error('The exporter starts the application in another way now.');
  const tags = [...cut(script.slice(0, -start.length)), start].map((part) => {
    const hash = createHash('md5').update(part).digest('hex');
    const own = path.replace(/[^/]+$/, `${part === start ? 'start' : 'index'}-${hash}.js`);
    writeFileSync(join(folder, own), part);
    return tag.replace(path, own);
  });
  rmSync(join(folder, path));
  writeFileSync(page, withoutComments(text).replace(tag, tags.join('')));
}

/** `maps` holds the source maps of the modules, if the build is to have some. */
export async function quickenStart(folder, maps) {
  partStart(folder);
  if (maps) giveMaps(folder, maps);
  await shorten(scriptsIn(folder));
}
