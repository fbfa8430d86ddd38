import type { LessonPlaybackState, ProfileOnboarding } from '@/api/profile/types';
import { isRecord } from '@/utils/validation';

/** What the list is filled up with. */
const USUAL_LESSONS = ['KeloLimitedLesson001', 'KeloLimitedLesson002', 'KeloLimitedLesson003'];
const USUAL_THRESHOLD = 70;

/** Three lessons: those that the member said yes to while they were new, then our own choice. */
export function selectedLessonIds(onboarding?: ProfileOnboarding | null) {
  const answers = onboarding?.['lesson-interest'];
  const wanted = (Array.isArray(answers) ? answers : []).flatMap((each) =>
    isRecord(each) && each.answer === 'yes' && typeof each.lessonId === 'string' ? [each.lessonId] : [],
  );
  return [...new Set([...wanted, ...USUAL_LESSONS])].slice(0, 3);
}

/** In percent, from a remote value. */
export const thresholdOf = (value: string) => parseInt(value, 10) || USUAL_THRESHOLD;

type Heard = Pick<LessonPlaybackState, 'progress' | 'totalLength'>;

/** Whether a lesson was heard far enough to leave the limited home. */
export const isHeard = ({ progress, totalLength }: Heard, percent = USUAL_THRESHOLD) =>
  !!totalLength && Math.round((progress / totalLength) * 100) >= percent;
