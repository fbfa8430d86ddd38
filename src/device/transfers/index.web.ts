import { files } from '@/device/files';
import { openFile } from '@/device/files/privateFolder';
import { openWriter } from './openWriter';
import type { CreateTransfer, Transfer } from './types';

export const createTransfer = ((url, path, onProgress) => {
  let abort: AbortController | undefined;
  let running: Promise<unknown> = Promise.resolve();

  async function run(goOn: boolean, signal: AbortSignal) {
    // Asks the browser to keep our files also when the disk gets full.
    navigator.storage.persist?.().catch(() => {});
    const file = await openFile(path, true);
    let position = goOn ? (await file.getFile()).size : 0;
    const response = await fetch(url, {
      signal,
      headers: position > 0 ? { Range: `bytes=${position}-` } : {},
    });
    // 416: there are no more bytes. The whole file is stored, but the tab was closed before that was noted.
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
        // After a failed write the rest is no use, and would only slow down the next download.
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
