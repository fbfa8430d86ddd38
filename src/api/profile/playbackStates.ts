/*
 * Reads and writes the member's places in lessons. Stored entries are checked and given `Date`
 * objects on the way in, and turned back into plain milliseconds on the way out.
 * `updateLessonsPlaybackState` writes the changed list to the profile document and, for something
 * finished, also starts a call to the backend. Finishes whose call is still waiting can be asked
 * for through `unsentFinishes`, which the profile parser uses to hold up a streak.
 */
import { written } from '@/api/documents';
import { callForSure, unsentCallTimes } from '@/api/unsentCalls';
import { PLAYBACK_STATES_KEPT } from '@/defines';
import { changedList, union, updateDocument, type Fields } from '@/services/documents';
import { clock } from '@/utils/clock';
import { getLocalDayKey } from '@/utils/dateFormat';
import { log } from '@/utils/log';
import { isFilled } from '@/utils/validation';
import type { LessonPlaybackState, Profile } from './types';

/**
 * NaN fails as well, since no comparison with it is true.
 */
const isTime = (value: unknown): value is number => typeof value === 'number' && value > 0;
/** Gives nothing for an entry that no player could have written. */
export function parsePlaybackStateFromObject(
  entry: Record<string, unknown>,
): LessonPlaybackState | undefined {
  const { createdAt, updatedAt, linkedContentId, linkedContentTitle, linkedContentType } = entry;
  const { linkedGroupId, progress, totalLength } = entry;
  if (!isTime(createdAt) || !isTime(updatedAt) || !isFilled(linkedContentId) || !isFilled(linkedContentTitle))
    return undefined;
  if (linkedContentType !== 'lesson' && linkedContentType !== 'story') return undefined;
  // `!(progress >= 0)` also catches NaN, which `progress < 0` would let through. A place at 0 is
  // valid, a length of 0 is not.
  if (typeof progress !== 'number' || !(progress >= 0) || !isTime(totalLength)) return undefined;
  return {
    createdAtDate: new Date(createdAt),
    updatedAtDate: new Date(updatedAt),
    linkedContentId,
    linkedGroupId: linkedGroupId as string | undefined,
    linkedContentTitle,
    linkedContentType,
    isFinished: entry.isFinished === true,
    isDailyLesson: entry.isDailyLesson === true,
    progress,
    totalLength,
  };
}

/**
 * The inverse of `parsePlaybackStateFromObject`: the two dates are taken out, so that only their
 * milliseconds are stored.
 */
export function parseObjectFromPlaybackState(state: LessonPlaybackState): Fields {
  const { createdAtDate, updatedAtDate, ...fields } = state;
  return { createdAt: createdAtDate.getTime(), updatedAt: updatedAtDate.getTime(), ...fields };
}

/**
 * Finishes are sent and looked up under this one name; if the two differed, waiting finishes would
 * no longer keep a streak.
 */
const FINISHED_CALL = 'addFinishedContent';

/** When lessons were finished of which the backend doesn't know yet, the first one first. */
export const unsentFinishes = (memberId: string) => unsentCallTimes(memberId, FINISHED_CALL);

export const parseArrayOfObjectsFromPlaybackState = (states: readonly LessonPlaybackState[]) =>
  states.map(parseObjectFromPlaybackState);

/** Writes the place in a lesson. With a finished lesson or collection it also writes that, and tells the backend. */
export async function updateLessonsPlaybackState(
  profile: Pick<Profile, 'id' | 'finishedCollections' | 'lessonPlaybackStates'>,
  states: readonly LessonPlaybackState[],
  state: LessonPlaybackState,
  finishedLessonId?: string,
  finishedCollectionId?: string,
) {
  const { linkedContentTitle, progress, totalLength } = state;
  // 45 of 60 seconds give 75. The test keeps a length of 0 from logging NaN or Infinity.
  const percentage = totalLength > 0 ? Math.round((progress / totalLength) * 100) : 0;
  log(
    '[PLAYBACK]',
    `Updating lesson: ${linkedContentTitle}, ${percentage} %,`,
    `lesson finished: ${!!finishedLessonId}, collection finished: ${!!finishedCollectionId}`,
  );
  // Both lists are brought into the stored form first, so that they can be compared entry by entry
  // through `linkedContentId`.
  const fields: Fields = {
    lessonPlaybackStates: changedList(
      parseArrayOfObjectsFromPlaybackState(profile.lessonPlaybackStates),
      parseArrayOfObjectsFromPlaybackState(states),
      { by: 'linkedContentId', most: PLAYBACK_STATES_KEPT },
    ),
    storyPlaybackStates: [],
    updatedAt: clock.now(),
  };
  if (finishedLessonId) {
    fields.finishedLessons = union([finishedLessonId]);
    // The id holds the day: the backend counts a lesson once for each day on which it was finished.
    void callForSure(FINISHED_CALL, { ...state }, `finished/${finishedLessonId}/${getLocalDayKey()}`);
  }
  // The document gets only the new id, as a union, but the call carries the complete list. The set
  // keeps an id that is already there from appearing twice: a, b and again b stay a, b.
  if (finishedCollectionId) {
    fields.finishedCollections = union([finishedCollectionId]);
    const finishedCollections = [...new Set([...(profile.finishedCollections ?? []), finishedCollectionId])];
    void callForSure('updateLearningPathsFinishedCollections', { finishedCollections });
  }
  // The caller learns the outcome of this write alone. The calls above are already under way and
  // nobody waits for them.
  return written('[PLAYBACK] The playback states were refused', () =>
    updateDocument(`profiles/${profile.id}`, fields, { quiet: true }),
  );
}
