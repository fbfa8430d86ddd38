/*
 * Picks the lessons out of the playback states and words their rows. Callers sort with
 * `playedLessons`, load the lessons by id, then pair each one with its state in `lessonEntry`.
 */
import type { PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import type { PlaybackStates } from '@/contexts/ProfileContext';
import { format, formatDateStringWithFormat } from '@/utils/dateFormat';
import { colorForPillarType, type PillarColor } from '@/v2/theme/pillarColors';

/** A lesson that was played, ready for a row. */
export type LessonEntry = { lesson: Lesson; color: PillarColor; meta: string; context?: PlayContext };

/**
 * A missing or invalid date counts as 0, which sorts it last and keeps NaN out of the comparison.
 */
const playedAt = ({ updatedAtDate }: LessonPlaybackState) => updatedAtDate?.getTime() || 0;

/** What was played last comes first. */
export const playedLessons = (states: PlaybackStates) =>
  Object.values(states)
    .filter(({ linkedContentId, linkedContentType }) => linkedContentId && linkedContentType === 'lesson')
    .sort((one, other) => playedAt(other) - playedAt(one));

export function lessonEntry(lesson: Lesson, state: LessonPlaybackState): LessonEntry {
  const minutes = Math.max(1, Math.round((lesson.totalLength || state.totalLength || 0) / 60));
  // An undated state passes 0 here, and the filter below drops an empty day, so no loose separator
  // is left.
  const day = formatDateStringWithFormat(playedAt(state), format.monthDay);
  return {
    lesson,
    color: colorForPillarType(lesson.pillarType),
    meta: [`${minutes} min`, day].filter(Boolean).join(' · '),
  };
}
