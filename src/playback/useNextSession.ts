/*
 * Works out the lessons on either side of the current one while rendering, and starts up to two
 * searches from effects: one for the course around the lesson, one for a session outside it. The
 * second search waits until the first is settled and the queue offers nothing further. Each answer
 * is stored with the id of the lesson it was made for, so an answer for an earlier lesson is
 * passed over at render and needs no reset. The result is put together anew on each render from
 * the input, the remembered courses and these two answers.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';

import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { isFinishedLesson } from './isFinishedLesson';
import { findCourse, findOtherSession, knownCourse, type OtherSession } from './nextSession';
import { buildPlayQueue } from './playContext';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

type Input = {
  /** The lesson now in the player. */
  realLesson?: Lesson;
  playContext?: PlayContext;
  /** If false, nothing is proposed. */
  canChangeLesson: boolean;
  /** Played since the shell opened: not proposed again. */
  playedLessonIds?: ReadonlySet<string>;
  /** The feed in its order, for a lesson that was opened there. */
  feedLessons?: readonly Lesson[];
  audioOnly?: boolean;
};

export type NextSession = {
  /** The course around the lesson; `queueIndex` is -1 when the lesson isn't in it. */
  queue: Lesson[];
  queueIndex: number;
  isPath: boolean;
  nextLesson?: Lesson;
  nextSource?: 'path' | 'feed' | 'daily';
  nextContentGroup?: ContentGroup;
  prevLesson?: Lesson;
  /** An answer is still on its way that may change the choice. */
  resolving: boolean;
  context?: PlayContext;
};

/** An answer counts only for the lesson that it was looked for. */
type Found<T> = { lessonId: string; value?: T };

/** Chooses what follows a lesson: its course, else the feed, else past daily sessions not heard yet. */
export function useNextSession(input: Input): NextSession {
  const { realLesson, playContext, canChangeLesson, playedLessonIds, feedLessons, audioOnly } = input;
  const { playbackStatesObjectRef, currentProfileRef } = use(ProfileContext);
  const { saveSignedUrls } = use(SignedUrlContext);
  const { resolveCollection } = useLessonPlaybackResolver();
  const [course, setCourse] = useState<Found<PlayContext>>();
  const [other, setOther] = useState<Found<OtherSession>>();

  const lessonId = realLesson?.id;
  // An index of 0 or more means that the given context already holds the lesson, so no course has
  // to be searched.
  const isInGivenQueue = buildPlayQueue(realLesson, playContext).index >= 0;
  // A daily lesson opened from a feed skips the course search, so that the feed can decide what
  // follows. An empty feed array counts as a feed here too, because only its presence is tested.
  const wantsCourse =
    !!realLesson && canChangeLesson && !isInGivenQueue && !(feedLessons && realLesson.isDailyLesson);
  const foundCourse = course?.lessonId === lessonId ? course : undefined;
  // This is read during render, so a course that is already known gives its queue at once, without
  // a pending phase.
  const remembered = wantsCourse ? knownCourse(realLesson.id) : undefined;
  const context = isInGivenQueue ? playContext : (remembered ?? foundCourse?.value ?? playContext);
  // A search that found no course still counts as settled: `foundCourse` is then set with an
  // undefined `value`, and `context` falls back to `playContext`.
  const isCoursePending = wantsCourse && !remembered && !foundCourse;

  const { queue, index } = buildPlayQueue(realLesson, context);
  // Without this check an index of -1 would make `queue[0]` the next lesson. For the last of three
  // lessons, index 2 reads `queue[3]`, which is undefined and lets the other search begin.
  const inPath = canChangeLesson && index >= 0;
  const pathNext = inPath ? queue[index + 1] : undefined;

  const wantsOther = !!realLesson && canChangeLesson && !pathNext && !isCoursePending;
  const foundOther = wantsOther && other?.lessonId === lessonId ? other : undefined;

  // As an effect event this reads the latest `playContext` and `resolveCollection`, though a new
  // identity of either does not restart the search.
  const searchCourse = useEffectEvent(async () => {
    if (!realLesson) return undefined;
    return { lessonId: realLesson.id, value: await findCourse(realLesson, playContext, resolveCollection) };
  });
  useEffect(() => {
    if (!wantsCourse) return undefined;
    // The cleanup sets this to false, so an answer that arrives after the lesson changed or the
    // component unmounted is dropped.
    let isWanted = true;
    void searchCourse().then((found) => isWanted && setCourse(found));
    return () => {
      isWanted = false;
    };
  }, [wantsCourse, lessonId, playContext?.contentGroup?.id]);

  // `isWanted` is handed over as a function because its answer can change while the search is
  // running.
  const searchOther = useEffectEvent(async (isWanted: () => boolean) => {
    if (!realLesson) return undefined;
    const value = await findOtherSession({
      lesson: realLesson,
      feedLessons,
      // Rules out the current lesson, those already played, videos when only audio is wanted, and
      // finished ones. The refs are read at the time of the check, so progress made during the
      // search counts.
      isCandidate: ({ id, mediaType }) =>
        id !== realLesson.id &&
        !playedLessonIds?.has(id) &&
        !(audioOnly && mediaType === 'video') &&
        !isFinishedLesson(id, playbackStatesObjectRef.current, currentProfileRef.current?.finishedLessons),
      resolveCollection,
      receiveUrls: saveSignedUrls,
      isWanted,
    });
    return { lessonId: realLesson.id, value };
  });
  // The ids are joined into text so that a new array with the same ids in the same order does not
  // restart the search. The set of played ids below is treated likewise.
  const feedIds = feedLessons?.map(({ id }) => id).join();
  const playedIds = playedLessonIds && [...playedLessonIds].join();
  useEffect(() => {
    if (!wantsOther) return undefined;
    let isWanted = true;
    void searchOther(() => isWanted).then((found) => isWanted && setOther(found));
    return () => {
      isWanted = false;
    };
  }, [wantsOther, lessonId, playedIds, feedIds, audioOnly]);

  // Lesson, source and group are each taken from the path when it has a next lesson, otherwise all
  // from the other search, so they belong together. At index 0 `queue[-1]` is undefined, hence
  // there is no previous lesson.
  return {
    queue,
    queueIndex: index,
    isPath: index >= 0,
    nextLesson: pathNext ?? foundOther?.value?.lesson,
    nextSource: pathNext ? 'path' : foundOther?.value?.source,
    nextContentGroup: pathNext ? context?.contentGroup : foundOther?.value?.contentGroup,
    prevLesson: inPath ? queue[index - 1] : undefined,
    resolving: isCoursePending || (wantsOther && !foundOther),
    context,
  };
}
