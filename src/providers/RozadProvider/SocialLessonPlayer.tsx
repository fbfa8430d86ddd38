import { useEffect, useEffectEvent, type PropsWithChildren } from 'react';

import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { SOCIAL_LESSON_EVENT } from './socialPosts';

/** Plays what posts of the members' network announce, where the redesigned shell isn't there to do it. */
export function SocialLessonPlayer({ children }: PropsWithChildren) {
  const { initializePlayer } = usePlayerNavigation();
  const play = useEffectEvent(initializePlayer);
  useEffect(() => SOCIAL_LESSON_EVENT.listen((lesson) => void play(lesson, 'social_post')), []);
  return children;
}
