/*
 * Types the callbacks that the mentors screen gets from outside; a lesson is played by two ids,
 * while the lesson itself and its context are optional.
 */
import type { PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { OnToast } from '@/contexts/ShellContext';

export type PlayRealLesson = (
  contentGroupId: string,
  lessonId: string,
  lesson?: Lesson,
  context?: PlayContext,
) => void;

export type MentorsScreenProps = {
  onToast: OnToast;
  onPlayExpertVideo: (youtubeId: string) => void;
  onPlayRealLesson: PlayRealLesson;
  onPressAvatar: () => void;
  /** The player lies over the tab. */
  isCovered?: boolean;
};
