// Writes one file of the browser's private folder. The page sends the file's place first, then the bytes, and nothing
// at the end. Each time this worker answers with what went wrong, or with an empty text. It is a worker because Safari
// before version 26 lets no page write such a file.
let file;
let position;

async function open({ steps, offset }) {
  let folder = await navigator.storage.getDirectory();
  for (const step of steps.slice(0, -1)) folder = await folder.getDirectoryHandle(step);
  file = await (await folder.getFileHandle(steps.at(-1))).createSyncAccessHandle();
  file.truncate(offset);
  position = offset;
}

function write(bytes) {
  const written = file.write(bytes, { at: position });
  if (written < bytes.byteLength) throw new Error('The file took no more');
  position += written;
}

onmessage = async ({ data }) => {
  try {
    if (data instanceof Uint8Array) write(data);
    else if (data) await open(data);
    else file.close();
    postMessage('');
  } catch (error) {
    postMessage(String(error));
  }
};
