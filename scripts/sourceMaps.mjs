// Makes source maps for the browser's scripts. Those of Expo's export no longer fit after its scripts were taken apart
// and put together again. But the modules in them stay whole, so each module gets a map of its own lines.
import { readFileSync, rmSync, writeFileSync } from 'node:fs';

import { modulesOf } from './sharedScripts.mjs';
import { filesUnder } from './tools.mjs';

export const scriptsIn = (folder) => filesUnder(folder).filter((name) => /_expo.*\.js$/.test(name));

const MODULES = /^(?=__d\()/m;
/** Lines that the export adds for its own maps: their addresses and numbers, which no longer fit. */
const NOTES = /^(var _sentryDebugIds,.*|\/\/# (sourceMappingURL|debugId)=.*)\n?/gm;

/** Each piece of a script, with the number of its module and the line that it begins at. */
function piecesOf(script) {
  let line = 0;
  return script.split(MODULES).map((text) => {
    const from = line;
    line += text.split('\n').length - 1;
    return { id: modulesOf(text)[0]?.id, from, to: line };
  });
}

/** Takes the exporter's maps away, and gives a map for each module. */
export async function takeMaps(folder) {
  // Imported here, because this file is also loaded before the packages are installed.
  const { decodedMappings, TraceMap } = await import('@jridgewell/trace-mapping');
  const maps = new Map();
  for (const script of scriptsIn(folder)) {
    const map = JSON.parse(readFileSync(`${script}.map`, 'utf8'));
    const lines = decodedMappings(new TraceMap(map));
    const text = readFileSync(script, 'utf8');
    const notes = text.search(/^\/\/# sourceMappingURL=/m);
    for (const { id, from, to } of piecesOf(text.slice(0, notes))) {
      const own = lines.slice(from, to);
      const [, source] = own.flat().find((place) => place.length > 1) ?? [];
      if (id === undefined || source === undefined) continue;
      maps.set(id, {
        version: 3,
        names: [],
        sources: [map.sources[source]],
        sourcesContent: [map.sourcesContent[source]],
        mappings: own.map((line) =>
          line.map(([column, at, ...place]) =>
            at === source ? [column, 0, ...place.slice(0, 2)] : [column],
          ),
        ),
      });
    }
    writeFileSync(script, text.replace(NOTES, ''));
    rmSync(`${script}.map`);
  }
  return maps;
}

/** Lays a map beside each script, from those of its modules. */
export function giveMaps(folder, maps) {
  for (const script of scriptsIn(folder)) {
    const sections = piecesOf(readFileSync(script, 'utf8'))
      .filter(({ id }) => maps.has(id))
      .map(({ id, from }) => ({ offset: { line: from, column: 0 }, map: maps.get(id) }));
    writeFileSync(`${script}.map`, JSON.stringify({ version: 3, sections }));
  }
}
