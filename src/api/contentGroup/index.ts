import { executeCloudFunction } from '@/api';
import { getAuthorInfosByIds } from '@/api/authors';
import { getRecordsByIds, inOrderOf, inTens, parseContent, parseContents } from '@/api/documents';
import { reader } from '@/api/reader';
import { parseSignedUrls } from '@/api/signedUrls/parser';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { getDocument, queryDocuments } from '@/services/documents';
import { clock } from '@/utils/clock';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { parseContentGroup, parseContentGroups } from './parser';
import type { ContentGroup, ContentGroupFilters } from './types';

/** Gives nothing for a missing group. */
export const getContentGroupById = reader('Error at getContentGroups', undefined, async (groupId: string) => {
  const document = groupId ? await getDocument(`contentGroups/${groupId}`) : undefined;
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
    return { list: parseContentGroups(answer?.list), filters: answer?.filters };
  },
);

/** The daily sessions' collection, with the daily ones among these lessons; nothing when none of them is. */
export const getDailyKeloCollectionForLessonIds = reader(
  'Error at getDailyKeloCollectionForLessonIds',
  undefined,
  async (lessonIds: readonly string[]) => {
    const answer = await executeCloudFunction<object | null>('getDailyKeloCollectionForLessonIds', {
      lessonIds,
    });
    if (!answer) return undefined;
    return isProjectError(answer) ? answer : parseContentGroup(answer);
  },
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
    const groups = inOrderOf(groupIds, parseContentGroups(records));
    if (!withAuthors) return groups;

    const authorIds = new Set(groups.map(({ authorId }) => authorId).filter((id) => !!id) as string[]);
    const authors = new Map((await getAuthorInfosByIds([...authorIds])).map((author) => [author.id, author]));
    return groups.map((group) => {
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
    const documents = await inTens(authorIds, (ten) =>
      queryDocuments('contentGroups', { where: [['authorId', 'in', ten]] }),
    );
    return parseContentGroups(parseContents(documents));
  },
);

const COLLECTIONS_KEPT_MS = 600_000;
const keptCollections = new Map<string, { at: number; groups: ContentGroup[] }>();
const askedCollections = new Map<string, Promise<ContentGroup[] | ProjectError>>();

async function askForCollections(lessonId: string) {
  const answer = await executeCloudFunction('getAllCollectionsForLessonId', { lessonId });
  if (isProjectError(answer)) return answer;
  const groups = parseContentGroups(answer?.data);
  if (groups.length) keptCollections.set(lessonId, { at: clock.now(), groups });
  return groups;
}

/**
 * The collections that hold a lesson. This stands between a tap and the sound, so an answer is kept for ten
 * minutes and callers at the same time share one request. Copy a group before changing it.
 */
export const getAllCollectionsForLessonId = reader(
  'Error at getAllCollectionsForLessonId',
  [],
  async (lessonId: string) => {
    const kept = keptCollections.get(lessonId);
    if (kept && clock.now() - kept.at < COLLECTIONS_KEPT_MS) return kept.groups;
    const asked =
      askedCollections.get(lessonId) ??
      askForCollections(lessonId).finally(() => askedCollections.delete(lessonId));
    askedCollections.set(lessonId, asked);
    return asked;
  },
);

/** The collection that a new member hears first. */
export const getOnboardingCollection = reader(
  'Error at getOnboardingCollection',
  undefined,
  async (receiveUrls?: SignedUrlReceiver) => {
    const answer = await executeCloudFunction('getOnboardingCollection');
    if (isProjectError(answer)) return answer;
    const group = parseContentGroup(answer?.data);
    if (!isProjectError(group))
      receiveUrls?.(parseSignedUrls(answer.preSignedUrls), 'getOnboardingCollection');
    return group;
  },
);
