import { use } from 'react';

import { getLessonsByIds } from '@/api/lessons';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useLoad } from '@/hooks/useLoad';
import { lessonEntry, playedLessons } from './lessonEntries';

/** How many of the latest lessons are searched for daily ones. */
const LOOKED_AT = 30;

/** The daily sessions that the member played last. */
export function useRealDailySessions(limit = 3) {
  const { playbackStates } = use(ProfileContext);
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const played = playedLessons(playbackStates).slice(0, Math.max(limit, LOOKED_AT));
  const ids = played.map(({ linkedContentId }) => linkedContentId);
  const {
    data = [],
    state,
    retry,
  } = useLoad(ids.join(',') || undefined, getLessonsByIds, ids, fetchAndUpdateSignedUrls);

  const lessons = new Map(data.map((lesson) => [lesson.id, lesson]));
  const sessions = played.flatMap((each) => {
    const lesson = lessons.get(each.linkedContentId);
    return lesson && (lesson.isDailyLesson || each.isDailyLesson) ? [lessonEntry(lesson, each)] : [];
  });
  return {
    sessions: sessions.slice(0, limit),
    isLoading: ids.length > 0 && state === 'loading',
    hasFailed: state === 'failed',
    retry,
  };
}
