import type { ContentGroup } from '@/api/contentGroup/types';
import type { RawLearningPath } from '@/api/learningPath/types';
import type { Lesson } from '@/api/lessons/types';
import { updateLessonsPlaybackState } from '@/api/profile/playbackStates';
import type { LessonPlaybackState, Profile } from '@/api/profile/types';
import type { PlaybackStates } from '@/contexts/ProfileContext';
import {
  PLAYBACK_STATES_KEPT,
  PLAYER_PLAYBACK_UPDATE_DEDUP_S,
  SKIP_ACTION_SCORE_THRESHOLD_SECONDS,
} from '@/defines';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { deviceEvent } from '@/utils/deviceEvent';
import { log } from '@/utils/log';
import { finishEvents } from './finishEvents';
import { isContentFinished, isWeeklyRepComplete } from './rules';

/**
 * Playback came to rest: paused, closed, or the application was left. Reports are written in steps of ten percent;
 * this writes the exact place, so that a long lesson goes on where it was left.
 */
export const PLAYBACK_RESTED_EVENT = deviceEvent<{ lessonId: string; position: number }>('playback_rested');

/** Another device has gone on with a lesson since it was last heard here. */
export const WENT_ON_ELSEWHERE_EVENT = deviceEvent<LessonPlaybackState>('went_on_elsewhere');

type ScoredLesson = { lessonId: string; lessonTitle: string; profile: Profile };

export type PlaybackStateHelpers = {
  saveScore: (score: ScoredLesson & { action: 'play' | 'skip' | 'completed' }) => void;
  sendEvent: (event: ReturnType<typeof finishEvents>[number]) => void;
  countWeeklyRep: (lessonId: string) => void;
};

const newestFirst = (states: Iterable<LessonPlaybackState>) =>
  [...states]
    .sort((a, b) => b.updatedAtDate.getTime() - a.updatedAtDate.getTime())
    .slice(0, PLAYBACK_STATES_KEPT);

const byId = (states: readonly LessonPlaybackState[]): PlaybackStates =>
  Object.fromEntries(states.map((state) => [state.linkedContentId, state]));

/** A lesson on its own is shown as a made-up collection, which is never finished. */
const isStored = (collection?: ContentGroup): collection is ContentGroup =>
  !!collection?.id && collection.type !== 'lesson';

