/*
 * Reads collections and bundles, partly straight from the 'contentGroups' documents and partly
 * through cloud functions that choose or assemble them. Whatever the source, the raw groups go
 * through parseContentGroup or parseContentGroups, which check them and add dates and image URLs.
 * Reads by id may also attach authors. Errors from cloud functions are returned rather than
 * thrown, and each export is wrapped in reader, which holds the fallback value.
 */
import { executeCloudFunction } from '@/api';
import { getAuthorInfosByIds } from '@/api/authors';
import { getRecordsByIds, inOrderOf, inTens, parseContent, parseContents } from '@/api/documents';
import { reader } from '@/api/reader';
import { parseSignedUrls } from '@/api/signedUrls/parser';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { getDocument, queryDocuments } from '@/services/documents';
import { MINUTE_MS } from '@/utils/dateFormat';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { parseContentGroup, parseContentGroups } from './parser';
import type { ContentGroup, ContentGroupFilters } from './types';

/** Gives nothing for a missing group. */
export const getContentGroupById = reader('Error at getContentGroups', undefined, async (groupId: string) => {
  // An empty id skips the read, since the path would name no document.
  const document = groupId ? await getDocument(`contentGroups/${groupId}`) : undefined;
  // A missing document stays undefined, while one that exists but breaks the schema gives an
  // error.
  return document && parseContentGroup(parseContent(document));
});

type BundleData = { list: ContentGroup[]; filters?: ContentGroupFilters };

/** The collections of a bundle that match its selected filters. */
export const getContentGroupData = reader(
  'Error at getContentGroupData',
  { list: [] },
  async (contentGroup: Pick<ContentGroup, 'id' | 'filters'>): Promise<BundleData | ProjectError> => {
    const answer = await executeCloudFunction<BundleData>('getContentGroupData', { contentGroup });
    if (isProjectError(answer)) return answer;
    // An answer without a list gives an empty one. The filters are passed on as the backend sent
    // them.
    return { list: parseContentGroups(answer?.list), filters: answer?.filters };
  },
);

/** A lesson can't start before these answers are here, so they are kept for this long. */
const STARTS_LESSON_MS = 10 * MINUTE_MS;

/** The daily sessions' collection, with the daily ones among these lessons; nothing when none of them is. */
export const getDailyKeloCollectionForLessonIds = reader(
  'Error at getDailyKeloCollectionForLessonIds',
  undefined,
  async (lessonIds: readonly string[]) => {
    const answer = await executeCloudFunction<object | null>('getDailyKeloCollectionForLessonIds', {
      lessonIds,
    });
    // This has to come before parsing: null is a valid answer here, and parseContentGroup would
    // take it for a broken group.
    if (!answer) return undefined;
    return isProjectError(answer) ? answer : parseContentGroup(answer);
  },
  { keptFor: STARTS_LESSON_MS },
);

/** Collections only, in the order of the ids. */
export const getCollectionsByIds = reader(
  'Error at getCollectionsByIds',
  [],
  async (groupIds: readonly string[], withAuthors = false): Promise<ContentGroup[]> => {
    if (!groupIds.length) return [];
    const records = await getRecordsByIds('contentGroups', groupIds, {
      where: [['type', '==', 'collection']],
    });
    // Long id lists are read in several queries and parsing may drop groups, so the order is
    // restored last. Ids b, x, b with only b found give b twice.
    const groups = inOrderOf(groupIds, parseContentGroups(records));
    if (!withAuthors) return groups;

    // Groups often share an author, so the set asks for each one once; groups without an author
    // add nothing.
    const authorIds = new Set(groups.map(({ authorId }) => authorId).filter((id) => !!id) as string[]);
    // This throws when the authors can't be read, which fails the whole read instead of returning
    // groups without them.
    const authors = new Map((await getAuthorInfosByIds([...authorIds])).map((author) => [author.id, author]));
    return groups.map((group) => {
      // An author who is missing or not yet released is not in the map; the group then keeps the
      // authorInfo it was stored with, if it has one.
      const authorInfo = authors.get(group.authorId);
      return authorInfo ? { ...group, authorInfo } : group;
    });
  },
);

export const getContentGroupsByAuthorId = reader(
  '[API] getContentGroupsByAuthorId error',
  [],
  async (authorId: string) =>
    parseContentGroups(
      parseContents(await queryDocuments('contentGroups', { where: [['authorId', '==', authorId]] })),
    ),
);

export const getContentGroupsByAuthorIds = reader(
  '[API] getContentGroupsByAuthorIds error',
  [],
  async (authorIds: readonly string[]) => {
    // An author can have several groups, so there is no order of ids to restore: the groups come
    // query by query.
    const documents = await inTens(authorIds, (ten) =>
      queryDocuments('contentGroups', { where: [['authorId', 'in', ten]] }),
    );
    return parseContentGroups(parseContents(documents));
  },
);

/** The collections that hold a lesson. */
export const getAllCollectionsForLessonId = reader(
  'Error at getAllCollectionsForLessonId',
  [],
  async (lessonId: string) => {
    // The groups are under data here, whereas the daily collection above is the answer itself.
    const answer = await executeCloudFunction('getAllCollectionsForLessonId', { lessonId });
    return isProjectError(answer) ? answer : parseContentGroups(answer?.data);
  },
  { keptFor: STARTS_LESSON_MS },
);

/** The collection that a new member hears first. */
export const getOnboardingCollection = reader(
  'Error at getOnboardingCollection',
  undefined,
  async (receiveUrls?: SignedUrlReceiver) => {
    const answer = await executeCloudFunction('getOnboardingCollection');
    if (isProjectError(answer)) return answer;
    const group = parseContentGroup(answer?.data);
    // The signed URLs are handed over only once the group has proved readable, so the receiver
    // gets none for a collection that the caller can't use.
    if (!isProjectError(group))
      receiveUrls?.(parseSignedUrls(answer.preSignedUrls), 'getOnboardingCollection');
    return group;
  },
);
