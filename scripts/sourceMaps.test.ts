/*
 * Sends a tiny made-up export through the build steps that move, split and minify modules, then
 * checks that the final source maps still lead to the right source. Ten modules in four scripts
 * each throw an error with their own number. After the steps, the test searches the finished
 * scripts for these errors and looks up each position in the map beside its script.
 */
import { execFileSync } from 'child_process';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'fs';
import { tmpdir } from 'os';
import { join } from 'path';
import { originalPositionFor, TraceMap } from '@jridgewell/trace-mapping';

const folder = mkdtempSync(join(tmpdir(), 'export-'));
const scripts = join(folder, '_expo/static/js/web');
afterAll(() => rmSync(folder, { recursive: true }));

/** As the exporter writes it, with a map. Module N was made from "N.ts", which looks the same. */
function exportScript(name: string, ids: number[], end = '') {
  const texts = ids.map(
    (id) =>
      `__d(function () {\n  /*!\n   * @license MIT\n   */\n  throw new Error('in ${id}');\n},${id},[]);\n`,
  );
  // One mapping for each line, to the same line of the source. The text ends with a line break, so
  // splitting gives one empty piece too many, which `slice(1)` makes up for.
  const mappings = texts.flatMap((text, source) =>
    text
      .split('\n')
      .slice(1)
      .map((_, line) => [[0, source, line, 0]]),
  );
  const sources = ids.map((id) => `${id}.ts`);
  const map = { version: 3, names: [], sources, sourcesContent: texts, mappings };
  writeFileSync(join(scripts, `${name}.js`), `${texts.join('')}${end}//# sourceMappingURL=${name}.js.map\n`);
  writeFileSync(join(scripts, `${name}.js.map`), JSON.stringify(map));
}

it('leads an error back to its source, wherever its module has gone', () => {
  mkdirSync(scripts, { recursive: true });
  exportScript('__expo-metro-runtime', []);
  exportScript('__common', [1, 2, 3, 4]);
  // `quickenStart` needs the closing `__r(5);` to find where the application starts. It cuts the
  // five equally long modules into 5 and 6, 7 and 8, and 9.
  exportScript('index', [5, 6, 7, 8, 9], '__r(5);\n');
  exportScript('Screen', [10]);
  const tags = ['__expo-metro-runtime', '__common', 'index'].map(
    (name) => `<script src="/_expo/static/js/web/${name}.js" defer></script>`,
  );
  writeFileSync(join(folder, 'index.html'), tags.join(''));
  // `takeMaps` has to come before the scripts are taken apart, while the exporter's maps still
  // fit.
  const steps = `
    import { gatherLicences } from '${__dirname}/licences.mjs';
    import { quickenStart } from '${__dirname}/quickStart.mjs';
    import { spreadSharedScripts } from '${__dirname}/sharedScripts.mjs';
    import { takeMaps } from '${__dirname}/sourceMaps.mjs';
    gatherLicences('${folder}');
    const maps = await takeMaps('${folder}');
    spreadSharedScripts('${folder}');
    await quickenStart('${folder}', maps);`;
  writeFileSync(join(folder, 'steps.mjs'), steps);
  execFileSync(process.execPath, [join(folder, 'steps.mjs')]);

  const found = readdirSync(scripts)
    .filter((name) => name.endsWith('.js'))
    .flatMap((name) => {
      const map = new TraceMap(readFileSync(join(scripts, `${name}.map`), 'utf8'));
      const lines = readFileSync(join(scripts, name), 'utf8').split('\n');
      // Terser turns the single quotes into double ones, so only minified scripts match.
      return lines.flatMap((text, at) =>
        [...text.matchAll(/throw new Error\("in (\d+)"\)/g)].map(({ index, 1: id }) => {
          const { source, line } = originalPositionFor(map, { line: at + 1, column: index });
          return [id, source, line];
        }),
      );
    });
  expect(found).toHaveLength(10);
  // The `throw` is on the fifth line of each module.
  for (const [id, source, line] of found) expect([source, line]).toEqual([`${id}.ts`, 5]);
});