/** How far the member got in each lesson, and what follows when one is finished. */
export function createPlaybackStates(helpers: PlaybackStateHelpers) {
  const store = createStore<{ states: PlaybackStates }>({ states: {} });
  const objectRef: { current: PlaybackStates } = { current: {} };
  const listRef: { current: LessonPlaybackState[] } = { current: [] };
  let owner: Profile | undefined;

  // Remembers what was done since the start, so that each of these things is done once.
  let last: { id: string; title: string; position: number; isFinished: boolean } | undefined;
  let finishReported: string | undefined;
  let completed: string | undefined;
  let repCounted: string | undefined;
  const writtenSteps = new Map<string, number>();
  /**
   * The places at which each lesson is stored, as far as we know: the one that this device wrote, and later ones from
   * others. They needn't be written again.
   */
  const storedPlaces = new Map<string, number[]>();

  function publish(list: LessonPlaybackState[], states = byId(list)) {
    listRef.current = list;
    objectRef.current = states;
    store.set({ states });
  }

  function commit(state: LessonPlaybackState) {
    storedPlaces.delete(state.linkedContentId);
    const others = listRef.current.filter(({ linkedContentId }) => linkedContentId !== state.linkedContentId);
    publish(newestFirst([state, ...others]), { ...objectRef.current, [state.linkedContentId]: state });
  }

  function write(profile: Profile, state: LessonPlaybackState, ...finishedIds: (string | undefined)[]) {
    storedPlaces.set(state.linkedContentId, [state.progress]);
    return updateLessonsPlaybackState(profile, listRef.current, state, ...finishedIds);
  }

  function entryFor(lesson: Lesson, collection?: ContentGroup): LessonPlaybackState {
    const now = clock.date();
    return {
      createdAtDate: now,
      updatedAtDate: now,
      linkedContentId: lesson.id,
      linkedGroupId: collection?.id || undefined,
      linkedContentTitle: lesson.title,
      linkedContentType: 'lesson',
      progress: 0,
      totalLength: lesson.totalLength,
      isFinished: false,
      isDailyLesson: lesson.isDailyLesson,
    };
  }

  /**
   * Takes over what other devices have changed. Entries that are newer on this device stay: the profile is set anew
   * after every change, also of other fields.
   */
  function setForProfile(profile?: Profile) {
    const stored = profile?.lessonPlaybackStates ?? [];
    const isSameMember = !!profile && profile.id === owner?.id;
    owner = profile;
    if (!isSameMember) {
      last = finishReported = completed = repCounted = undefined;
      writtenSteps.clear();
      storedPlaces.clear();
      publish(newestFirst(stored));
      return;
    }
    const held = objectRef.current as Record<string, LessonPlaybackState | undefined>;
    const newer = stored.filter(
      ({ linkedContentId: id, updatedAtDate }) => !held[id] || held[id].updatedAtDate < updatedAtDate,
    );
    publish(newestFirst(Object.values({ ...byId(listRef.current), ...byId(newer) })));
    for (const state of newer) {
      const { linkedContentId: id, progress } = state;
      storedPlaces.set(id, [...(storedPlaces.get(id) ?? []), progress]);
      WENT_ON_ELSEWHERE_EVENT.emit(state);
    }
  }

  async function initialize(lesson: Lesson, collection?: ContentGroup, profile?: Profile) {
    if (!profile) return false;
    const held = objectRef.current[lesson.id];
    const isFirst = listRef.current[0]?.linkedContentId === lesson.id;
    if (held && isFirst) return false;
    const { updatedAtDate, isDailyLesson, ...fresh } = entryFor(lesson, collection);
    const state = { ...fresh, ...held, updatedAtDate, isDailyLesson };
    commit(state);
    helpers.saveScore({ lessonId: lesson.id, lessonTitle: lesson.title, action: 'play', profile });
    await write(profile, state);
    return true;
  }

  async function update(
    content: Lesson,
    progress: number,
    totalLength: number,
    collection?: ContentGroup,
    learningPath?: RawLearningPath,
    profile?: Profile,
  ) {
    const { id, title } = content;
    const isFinished = isContentFinished(progress, totalLength);
    // A short lesson that was heard to its end wasn't skipped.
    const wasSkipped = last && !last.isFinished && last.position <= SKIP_ACTION_SCORE_THRESHOLD_SECONDS;
    if (profile && last && last.id !== id && wasSkipped)
      helpers.saveScore({ lessonId: last.id, lessonTitle: last.title, action: 'skip', profile });

    const before = last?.id === id ? last : undefined;
    const isNear = before && Math.abs(progress - before.position) < PLAYER_PLAYBACK_UPDATE_DEDUP_S;
    if (progress !== 0 && before && before.position > 0 && isNear && before.isFinished >= isFinished) {
      log('[PLAYBACK]', 'Skipped updatePlaybackState... too soon');
      return undefined;
    }
    last = { id, title, position: progress, isFinished };

    const isAtStart = Math.floor(progress) === 0;
    if (isAtStart || finishReported !== id) finishReported = undefined;
    if (completed !== id) completed = undefined;
    if (repCounted !== id) repCounted = undefined;
    if (!profile) return undefined;

    const held = objectRef.current[id] as LessonPlaybackState | undefined;
    const fresh = entryFor(content, collection);
    const state: LessonPlaybackState = {
      ...fresh,
      createdAtDate: held?.createdAtDate ?? fresh.createdAtDate,
      progress,
      // An entry without a length would be refused as invalid when it is read again.
      totalLength: totalLength > 0 ? totalLength : (held?.totalLength ?? fresh.totalLength),
      isFinished,
    };
    commit(state);

    const percent = totalLength > 0 ? Math.min(100, Math.round((progress / totalLength) * 100)) : 0;
    if (!completed && percent > 90) {
      completed = id;
      helpers.saveScore({ lessonId: id, lessonTitle: title, action: 'completed', profile });
    }
    if (!repCounted && isWeeklyRepComplete(progress, totalLength)) {
      repCounted = id;
      helpers.countWeeklyRep(id);
    }

    const step = Math.floor(percent / 10) * 10;
    const isNewStep = step > (writtenSteps.get(id) ?? 0);
    if (isNewStep) writtenSteps.set(id, step);
    if (!isFinished || finishReported) {
      if (isNewStep) await write(profile, state);
      return false;
    }

    finishReported = id;
    const finishedLessons = new Set([...(profile.finishedLessons ?? []), id]);
    const itemIds = collection?.itemIds ?? [];
    const finishedItems = itemIds.filter((itemId) => finishedLessons.has(itemId)).length;
    const stored = isStored(collection) ? collection : undefined;
    finishEvents({
      content,
      collection: stored,
      learningPath,
      progress,
      totalLength,
      finishedItems,
      wasLessonFinished: !!profile.finishedLessons?.includes(id),
      wasCollectionFinished: !!stored && !!profile.finishedCollections?.includes(stored.id),
    }).forEach(helpers.sendEvent);
    await write(profile, state, id, finishedItems === itemIds.length ? stored?.id : undefined);
    return true;
  }

  async function rest({ lessonId, position }: { lessonId: string; position: number }) {
    const held = objectRef.current[lessonId] as LessonPlaybackState | undefined;
    if (!owner || !held || !(position > 0)) return;
    const progress = Math.floor(position);
    if (storedPlaces.get(lessonId)?.includes(progress)) return;
    // `isFinished` stays as it is: the report that follows decides it.
    // A lesson that was left for another one stays behind that one in the list of those played last.
    const [newest] = listRef.current;
    const isNewest = newest.linkedContentId === lessonId;
    const updatedAtDate = isNewest ? clock.date() : new Date(newest.updatedAtDate.getTime() - 1);
    const state = { ...held, progress, updatedAtDate };
    commit(state);
    await write(owner, state);
  }

  const getById = (lessonId: string) => objectRef.current[lessonId] as LessonPlaybackState | undefined;

  return { store, objectRef, listRef, getById, setForProfile, initialize, update, rest };
}
