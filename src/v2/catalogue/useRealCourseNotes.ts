import { use, useEffect, useEffectEvent } from 'react';

import { getAllNotesForProfileIdAndCollection } from '@/api/notes';
import { NOTES_SAVED_EVENT } from '@/api/notes/notesEvents';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError } from '@/utils/errors';

/** The member's notes on the lessons of a course, latest edit first. */
export function useRealCourseNotes(lessonIds: readonly string[], enabled: boolean) {
  const profileId = use(ProfileContext).currentProfile?.id;
  const key = enabled && profileId && lessonIds.length ? [profileId, ...lessonIds].join(',') : undefined;
  const { state, data, retry, refresh } = useLoad(key, async () => {
    const notes = await getAllNotesForProfileIdAndCollection.orError(profileId!, lessonIds);
    if (isProjectError(notes)) return notes;
    return notes
      .filter(({ text }) => text.trim())
      .sort((one, other) => other.updatedAtDate.getTime() - one.updatedAtDate.getTime());
  });

  const onSaved = useEffectEvent(refresh);
  useEffect(() => NOTES_SAVED_EVENT.listen(() => onSaved()), []);

  return {
    notes: data ?? [],
    isLoading: key !== undefined && state === 'loading',
    hasFailed: state === 'failed',
    retry,
  };
}
