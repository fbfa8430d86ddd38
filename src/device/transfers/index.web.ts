import { files } from '@/device/files';
import { openFile } from '@/device/files/privateFolder';
import { openWriter } from './openWriter';
import type { CreateTransfer, Transfer } from './types';

export const createTransfer = ((url, path, onProgress) => {
  let abort: AbortController | undefined;
  let running: Promise<unknown> = Promise.resolve();

  async function run(goOn: boolean, signal: AbortSignal) {
    // Without it the browser may drop the file when the disk gets full.
    navigator.storage.persist?.().catch(() => {});
    const file = await openFile(path, true);
    let position = goOn ? (await file.getFile()).size : 0;
    const response = await fetch(url, {
      signal,
      headers: position > 0 ? { Range: `bytes=${position}-` } : {},
    });
    // Everything was there already: the tab closed between the last byte and the end.
    if (response.status === 416 && position > 0) return { status: 200 };
    if (!response.ok || !response.body) return { status: response.status };
    if (response.status !== 206) position = 0;
    const length = Number(response.headers.get('content-length'));
    const expected = length > 0 ? position + length : 0;

    const reader = response.body.getReader();
    const out = await openWriter(path, position);
    try {
      for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
        position += chunk.value.byteLength;
        await out.write(chunk.value);
        onProgress?.({ written: position, expected });
      }
    } finally {
      await out.close();
    }
    if (position < expected) throw new Error('The connection ended before the file did');
    return { status: response.status, type: response.headers.get('content-type') ?? undefined };
  }

  function begin(goOn: boolean) {
    const own = (abort = new AbortController());
    const answer = running
      .catch(() => {})
      .then(() => run(goOn, own.signal))
      .catch((error: unknown) => {
        if (own.signal.aborted) return undefined;
        // Where nothing can be written, the rest would keep the connection from the next file.
        own.abort();
        throw error;
      });
    running = answer;
    return answer;
  }

  async function pause() {
    abort?.abort();
    await running.catch(() => {});
  }

  return {
    start: () => begin(false),
    resume: () => begin(true),
    pause,
    cancel: async () => {
      await pause();
      await files.delete(path);
    },
  } satisfies Transfer;
}) satisfies CreateTransfer;
