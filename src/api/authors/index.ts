/*
 * Turns stored 'authors' records into experts, in two shapes: chosen ones by id, to be embedded in
 * other data, and the whole directory. Both paths go through parseAuthorInfo, then isReleased,
 * then copy selected members into new objects. The read by ids lets a failure reach its caller,
 * while the directory is wrapped in reader with an empty list as fallback.
 */
import { getRecordsByIds, parseContents } from '@/api/documents';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { reader } from '@/api/reader';
import { queryDocuments } from '@/services/documents';
import { clock } from '@/utils/clock';
import { DAY_MS } from '@/utils/dateFormat';
import { parseAuthorInfo } from './parser';
import type { Author, AuthorInfo } from './types';

/** Authors show a week before their release. */
const isReleased = ({ releaseDate }: { releaseDate?: number | null }) =>
  !releaseDate || releaseDate < clock.now() + 7 * DAY_MS;

/** The experts behind these ids, inactive ones too. Throws when they can't be read. */
export async function getAuthorInfosByIds(authorIds: readonly string[]): Promise<AuthorInfo[]> {
  const authors = (await getRecordsByIds('authors', authorIds)).map(parseAuthorInfo);
  // The result can be shorter than the ids, so match it by id. A release 6 days ahead passes and
  // one 8 days ahead is dropped; a stored URL wins over one made from the path.
  return authors.filter(isReleased).map((author) => ({
    id: author.id,
    name: author.name,
    bio: author.bio,
    description: author.description,
    imageUrl: author.imageUrl ?? parseImageUrlFromImagePath(author.imagePath),
    customThumbnailImageUrl:
      author.customThumbnailImageUrl ?? parseImageUrlFromImagePath(author.customThumbnailImagePath),
    releaseDate: author.releaseDate,
    isActive: author.isActive,
    isFeatured: author.isFeatured,
    isNew: author.isNew,
  }));
}

/** The directory: every expert with a name who is active and out. */
export const getAllAuthors = reader('[API] getAllAuthors error', [], async (): Promise<Author[]> => {
  // A missing isActive counts as active, but a missing or empty name drops the expert. Pictures
  // come from the paths here, not from stored URLs.
  const authors = parseContents(await queryDocuments('authors')).map(parseAuthorInfo);
  return authors.flatMap(({ id, name, isActive, ...author }) =>
    id && name && isActive !== false && isReleased(author)
      ? {
          id,
          name,
          bio: author.bio || '',
          imageUrl: parseImageUrlFromImagePath(author.imagePath) ?? '',
          customThumbnailImageUrl: parseImageUrlFromImagePath(author.customThumbnailImagePath),
          description: author.description,
          releaseDate: author.releaseDate,
          isFeatured: author.isFeatured,
          isNew: author.isNew,
          categoryId: author.categoryId,
        }
      : [],
  );
});
