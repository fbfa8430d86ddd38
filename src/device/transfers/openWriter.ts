import { stepsOf } from '@/device/files/privateFolder';

/**
 * Opens an existing file to write on from `offset`: whatever it held from there on is removed. While it is open nobody
 * else can write to it.
 */
export async function openWriter(path: string, offset: number) {
  const worker = new Worker('/fileWriter.js');
  const tell = (message: unknown, handedOver: Transferable[] = []) =>
    new Promise<void>((resolve, reject) => {
      worker.onmessage = ({ data }: MessageEvent<string>) => (data ? reject(new Error(data)) : resolve());
      worker.onerror = () => reject(new Error('The file writer can not be loaded'));
      worker.postMessage(message, handedOver);
    });
  const close = () => tell(null).finally(() => worker.terminate());
  try {
    await tell({ steps: stepsOf(path), offset });
  } catch (error) {
    worker.terminate();
    throw error;
  }
  return { write: (bytes: Uint8Array<ArrayBuffer>) => tell(bytes, [bytes.buffer]), close };
}
