/*
 * Describes what a course detail screen is given: the mentor, an optional linked medium, and
 * callbacks. MentorCourse adds the author's id.
 */
import type { PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { MentorCardModel, OnToast } from '@/contexts/ShellContext';

export type CourseDetailScreenProps = {
  mentor: MentorCardModel;
  initialMediaId?: string;
  onBack: () => void;
  onToast: OnToast;
  onPlayLesson: () => void;
  onPlayRealLesson: (lesson: Lesson, context?: PlayContext) => void;
};
