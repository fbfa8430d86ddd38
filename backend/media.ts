/** Spoken and filmed media at signed addresses, with byte ranges, as a hosted file store gives them. */
import * as fs from 'fs';
import type { IncomingMessage, ServerResponse } from 'http';
import * as path from 'path';
import { PassThrough, Readable, Transform } from 'stream';
import { pipeline } from 'stream/promises';

import { HttpError } from './http';
import type { Switches } from './switches';
import { sameText } from './tokens';
import type { Sealer } from './tokens';
import type { Clock, Signed } from './types';

const folder = path.join(__dirname, 'media');
const day = 24 * 3600_000;
const slowBytesPerSecond = 20_000;

export const contentTypes: Record<string, string> = {
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.mp4': 'video/mp4',
  '.webm': 'video/webm',
  '.mov': 'video/quicktime',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
};

const isMedia = (name: string) => /\.(mp3|mp4)$/.test(name);

/**
 * The media file behind a stored path. It is only looked up among the files that are there, so no path can lead
 * elsewhere.
 */
export function mediaFile(stored: string): { file: string; size: number } | undefined {
  const file = path.join(folder, path.normalize(`/${stored}`));
  if (!isMedia(file)) return undefined;
  const found = fs.statSync(file, { throwIfNoEntry: false });
  return found?.isFile() ? { file, size: found.size } : undefined;
}

/** The film behind a public video address: those that introduce the experts of the onboarding. */
export const previewFilm = (name: string) =>
  mediaFile(
    name.endsWith('/scaling.mp4')
      ? 'lighthouse.mp4'
      : name.endsWith('/networth.mp4')
        ? 'village.mp4'
        : 'tall.mp4',
  );

/** The first and last byte asked for; the whole file without a usable range, nothing when none of it exists. */
function rangeOf(header: string | undefined, size: number): [from: number, to: number] | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!first && !last) return [0, size - 1];
  const from = first ? Number(first) : Math.max(0, size - Number(last));
  const to = first && last ? Math.min(Number(last), size - 1) : size - 1;
  return from <= to ? [from, to] : undefined;
}

function slowly() {
  return new Transform({
    transform(chunk: Buffer, _, done) {
      setTimeout(() => done(null, chunk), (chunk.length / slowBytesPerSecond) * 1000);
    },
  });
}

/** Answers a file or a part of it. */
export async function sendFile(
  request: IncomingMessage,
  response: ServerResponse,
  content: { file: string } | { bytes: Buffer },
  { type, cache, slow = false }: { type: string; cache: string; slow?: boolean },
) {
  const size = 'file' in content ? fs.statSync(content.file).size : content.bytes.length;
  const asked = request.headers.range;
  const range = rangeOf(asked, size);
  response.setHeader('accept-ranges', 'bytes');
  if (!range) {
    response.writeHead(416, { 'content-range': `bytes */${size}` }).end();
    return;
  }
  const [from, to] = range;
  const headers: Record<string, string | number> = {
    'content-type': type,
    'content-length': to - from + 1,
    'cache-control': cache,
  };
  if (asked) headers['content-range'] = `bytes ${from}-${to}/${size}`;
  response.writeHead(asked ? 206 : 200, headers);
  if (request.method === 'HEAD') {
    response.end();
    return;
  }
  const part =
    'file' in content
      ? fs.createReadStream(content.file, { start: from, end: to, highWaterMark: slow ? 4096 : 65536 })
      : Readable.from([content.bytes.subarray(from, to + 1)]);
  // A player that jumps closes the connection before the answer is complete: that is no error.
  await pipeline(part, slow ? slowly() : new PassThrough(), response).catch(() => undefined);
}

export function createMedia({
  clock,
  switches,
  tokens,
}: {
  clock: Clock;
  switches: Switches;
  tokens: Sealer;
}) {
  const seal = (stored: string, expiresAt: number) => tokens.seal(`media ${expiresAt} ${stored}`);

  return {
    sign(origin: string, stored: string): Signed {
      const expiresAt = clock.now() + day;
      if (stored.startsWith('unsigned/')) return { expiresAt };
      const address = stored.split('/').map(encodeURIComponent).join('/');
      return {
        url: `${origin}/media/${address}?expires=${expiresAt}&signature=${seal(stored, expiresAt)}`,
        expiresAt,
      };
    },
    async answer(request: IncomingMessage, response: ServerResponse, url: URL) {
      const stored = decodeURIComponent(url.pathname.slice('/media/'.length));
      const expiresAt = Number(url.searchParams.get('expires'));
      if (
        !sameText(seal(stored, expiresAt), url.searchParams.get('signature') ?? '') ||
        expiresAt < clock.now()
      )
        throw new HttpError(403, 'This address is not or no longer valid');
      const found = switches.on('media-dead') ? undefined : mediaFile(stored);
      if (!found) throw new HttpError(404, 'There is no such file');
      const type = contentTypes[path.extname(found.file)];
      await sendFile(request, response, found, {
        type,
        cache: 'private, max-age=86400',
        slow: switches.on('media-slow'),
      });
    },
  };
}
