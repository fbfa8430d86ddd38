// The licences of the fonts, and those that libraries carry inside their code: once and in a file of their own, or every
// page load would bring them.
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
      // Source maps count its lines.
      return text.replace(/[^\n]+/g, '');
    });
    if (bare !== script) writeFileSync(file, bare);
  }
  writeFileSync(join(folder, 'licences.txt'), `${[...texts].sort().join('\n\n---\n\n')}\n`);
}
