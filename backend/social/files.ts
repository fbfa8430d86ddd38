/** Which files a record may hold, and when one goes. Their contents are the business of `uploads.ts`. */
import { forbidden, invalid, notFound } from './args';
import type { FileRecord } from './records';
import type { World } from './world';

/** A file that this member uploaded. */
export function ownFile(world: World, me: string, fileId: unknown, kind?: FileRecord['kind']) {
  const file = world.files.get(fileId);
  if (!file) throw notFound();
  if (file.userId !== me) throw forbidden('Only who uploaded a file can use it');
  if (kind && file.kind !== kind) throw invalid(`The file is no ${kind}`);
  return file;
}

/** The next avatar of a person or community: the present one may always be sent back, an empty id removes it. */
export function nextAvatar(world: World, me: string, given: unknown, present?: string) {
  if (given === undefined || given === present) return present;
  if (given === null || given === '') return undefined;
  return ownFile(world, me, given, 'image').id;
}

function isInUse(world: World, fileId: string) {
  return (
    world.people.by('avatarFileId', fileId).length > 0 ||
    world.communities.by('avatarFileId', fileId).length > 0 ||
    world.categories.by('avatarFileId', fileId).length > 0 ||
    world.files.by('thumbnailFileId', fileId).length > 0 ||
    world.posts
      .all()
      .some(
        ({ data }) =>
          data.fileId === fileId || data.thumbnailFileId === fileId || data.videoFileId?.original === fileId,
      )
  );
}

export function removeFile(world: World, fileId: string) {
  const thumbnail = world.files.get(fileId)?.thumbnailFileId;
  world.files.delete(fileId);
  if (thumbnail) world.files.delete(thumbnail);
}

/** Deletes those of these files that no record shows any more. */
export function dropUnused(world: World, fileIds: readonly (string | undefined)[]) {
  for (const fileId of fileIds) if (fileId && !isInUse(world, fileId)) removeFile(world, fileId);
}

export function deleteFile(world: World, me: string, { fileId }: { fileId?: unknown }) {
  const file = ownFile(world, me, fileId);
  if (isInUse(world, file.id)) throw invalid('The file is in use');
  removeFile(world, file.id);
}
