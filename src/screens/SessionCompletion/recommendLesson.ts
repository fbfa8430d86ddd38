/*
 * Finds one lesson to offer after a session. `recommend` tries its sources in a fixed order: the
 * daily session, the growth path, the collections played last, then the member's scores. The first
 * that yields an unfinished, readable lesson ends the search, so later sources aren't read.
 * `recommendLesson` turns an error into no recommendation, whereas `resolvePathOrCollectionNext`,
 * also exported, passes most errors on to its caller.
 */
import { getCurrentDailyLessonAndUpcomingDailyLessons } from '@/api/appData/dailyLessons';
import type { AppConfiguration } from '@/api/appData/types';
import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { RawLearningPath } from '@/api/learningPath/types';
import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { LESSON_SCORING_FIRESTORE_COLLECTION } from '@/api/lessonScoring';
import type { LessonPlaybackState, Profile } from '@/api/profile/types';
import type { MediaPathReceiver } from '@/api/signedUrls/types';
import { collectionOf } from '@/playback/lessonCollections';
import { queryDocuments } from '@/services/documents';
import { log } from '@/utils/log';

export type LessonRecommendation = {
  lesson: Lesson;
  /** The group in which the lesson is played. */
  contentGroup: ContentGroup;
  /** Where it comes from, as shown above the card. */
  label: string;
  recommendationType: 'daily_session' | 'path_next' | 'collection_next' | 'top_scored';
};

/**
 * The fixed part of a recommendation, spread into the result so that label and type can't drift
 * apart.
 */
type Source = Pick<LessonRecommendation, 'label' | 'recommendationType'>;

const DAILY: Source = { label: "TODAY'S DAILY SESSION", recommendationType: 'daily_session' };
const PATH: Source = { label: 'UP NEXT FROM YOUR PATH', recommendationType: 'path_next' };
const COLLECTION: Source = { label: 'UP NEXT IN YOUR COLLECTION', recommendationType: 'collection_next' };
const TOP_SCORED: Source = { label: 'RECOMMENDED FOR YOU', recommendationType: 'top_scored' };

type Finished = readonly string[];

/** The first group that has an unfinished lesson which can be read. Groups are read one by one, in their order. */
async function nextInGroups(
  groupIds: readonly string[],
  source: Source,
  finished: Finished,
  receivePaths: MediaPathReceiver,
  isSkipped: (group: ContentGroup) => boolean = () => false,
): Promise<LessonRecommendation | undefined> {
  for (const groupId of groupIds) {
    const contentGroup = await getContentGroupById(groupId);
    // A group that can't be found is passed over and doesn't end the search.
    if (!contentGroup || isSkipped(contentGroup)) continue;
    // Only the first unfinished lesson of a group is tried. If it can't be read, the search moves
    // on to the next group, not to the lesson after it.
    const nextId = contentGroup.itemIds?.find((id) => !finished.includes(id));
    const lesson = nextId && (await getLessonById(nextId, receivePaths));
    if (lesson) return { lesson, contentGroup, ...source };
  }
  return undefined;
}

/** The next lesson of the member's growth path, else of the collection they played last. */
export async function resolvePathOrCollectionNext(
  learningPath: Pick<RawLearningPath, 'collections'> | undefined,
  playbackStates: readonly LessonPlaybackState[],
  finished: Finished,
  receivePaths: MediaPathReceiver,
) {
  const inPath = await nextInGroups(learningPath?.collections ?? [], PATH, finished, receivePaths);
  if (inPath) return inPath;
  // Copied before sorting, because `sort` works in place and the states belong to the caller.
  // States without a group are dropped.
  const recent = [...playbackStates]
    .sort((a, b) => b.updatedAtDate.getTime() - a.updatedAtDate.getTime())
    .map(({ linkedGroupId }) => linkedGroupId)
    .filter((id) => id !== undefined);
  // A Set keeps the first of equal ids, here the latest play: c, b, c becomes c, b, and no group
  // is read twice. Daily groups are skipped here but not in the path.
  return nextInGroups(
    [...new Set(recent)],
    COLLECTION,
    finished,
    receivePaths,
    ({ subType }) => subType === 'dailyKelo',
  );
}

/** The lesson with the highest sum of scores, even if that sum is negative. */
async function getTopScoredUnplayedLessonId(userId: string, finished: Finished) {
  const sums = new Map<string, number>();
  // A failed query counts as no scores, so it ends in no lesson and not in an error.
  const scores = await queryDocuments(LESSON_SCORING_FIRESTORE_COLLECTION, {
    where: [['userId', '==', userId]],
  }).catch(() => []);
  // Several records of one lesson add up: -3 and 1 make -2. Records without a lesson or with a
  // score that isn't a number are left out.
  for (const { data } of scores)
    if (data.lessonId && typeof data.score === 'number')
      sums.set(data.lessonId, (sums.get(data.lessonId) ?? 0) + data.score);
  // Finished lessons go before the sort, so a high sum can't bring one back. Equal sums keep the
  // order in which they were first met. With nothing left, `top` is undefined.
  const [top] = [...sums].filter(([id]) => !finished.includes(id)).sort(([, a], [, b]) => b - a);
  return top?.[0];
}

/**
 * Everything but `receivePaths` may be missing, for instance while it is still loading. The source
 * that needs it then yields nothing.
 */
type Member = {
  profile?: Pick<Profile, 'id' | 'finishedLessons' | 'lessonPlaybackStates'>;
  todaysPicks?: AppConfiguration['todaysPicks'];
  learningPath?: Pick<RawLearningPath, 'collections'>;
  receivePaths: MediaPathReceiver;
};

async function recommend({ profile, todaysPicks, learningPath, receivePaths }: Member) {
  const finished = profile?.finishedLessons ?? [];
  const groups: ContentGroup[] = todaysPicks?.list ?? [];
  const daily = groups.find(({ subType }) => subType === 'dailyKelo');
  const { dailyLesson } = getCurrentDailyLessonAndUpcomingDailyLessons(daily?.data);
  // If the daily lesson is finished or can't be read, the search goes on below.
  if (daily && dailyLesson && !finished.includes(dailyLesson.id)) {
    const lesson = await getLessonById(dailyLesson.id, receivePaths);
    if (lesson) return { lesson, contentGroup: daily, ...DAILY };
  }

  const states = profile?.lessonPlaybackStates ?? [];
  const next = await resolvePathOrCollectionNext(learningPath, states, finished, receivePaths);
  // Scores are stored per member, so without a profile id there is nothing to ask for.
  if (next || !profile?.id) return next;

  const topId = await getTopScoredUnplayedLessonId(profile.id, finished);
  const lesson = topId && (await getLessonById(topId, receivePaths));
  if (!lesson) return undefined;
  // A scored lesson comes without a group, yet a recommendation needs one to play in. `id` and
  // `type` stand after the spread, so they win over those from `collectionOf`.
  const contentGroup: ContentGroup = { ...collectionOf(lesson), id: '', type: 'collection' };
  return { lesson, contentGroup, ...TOP_SCORED };
}

/** One lesson to go on with, or nothing. Never fails. */
export async function recommendLesson(member: Member): Promise<LessonRecommendation | undefined> {
  try {
    // The `await` matters: returning the bare promise would let its rejection bypass the catch
    // below.
    return await recommend(member);
  } catch (error) {
    log('[useRecommendedLesson]', error);
    return undefined;
  }
}
