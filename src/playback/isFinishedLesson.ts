import type { PlaybackStates } from '@/contexts/ProfileContext';

const HEARD_SHARE = 0.95;

/** Whether the member has heard a lesson. Stricter than what counts as finished for the backend. */
export function isFinishedLesson(
  lessonId: string,
  playbackStates: PlaybackStates,
  finishedLessons?: readonly string[] | null,
) {
  if (finishedLessons?.includes(lessonId)) return true;
  const state = playbackStates[lessonId];
  if (!state) return false;
  return state.isFinished || (state.totalLength !== 0 && state.progress >= state.totalLength * HEARD_SHARE);
}
