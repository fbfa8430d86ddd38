/*
 * Runs the same checks against the file store for phones and the one for browsers, so that both
 * behave alike. The phones' store works on a temporary folder through a mock of
 * `expo-file-system/legacy`; the browser's works on `Folder` and `StoredFile`, which keep their
 * entries in memory. Each half brings its own `put`, which places a file without a method of the
 * store.
 */
import { writeFileSync } from 'fs';

import { openFile } from './privateFolder';
import type { FileStore } from './types';

jest.mock('expo-file-system/legacy', () => {
  // Jest moves the mock above the imports, so the factory has to load what it needs itself.
  const { mkdtempSync } = jest.requireActual('fs');
  const { tmpdir } = jest.requireActual('os');
  return jest.requireActual('../../../phones/fakeFiles')(mkdtempSync(`${tmpdir()}/kelo-files-`));
});

/**
 * Seven bytes: 0xFF, 0xFB and the five of "sound". Written as UTF-8 the first two would take two
 * bytes each, and the size would be 9.
 */
const BYTES = Buffer.from('\xff\xfbsound', 'latin1');

const phones = () => jest.requireActual<typeof import('./index')>('./index').files;
const browser = () => jest.requireActual<typeof import('./index.web')>('./index.web').files;

const refused = (name: string) => Object.assign(new Error(name), { name });

/** A browser's private file system. */
class Folder {
  held = new Map<string, Folder | StoredFile>();
  keys = async function* (this: Folder) {
    yield* this.held.keys();
  };
  /**
   * As in a browser, a missing name is refused unless `create` is set, and a name held by the
   * other kind is refused even then.
   */
  private async open(name: string, Kind: new () => Folder | StoredFile, create?: boolean) {
    if (create && !this.held.has(name)) this.held.set(name, new Kind());
    const found = this.held.get(name);
    if (!found) throw refused('NotFoundError');
    if (!(found instanceof Kind)) throw refused('TypeMismatchError');
    // `move` is made anew at each opening, so it removes the entry from the folder and name it was
    // last opened under. `set` replaces whatever has the new name.
    return Object.assign(found, {
      move: async (folder: Folder, newName: string) => {
        this.held.delete(name);
        folder.held.set(newName, found);
      },
    });
  }
  getDirectoryHandle = (name: string, { create = false } = {}) => this.open(name, Folder, create);
  getFileHandle = (name: string, { create = false } = {}) => this.open(name, StoredFile, create);
  async removeEntry(name: string) {
    if (!this.held.delete(name)) throw refused('NotFoundError');
  }
}
class StoredFile {
  getFile = async () => new Blob([BYTES]);
}
const root = new Folder();
// The bodies of `describe` run before this hook, so both stores are loaded already when
// `navigator` is set.
beforeAll(
  () => void Object.assign(globalThis, { navigator: { storage: { getDirectory: async () => root } } }),
);

describe.each<[string, () => FileStore, (path: string) => unknown]>([
  ['phones', phones, async (path) => writeFileSync(path.replace('file://', ''), BYTES)],
  ['browser', browser, (path) => openFile(path, true)],
])('%s', (_, load, put) => {
  // One store serves all tests of a half and nothing is cleared between them, hence the different
  // folder names.
  const files = load();
  const at = (path: string) => files.documentsFolder + path;

  it('makes folders with their parents, and tells them from files', async () => {
    expect(files.documentsFolder).toMatch(/^file:\/\/.*\/$/);
    await files.makeFolder(at('made/deep/'));
    await files.makeFolder(at('made/deep'));
    await put(at('made/a.mp3'));
    expect((await files.list(at('made/'))).sort()).toEqual(['a.mp3', 'deep']);
    expect(await files.info(at('made/a.mp3'))).toEqual({ exists: true, isFolder: false, size: 7 });
    expect(await files.info(at('made/deep/'))).toEqual({ exists: true, isFolder: true, size: 0 });
    expect(await files.info(at('no/such'))).toEqual({ exists: false, isFolder: false, size: 0 });
  });

  it('reads how a file begins, a character for each byte', async () => {
    await files.makeFolder(at('read'));
    await put(at('read/a.mp3'));
    expect(await files.beginning(at('read/a.mp3'), 3)).toBe('\xff\xfbs');
    // Asking for 99 of 7 bytes gives what there is.
    expect(await files.beginning(at('read/a.mp3'), 99)).toBe('\xff\xfbsound');
  });

  it('moves a file, also over another', async () => {
    await files.makeFolder(at('from'));
    await files.makeFolder(at('to'));
    await put(at('from/a.part'));
    await put(at('to/a.mp3'));
    await files.move(at('from/a.part'), at('to/a.mp3'));
    expect([await files.list(at('from')), await files.list(at('to'))]).toEqual([[], ['a.mp3']]);
  });

  it('deletes with everything inside, and what is gone already', async () => {
    await files.makeFolder(at('old/deep'));
    await put(at('old/deep/a.mp3'));
    await files.delete(at('old'));
    // Neither a second deletion nor one inside a folder that is gone may fail.
    await files.delete(at('old'));
    await files.delete(at('old/deep/a.mp3'));
    expect((await files.info(at('old'))).exists).toBe(false);
  });

  it.each<[string, () => Promise<unknown>]>([
    ['list a missing folder', () => files.list(at('missing'))],
    ['read a missing file', () => files.beginning(at('missing.mp3'), 4)],
    ['move a missing file', () => files.move(at('missing.mp3'), at('b.mp3'))],
    [
      'move into a missing folder',
      async () => {
        // The file does exist, so only the missing folder can make the move fail.
        await put(at('a.mp3'));
        await files.move(at('a.mp3'), at('missing/a.mp3'));
      },
    ],
  ])('fails to %s', async (_what, act) => {
    await expect(act()).rejects.toBeTruthy();
  });
});
