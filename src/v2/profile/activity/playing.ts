import type { Lesson } from '@/api/lessons/types';

/** The rows are kept by `memo`, so both functions must be the same at each drawing. */
export type Playing = {
  playLesson: (lesson: Lesson) => void;
  /** Notes know only the id of their lesson. */
  playById: (lessonId?: string) => void;
};

/** Of notes, by id, for their covers. */
export type NoteLessons = ReadonlyMap<string, Lesson>;
