/*
 * Keeps files in the browser's private file system, where a path is opened by walking down folder
 * by folder. A missing step makes that walk throw: info turns this into exists: false and delete
 * ignores it, while list, move and beginning pass it on. openStored lends out an object URL that
 * holds until release is called.
 */
import { DOCUMENTS, isMissing, openFile, openFolder, openParent } from './privateFolder';
import type { FileStore, OpenStored } from './types';

// TypeScript's own types lack `move`, which every browser with a private file system has.
type Movable = FileSystemFileHandle & {
  move: (folder: FileSystemDirectoryHandle, name: string) => Promise<void>;
};

const space = async () => {
  const { quota = 0, usage = 0 } = await navigator.storage.estimate();
  // With a quota of 100 and a usage of 120 this gives 0, not -20.
  return { total: quota, free: Math.max(0, quota - usage) };
};

export const files = {
  documentsFolder: DOCUMENTS,
  async info(path) {
    try {
      return { exists: true, isFolder: false, size: (await (await openFile(path)).getFile()).size };
    } catch {
      // A folder's path fails as a file too, so every failure leads to a second try as a folder.
      const folder = await openFolder(path).catch(() => undefined);
      return { exists: !!folder, isFolder: !!folder, size: 0 };
    }
  },
  async makeFolder(path) {
    await openFolder(path, true);
  },
  async list(path) {
    const names: string[] = [];
    for await (const name of (await openFolder(path)).keys()) names.push(name);
    return names;
  },
  async move(from, to) {
    const file = await openFile(from);
    const { folder, name } = await openParent(to);
    await (file as Movable).move(folder, name);
  },
  async delete(path) {
    try {
      const { folder, name } = await openParent(path);
      await folder.removeEntry(name, { recursive: true });
    } catch (error) {
      if (!isMissing(error)) throw error;
    }
  },
  async beginning(path, length) {
    const file = await (await openFile(path)).getFile();
    // Each byte becomes an argument of its own, so length has to stay small.
    return String.fromCharCode(...new Uint8Array(await file.slice(0, length).arrayBuffer()));
  },
  freeSpace: async () => (await space()).free,
  totalSpace: async () => (await space()).total,
} satisfies FileStore;

export const openStored = (async (path) => {
  if (!path.startsWith(DOCUMENTS)) return { url: path, release: () => {} };
  const url = URL.createObjectURL(await (await openFile(path)).getFile());
  return { url, release: () => URL.revokeObjectURL(url) };
}) satisfies OpenStored;
