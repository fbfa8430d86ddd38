/** Files travel by HTTP; everything else goes over the one connection. */
import { SocialError } from '../SocialError';
import { socialFileAddress } from '../socialFileAddress';
import type { Answer, UploadedFile } from '../types';
import { answerLimit, offline } from './connection';
import { getEndpoint } from './endpoint';
import { access, notSignedIn } from './session';

export type LocalFile = {
  uri: string;
  name: string;
  /** Of a picture: the uploaded video that it is shown by. */
  stillOf?: string;
};
type Reply = { status: number; text: string };
type Progress = (percent: number) => void;

/**
 * In a browser a picked file has an address of its own, and is read from there. A phone sends the file by its address,
 * without reading it first.
 */
async function bodyOf(uri: string) {
  if (!/^(blob|data|https?):/.test(uri)) return { uri } as unknown as Blob;
  const reading = new AbortController();
  const limit = setTimeout(() => reading.abort(), answerLimit);
  try {
    const response = await fetch(uri, { signal: reading.signal });
    if (!response.ok) throw new Error(`The file was answered by ${response.status}`);
    // The `await` keeps the time limit running until the content is read as well. Without it
    // `finally` would clear the limit while the blob was still loading.
    return await response.blob();
  } finally {
    clearTimeout(limit);
  }
}

function sendWithProgress(
  address: string,
  headers: Record<string, string>,
  body: Blob,
  onProgress: Progress,
) {
  return new Promise<Reply>((resolve, reject) => {
    const request = new XMLHttpRequest();
    const fail = () => {
      clearTimeout(limit);
      reject(offline());
    };
    const stop = () => {
      // An aborted request fires `onabort`, not `onerror`, so the promise has to be rejected by
      // hand.
      request.abort();
      fail();
    };
    let limit = setTimeout(stop, answerLimit);
    request.upload.onprogress = ({ loaded, total }) => {
      // Each sign of progress starts the limit anew. It therefore measures silence, not the whole
      // duration, and a large video may take far longer than `answerLimit`. The last restart also
      // covers the wait for the answer.
      clearTimeout(limit);
      limit = setTimeout(stop, answerLimit);
      // `total` is 0 where the length is unknown, and dividing by it would give no usable number.
      // 512 of 2048 bytes are reported as 25.
      if (total) onProgress(Math.min(100, Math.round((loaded / total) * 100)));
    };
    request.onload = () => {
      clearTimeout(limit);
      // Resolves for a refusal too, such as a 413; `read` tells success from failure by the text.
      resolve({ status: request.status, text: request.responseText });
    };
    request.onerror = fail;
    request.open('POST', address);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.send(body);
  });
}

/** For Node, which has no `XMLHttpRequest` and so can't report the progress. */
async function sendPlainly(address: string, headers: Record<string, string>, body: Blob): Promise<Reply> {
  try {
    const response = await fetch(address, { method: 'POST', headers, body });
    return { status: response.status, text: await response.text() };
  } catch {
    throw offline();
  }
}

/**
 * Judges by the content and not by the status: an HTML page sent with a 502 is no JSON, and
 * becomes `failed` with the 502 in its message.
 */
function read({ status, text }: Reply): Omit<UploadedFile, 'fileUrl'>[] {
  let reply: { data?: Omit<UploadedFile, 'fileUrl'>[]; error?: SocialError };
  try {
    reply = JSON.parse(text);
  } catch {
    throw new SocialError('failed', `The upload was answered by ${status}`);
  }
  if (reply.data) return reply.data;
  throw new SocialError(reply.error?.kind ?? 'failed', reply.error?.message);
}

export async function upload(
  kind: 'image' | 'video',
  { uri, name, stillOf }: LocalFile,
  onProgress: Progress = () => undefined,
): Answer<UploadedFile[]> {
  const token = access();
  const endpoint = getEndpoint();
  if (!token || !endpoint) throw notSignedIn();
  const address = `${endpoint.http}/files?kind=${kind}&name=${encodeURIComponent(name)}${stillOf ? `&stillOf=${stillOf}` : ''}`;
  const headers = { Authorization: `Bearer ${token}`, 'Content-Type': 'application/octet-stream' };
  // A file that can't be read, or not in time, is `invalid`, so that callers can tell it from the
  // `offline` of a failed sending.
  const body = await bodyOf(uri).catch(() => {
    throw new SocialError('invalid', 'The file cannot be read');
  });
  const hasProgress = typeof XMLHttpRequest !== 'undefined';
  const files = read(
    await (hasProgress
      ? sendWithProgress(address, headers, body, onProgress)
      : sendPlainly(address, headers, body)),
  );
  // Comes after `read`, so a refused upload never gets here. In Node it is the sole report.
  onProgress(100);
  return {
    data: files.map((file) => ({ ...file, fileUrl: socialFileAddress(file.fileId) ?? '' })),
  };
}
