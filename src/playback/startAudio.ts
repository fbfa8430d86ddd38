import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { startLesson, type LessonStarter } from './startLesson';
import type { RealPlayback } from './types';

/** Hears how far a start has come, until it has settled or was abandoned. */
export type TellStart = (status: RealPlayback['status'], collection?: ContentGroup) => void;

/** Starts a lesson for a player that shows how far the start has come. Gives what abandons it. */
export function startAudio(
  lesson: Lesson,
  givenCollection: ContentGroup | undefined,
  helpers: LessonStarter,
  tell: TellStart,
) {
  const { started, close } = startLesson(lesson, givenCollection, helpers, {
    onCollection: (collection) => tell('resolving', collection),
    onFailed: () => tell('error'),
  });
  void started.then((opened) => opened && tell('playing', opened.contentGroup));
  return close;
}
