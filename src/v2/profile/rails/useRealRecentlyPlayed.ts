import { use, useState } from 'react';

import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { createStore, useStore } from '@/utils/createStore';
import { isProjectError } from '@/utils/errors';
import { lessonEntry, playedLessons } from './lessonEntries';

/** Lessons don't change while the application runs: each is read once. */
const known = createStore<Readonly<Record<string, Lesson>>>({});

async function readLessons(ids: readonly string[]) {
  const lessons = await getLessonsByIds.orError(ids);
  if (isProjectError(lessons)) return lessons;
  known.set(Object.fromEntries(lessons.map((lesson) => [lesson.id, lesson])));
  return true;
}

/** What the member played last, a page at a time. */
export function useRealRecentlyPlayed(pageSize = 20) {
  const { playbackStates } = use(ProfileContext);
  const [count, setCount] = useState(pageSize);
  const lessons = useStore(known, (all) => all);
  const played = playedLessons(playbackStates);
  const shown = played.slice(0, count);
  const missing = shown.map(({ linkedContentId }) => linkedContentId).filter((id) => !lessons[id]);
  // The answer fills the store, and with that takes the key away.
  const { state, retry } = useLoad(missing.length ? missing.join(',') : undefined, () =>
    readLessons(missing),
  );

  return {
    entries: shown.flatMap((each) => {
      const lesson = lessons[each.linkedContentId];
      return lesson ? [lessonEntry(lesson, each)] : [];
    }),
    isLoading: missing.length > 0 && state === 'loading',
    hasFailed: missing.length > 0 && state === 'failed',
    retry,
    hasMore: played.length > count,
    loadMore: () => setCount((held) => held + pageSize),
  };
}
