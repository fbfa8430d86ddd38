/** The browser's private file system under "file:///documents/", so that paths look alike on every platform. */
export const DOCUMENTS = 'file:///documents/';

/** The names of the folders on the way, and of what the path leads to. */
export const stepsOf = (path: string) => {
  if (!path.startsWith(DOCUMENTS)) throw new Error('This path lies outside the documents folder');
  return path.slice(DOCUMENTS.length).split('/').filter(Boolean);
};

async function walk(steps: string[], create: boolean) {
  let folder = await navigator.storage.getDirectory();
  for (const step of steps) folder = await folder.getDirectoryHandle(step, { create });
  return folder;
}

export const openFolder = (path: string, create = false) => walk(stepsOf(path), create);

/** The folder that holds the path, and the name in it. */
export async function openParent(path: string) {
  const steps = stepsOf(path);
  const name = steps.pop();
  if (!name) throw new Error('This path names no file');
  return { folder: await walk(steps, false), name };
}

export async function openFile(path: string, create = false) {
  const { folder, name } = await openParent(path);
  return folder.getFileHandle(name, { create });
}

export const isMissing = (error: unknown) => (error as DOMException | undefined)?.name === 'NotFoundError';
