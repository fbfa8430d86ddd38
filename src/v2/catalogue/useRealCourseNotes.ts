/*
 * Reads the notes of the current profile through `useLoad` and hands on those with text, sorted by
 * their last edit. Notes that hold only blanks are dropped.
 */
import { use } from 'react';

import { getAllNotesForProfileIdAndCollection } from '@/api/notes';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';

/** The member's notes on the lessons of a course, latest edit first. */
export function useRealCourseNotes(lessonIds: readonly string[], enabled: boolean) {
  const profileId = use(ProfileContext).currentProfile?.id;
  // Without a profile or lessons there is no key, and `isLoading` stays false. Profile p1 with
  // lessons a and b gives "p1,a,b".
  const key = enabled && profileId && lessonIds.length ? [profileId, ...lessonIds].join(',') : undefined;
  const { state, data, retry } = useLoad(
    key,
    getAllNotesForProfileIdAndCollection,
    profileId ?? '',
    lessonIds,
  );
  return {
    notes: (data ?? [])
      .filter(({ text }) => text.trim())
      .sort((one, other) => other.updatedAtDate.getTime() - one.updatedAtDate.getTime()),
    isLoading: key !== undefined && state === 'loading',
    hasFailed: state === 'failed',
    retry,
  };
}
