/*
 * Holds the shapes that the adapters hand to board, continue-watching and path cards.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { MentorCardModel } from '@/contexts/ShellContext';
import type { PillarColor } from '@/v2/theme/pillarColors';

export type BoardRosterEntry = {
  name: string;
  photo?: string;
  /** Initials, shown without a picture. */
  mono: string;
  /**
   * Absent when the course names no pillar; the lookup then takes its usual colour.
   */
  ring?: string;
  why?: string;
  learnFrom?: string;
  out: string;
  course: string;
  realAuthorId: string;
  courseContentGroupId: string;
  lessonCount: number;
  finishedCount: number;
  nextLessonId?: string;
};

export type BoardGroupModel = {
  id: string;
  title: string;
  sub: string;
  total: number;
  /**
   * Already formatted for display, and empty while the number of members is unknown.
   */
  opened: string;
  done: number;
  desc: string;
  goalT: string;
  goalD: string;
  roster: BoardRosterEntry[];
};

export type ContinueWatchingCardModel = {
  /**
   * -1 for a real course, whose mentor is in `realMentor` instead.
   */
  mentorIndex: number;
  pct: number;
  lessonsLeft: string;
  completed: boolean;
  realMentor: MentorCardModel;
  realContentGroupId: string;
  realLessonId: string;
  realLesson?: Lesson;
  /**
   * Counted from 1 in the collection's order.
   */
  realLessonNumber?: number;
};

export type PathCardModel = {
  name: string;
  color: PillarColor;
  goal?: string;
  done: number;
  learn: string[];
  lessons: string[];
  contentGroupId: string;
  realLessons: Lesson[];
  /**
   * In the order of the lessons, with 100 for each one that is done.
   */
  lessonProgressPct: number[];
  lessonDone: boolean[];
  memberCount?: number;
  joinedThisWeek?: number;
  realCollection: ContentGroup;
};
