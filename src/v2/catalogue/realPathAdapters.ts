/*
 * Maps a path and its progress onto the model of a path card.
 */
import type { UserPathWithProgress } from './paths';
import type { PathCardModel } from './types';

/**
 * `learn` falls back from the bullet points to the description as a single entry, then to an empty
 * list. `lessons`, `realLessons`, `lessonDone` and `lessonProgressPct` share one index per lesson.
 */
export const realPathToMock = (path: UserPathWithProgress): PathCardModel => ({
  name: path.name,
  color: path.color,
  goal: path.goal,
  done: path.done,
  learn: path.bulletPoints.length ? path.bulletPoints : path.description ? [path.description] : [],
  lessons: path.lessons.map(({ title }) => title),
  contentGroupId: path.contentGroupId,
  realLessons: path.lessons,
  lessonProgressPct: path.lessonProgressPct,
  lessonDone: path.lessonDone,
  memberCount: path.memberCount,
  joinedThisWeek: path.joinedThisWeek,
  realCollection: path.collection,
});
