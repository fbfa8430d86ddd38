/** Files travel by HTTP: members upload them, and everybody who knows an id can fetch it. */
import type { IncomingMessage, ServerResponse } from 'http';

import { SocialError } from '../../social-client/SocialError';
import { newId } from '../../src/utils/newId';
import { sendJson } from '../http';
import { mediaFile, sendFile } from '../media';
import { drawPicture, smallVersionOf } from '../pictures/drawPicture';
import { invalid, notFound, oneOf } from './args';
import type { Content, Contents } from './contents';
import { ownFile } from './files';
import { fileTypeOf, largest } from './fileTypes';
import type { FileRecord } from './records';
import type { Sessions } from './sessions';
import type { World } from './world';

/**
 * Kinds that aren't listed are answered with 400, see the end of the handler. The wide type allows
 * looking up any kind.
 */
const statuses = { notSignedIn: 401, forbidden: 403, notFound: 404, failed: 500 } as Record<string, number>;

/**
 * Reads the whole upload even if it is too large. If it stopped before, the sender would see a broken connection and
 * not the reason.
 */
async function readUpload(request: IncomingMessage, most: number) {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    // Counting goes on after the limit, but nothing more is kept, so memory stays within `most`.
    // With a limit of 10 and chunks of 6, 6 and 2, the size runs 6, 12, 14: the first chunk is
    // kept and the upload is then refused.
    if (size <= most) chunks.push(chunk);
  }
  if (size > most) throw invalid(`The file is larger than ${most / 1_000_000} MB`);
  return Buffer.concat(chunks);
}

export function createUploads(world: World, sessions: Sessions, contents: Contents) {
  async function receive(request: IncomingMessage, url: URL) {
    const me = sessions.memberOf(request.headers.authorization?.replace(/^Bearer /, ''));
    if (!me) throw new SocialError('notSignedIn', 'There is no session');
    // Settled before the body is read, because the limit depends on the kind.
    const kind = oneOf(url.searchParams.get('kind'), ['image', 'video'] as const);
    const bytes = await readUpload(request, largest[kind]);
    const type = fileTypeOf(bytes);
    // The type comes from the bytes, not from what the sender claims. Bytes of no known type give
    // undefined, which differs from both kinds and is refused too.
    if (type?.kind !== kind) throw invalid(`The file is no ${kind} that can be shown here`);
    // A still that is uploaded for a video replaces the one that was drawn for it.
    const video = kind === 'image' && url.searchParams.get('stillOf');
    // A still takes over the id that its video already points to, so the video's record needs no
    // change. `ownFile` is asked only when an image names a video; otherwise, or if the video has
    // no still, the file gets a new id.
    const fileId = (video && ownFile(world, me, video, 'video').thumbnailFileId) || newId(32);
    const name = (url.searchParams.get('name') ?? '').slice(0, 200);
    // Comes before the record: if writing fails, no record is left that points to missing content.
    await contents.write(fileId, bytes);
    world.write(() => {
      // A video gets a second record at once, for a still that has a `picturePath` and no stored
      // bytes; `contentOf` draws it when asked. A later upload under the same id sets a record
      // without that path, and from then on the stored bytes are served.
      const thumbnailFileId = kind === 'video' ? newId(32) : undefined;
      world.files.set(fileId, { userId: me, kind, name, mime: type.mime, thumbnailFileId });
      if (thumbnailFileId)
        world.files.set(thumbnailFileId, {
          userId: me,
          kind: 'image',
          name,
          mime: 'image/png',
          picturePath: `wide/social/${thumbnailFileId}.png`,
        });
    });
    return [{ fileId, attributes: { name } }];
  }

  // Tries three sources in order: a media file by name, stored bytes, a drawing. `size` matters
  // for drawings only; an uploaded picture is sent as it is, even if 'small' is asked for.
  async function contentOf(
    fileId: string,
    file: FileRecord,
    size: string | null,
  ): Promise<Content | undefined> {
    const { picturePath, mediaName } = file;
    if (mediaName) return mediaFile(mediaName);
    if (!picturePath) return contents.read(fileId);
    const bytes = await drawPicture(size === 'small' ? smallVersionOf(picturePath) : picturePath);
    return bytes && { bytes };
  }

  async function send(request: IncomingMessage, response: ServerResponse, url: URL) {
    const fileId = decodeURIComponent(url.pathname.split('/').at(-1) ?? '');
    const file = world.files.get(fileId);
    const content = file && (await contentOf(fileId, file, url.searchParams.get('size')));
    // An unknown id and a record without content get the same answer.
    if (!content) throw notFound();
    // Keeps browsers to the stored type instead of guessing one from the bytes that a member sent.
    response.setHeader('x-content-type-options', 'nosniff');
    await sendFile(request, response, content, {
      type: file.mime,
      cache: 'public, max-age=31536000, immutable',
    });
  }

  return async (request: IncomingMessage, response: ServerResponse, url: URL) => {
    try {
      const isList = /^\/social\/files\/?$/.test(url.pathname);
      if (request.method === 'POST' && isList) sendJson(response, { data: await receive(request, url) });
      else if (/^\/social\/files\/[^/]+$/.test(url.pathname)) await send(request, response, url);
      else throw notFound();
    } catch (error) {
      // Refusals are expected and reach the member in their own words. Anything else is logged
      // here, and the member reads a general message without the details.
      if (!(error instanceof SocialError)) console.error('A social file failed', error);
      const { kind, message } =
        error instanceof SocialError ? error : new SocialError('failed', 'The file could not be handled');
      sendJson(response, { error: { kind, message } }, statuses[kind] ?? 400);
    }
  };
}
