// What a build for the hosted services must not hold: the local backend, its addresses, its people.
import { readFileSync } from 'node:fs';
import { join, relative } from 'node:path';

import { filesUnder, root } from './tools.mjs';

const read = (file) => readFileSync(join(root, file), 'utf8');

/** A text that is in every bundle. If it isn't found, the search itself doesn't work. */
const KNOWN = 'Something went wrong';

function forbidden() {
  const [, marker] = /LOCAL_MARKER = '([^']+)'/.exec(read('src/local.ts')) ?? [];
  const people = [...read('backend/seed/people.ts').matchAll(/person\('[\w-]+', '([^']+)'/g)].map(
    ([, name]) => name,
  );
  if (!marker || !people.length)
    throw new Error('The marker or the demo people are no longer where they were.');
  return [marker, ...people, '/__demo/', '{"alg":"none"}', '127.0.0.1', ':4400', '10.0.2.2'];
}

/** Lists "file: text" for each trace of the local backend in a finished build. */
export function localTraces(folder) {
  const bundles = filesUnder(folder).filter((file) => /\.(js|hbc|html|json)$/.test(file));
  const contents = bundles.map((file) => [relative(folder, file), readFileSync(file).toString('latin1')]);
  for (const platform of ['web', 'ios', 'android']) {
    const own = contents.filter(([file]) => file.includes(`js/${platform}/`));
    if (own.length && !own.some(([, text]) => text.includes(KNOWN)))
      throw new Error(`The ${platform} bundle can't be searched: it doesn't even show "${KNOWN}".`);
  }
  return contents.flatMap(([file, text]) =>
    forbidden()
      .filter((trace) => text.includes(trace))
      .map((trace) => `${file}: ${trace}`),
  );
}
