import { useEffect, useEffectEvent, type PropsWithChildren } from 'react';

import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { SOCIAL_LESSON_EVENT } from './socialPosts';

/**
 * Plays lessons that posts of the members' network announce, in the older interface. The redesigned one does so itself.
 */
export function SocialLessonPlayer({ children }: PropsWithChildren) {
  const { initializePlayer } = usePlayerNavigation();
  const play = useEffectEvent(initializePlayer);
  useEffect(() => SOCIAL_LESSON_EVENT.listen((lesson) => void play(lesson, 'social_post')), []);
  return children;
}
