import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { startAudio, type TellStart } from './startAudio';

type PressedStart = { lessonId: string; follow: (tell: TellStart) => () => void };

/** What a press has started, until the player that it opens is there to hear of it. */
let waiting: PressedStart | undefined;

/** Gives what abandons the start. */
export function startWithPress(
  lesson: Lesson,
  givenCollection: ContentGroup | undefined,
  helpers: Parameters<typeof startAudio>[2],
) {
  let news: Parameters<TellStart> | undefined;
  let tell: TellStart = (...latest) => {
    news = latest;
  };
  const close = startAudio(lesson, givenCollection, helpers, (...latest) => tell(...latest));
  const start: PressedStart = {
    lessonId: lesson.id,
    follow(listener) {
      tell = listener;
      if (news) listener(...news);
      return close;
    },
  };
  waiting = start;
  return () => {
    if (waiting === start) waiting = undefined;
    close();
  };
}

/** Follows the start of this lesson, if a press began it. It serves once: trying again starts anew. */
export function followPressedStart(lessonId: string, tell: TellStart) {
  const start = waiting;
  waiting = undefined;
  return start?.lessonId === lessonId ? start.follow(tell) : undefined;
}
