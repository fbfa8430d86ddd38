import type { Lesson } from '@/api/lessons/types';

/** For rows kept by `memo`: both keep their identity. */
export type Playing = {
  playLesson: (lesson: Lesson) => void;
  /** Notes know only the id of their lesson. */
  playById: (lessonId?: string) => void;
};

/** Of notes, by id, for their covers. */
export type NoteLessons = ReadonlyMap<string, Lesson>;
