/** Where the bytes of uploads lie: a folder, or memory when nothing is to be kept. */
import * as fs from 'fs';
import * as path from 'path';

/**
 * Tells the reader of an upload whether to take it from a path on disk or straight from memory.
 */
export type Content = { file: string } | { bytes: Buffer };

export function createContents(folder?: string) {
  const held = new Map<string, Buffer>();
  if (folder) fs.mkdirSync(folder, { recursive: true });
  // Only the last part of the id is used, so 'a/b' lies at 'b' directly in the folder.
  const place = (fileId: string) => path.join(folder ?? '', path.basename(fileId));
  return {
    write: async (fileId: string, bytes: Buffer) => {
      if (folder) await fs.promises.writeFile(place(fileId), bytes);
      else held.set(fileId, bytes);
    },
    // With a folder nothing is ever held in memory, so the lookup goes on to the disk; undefined
    // means there are no such bytes.
    read: (fileId: string): Content | undefined => {
      const bytes = held.get(fileId);
      if (bytes) return { bytes };
      return folder && fs.existsSync(place(fileId)) ? { file: place(fileId) } : undefined;
    },
    remove: (fileId: string) => {
      held.delete(fileId);
      // With force, a file that is already gone is no error.
      if (folder) fs.rmSync(place(fileId), { force: true });
    },
    clear: () => {
      held.clear();
      if (folder)
        for (const name of fs.readdirSync(folder)) fs.rmSync(path.join(folder, name), { force: true });
    },
  };
}
export type Contents = ReturnType<typeof createContents>;
