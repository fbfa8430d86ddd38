/*
 * Opens the clip or lesson that a link's media id names, at most once while the component stays
 * mounted. An effect waits for an id and for isReady, then hands the id to an effect event, which
 * looks through the clips, this course's lessons and last the other courses. Only the last case
 * has to read anything first; an id found nowhere ends in a toast.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import type { BonusClip } from '@/api/homeFeed/types';
import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { useWhileHere } from '@/hooks/useWhileHere';
import { resolvePlayContext } from '@/playback/playContext';
import { isProjectError } from '@/utils/errors';

type Options = {
  /** Of a clip or a lesson that a link leads to. */
  mediaId?: string;
  isReady: boolean;
  hasFailed: boolean;
  clips: readonly BonusClip[];
  lessons: readonly Lesson[];
  /** All that the mentor published. */
  courses: readonly ContentGroup[];
  openClip: (position: number) => void;
  play: (lesson: Lesson) => void;
  playElsewhere: (lesson: Lesson, context: PlayContext) => void;
  onToast: (message: string) => void;
};

/** Opens what a link leads to, once, as soon as the course is there. */
export function useDeepOpen({ mediaId, isReady, ...found }: Options) {
  const isDone = useRef(false);
  const whileHere = useWhileHere();

  const open = useEffectEvent((id: string) => {
    const { clips, lessons, courses, onToast } = found;
    const clip = clips.findIndex((each) => each.id === id);
    if (clip >= 0) return found.openClip(clip);
    const lesson = lessons.find((each) => each.id === id);
    if (lesson) return found.play(lesson);

    const elsewhere = courses.find(({ itemIds }) => itemIds.includes(id));
    if (!elsewhere) {
      return onToast(
        found.hasFailed
          ? "Couldn't load that video. Please try again."
          : "That video isn't available anymore",
      );
    }
    // A failed read of the play context becomes undefined, so the lesson still plays, with the
    // course that lists it as its context. The lesson's own outcome comes as a value and is sorted
    // below into error, missing or found.
    const reads = Promise.all([
      getLessonById.orError(id),
      resolvePlayContext(elsewhere.id).catch(() => undefined),
    ]);
    return void whileHere(reads, ([answer, context]) => {
      if (isProjectError(answer)) onToast("Couldn't load that video. Please try again.");
      else if (!answer) onToast("That video isn't available anymore");
      else found.playElsewhere(answer, context ?? { contentGroup: elsewhere });
    });
  });

  // The effect event sees the newest lists and callbacks without being a dependency, so a changed
  // list doesn't run this again. The flag is set before opening, so a later id isn't opened even
  // if the first one led to a toast.
  useEffect(() => {
    if (!mediaId || !isReady || isDone.current) return;
    isDone.current = true;
    open(mediaId);
  }, [mediaId, isReady]);
}
