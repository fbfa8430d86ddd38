// Moves the licences of fonts and libraries into a file of their own. Otherwise every load of the page would fetch them
// with the code.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { filesUnder, root } from './tools.mjs';

/** A comment that names a licence or its owner; texts of the application never begin so. */
const LICENCE = /\/\*[*!]((?:(?!\*\/)[^])*?(?:@licen[sc]e|@preserve|copyright)(?:(?!\*\/)[^])*)\*\//gi;

export function gatherLicences(folder) {
  const fonts = filesUnder(join(root, 'assets/fonts')).filter((name) => name.endsWith('OFL.txt'));
  const texts = new Set(fonts.map((file) => readFileSync(file, 'utf8').trim()));
  for (const file of filesUnder(join(folder, '_expo')).filter((name) => name.endsWith('.js'))) {
    const script = readFileSync(file, 'utf8');
    const bare = script.replace(LICENCE, (_, text) => {
      texts.add(text.replace(/^[ \t]*\*? ?/gm, '').trim());
      // The lines stay, though empty, because source maps count them.
      return text.replace(/[^\n]+/g, '');
    });
    if (bare !== script) writeFileSync(file, bare);
  }
  writeFileSync(join(folder, 'licences.txt'), `${[...texts].sort().join('\n\n---\n\n')}\n`);
}
