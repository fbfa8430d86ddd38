import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { startWithPress } from './pressedStart';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

/**
 * Plays a lesson before its player is drawn, which then takes the start over. What is loaded already goes on, or begins
 * anew when it was heard to its end. Gives what abandons a start.
 */
export function useAudioStart() {
  const player = use(TrackPlayerContext);
  const profile = use(ProfileContext);
  const resolver = useLessonPlaybackResolver();
  return (lesson: Lesson, collection?: ContentGroup) => {
    const { currentlyPlaying: loaded } = player;
    if (loaded?.lesson.id === lesson.id)
      return void player.changeCurrentTrackAndPlay(loaded, profile.getPlaybackStateByContentId(lesson.id));
    // The view that plays a video asks for its address.
    if (lesson.mediaType === 'video') return void resolver.prefetchSignedUrl(lesson);
    return startWithPress(lesson, collection, { ...player, ...profile, ...resolver });
  };
}
