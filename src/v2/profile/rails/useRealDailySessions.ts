/*
 * Takes the latest played lessons, loads their records and keeps the daily ones, up to `limit`.
 */
import { use } from 'react';

import { getOwnLessons } from '@/api/lessons/ownLessons';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useRecords } from '@/hooks/useRecords';
import { lessonEntry, playedLessons } from './lessonEntries';

/** How many of the latest lessons are searched for daily ones. */
const LOOKED_AT = 30;

/** The daily sessions that the member played last. */
export function useRealDailySessions(limit = 3) {
  const { playbackStates } = use(ProfileContext);
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  // The daily mark may stand only on the loaded record, so more are loaded than shown: 30 for a
  // limit of 3. Daily ones further back are not found.
  const played = playedLessons(playbackStates).slice(0, Math.max(limit, LOOKED_AT));
  const { records: lessons, ...load } = useRecords(
    getOwnLessons,
    played.map(({ linkedContentId }) => linkedContentId),
    fetchAndUpdateSignedUrls,
  );
  // Keeps the play order and skips lessons without a record.
  const sessions = played.flatMap((each) => {
    const lesson = lessons.get(each.linkedContentId);
    return lesson && (lesson.isDailyLesson || each.isDailyLesson) ? [lessonEntry(lesson, each)] : [];
  });
  return { ...load, sessions: sessions.slice(0, limit) };
}
