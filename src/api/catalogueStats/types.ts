import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';

/** How much a set of lessons is used. What could not be read is absent. */
export type ContentGroupStats = { totalPlays?: number; memberCount?: number; joinedThisWeek?: number };

export type MentorBoardMember = {
  authorId: string;
  /** What this mentor brings to the board. */
  title: string;
  name: string;
  imageUrl?: string;
  courseContentGroupId: string;
  courseTitle: string;
  courseDescription: string;
  courseImageUrl?: string;
  courseItemCount: number;
  courseItemIds: string[];
  learnFromMentor?: string;
  coursePillarType?: string;
};

/** Mentors whose courses lead to one outcome together. */
export type MentorBoard = {
  id: string;
  title: string;
  subtitle: string;
  description: string;
  members: MentorBoardMember[];
};

/** A course that the member began; `progress` and `totalLength` in seconds, of the lesson to go on with. */
export type ContinueWatchingItem = {
  contentGroupId: string;
  lessonId: string;
  progress: number;
  totalLength: number;
  contentGroup: ContentGroup;
  kinds?: string[];
  completed?: boolean;
  lessonsLeft?: number;
  totalLessons?: number;
  lesson?: Lesson;
};

export type ContinueWatchingRequest = { kind?: string; limit?: number; includeCompleted?: boolean };
