/*
 * Gives two ways to start a lesson: playLesson hands a known lesson to the caller's onPlaySession
 * with its title and pillar colour, and playById first fetches the lesson and then goes the same
 * way.
 */
import { use } from 'react';

import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { ShellContext, type PlaySessionByTitle } from '@/contexts/ShellContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useWhileHere } from '@/hooks/useWhileHere';
import { colorForPillarType } from '@/v2/theme/pillarColors';

/** Plays the lessons of a list. If the list knows only a lesson's id, the lesson is read first. */
export function usePlayLesson(onPlaySession: PlaySessionByTitle) {
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { say } = use(ShellContext);
  const whileHere = useWhileHere();

  const playLesson = (lesson: Lesson) =>
    onPlaySession(lesson.title, colorForPillarType(lesson.pillarType), lesson);

  function playById(lessonId?: string) {
    if (!lessonId) return;
    // The one id is asked for as a list of one, so the first item is taken; an empty list ends in
    // the message instead.
    void whileHere(getLessonsByIds([lessonId], fetchAndUpdateSignedUrls), ([lesson]) =>
      lesson ? playLesson(lesson) : say("Couldn't load this lesson. Please try again."),
    );
  }
  return { playLesson, playById };
}
