import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import type { PlaybackFailureStage } from './playbackFailure';
import { playEvent } from './playEvent';
import { startLesson } from './startLesson';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

/** Starts lessons for the older players, and tells analytics. `more` is what it hears beside the lesson. */
export function useLessonStart() {
  const profile = use(ProfileContext);
  const player = use(TrackPlayerContext);
  const resolver = useLessonPlaybackResolver();
  const { contentGroupIsInAnyLearningPath } = use(TabsDataContext);
  const { sendEvent } = use(AnalyticsContext);

  return (
    lesson: Lesson,
    collection: ContentGroup,
    onFailed: (stage: PlaybackFailureStage) => void,
    more?: Parameters<typeof playEvent>[1],
  ) => {
    const start = startLesson(lesson, collection, { ...player, ...profile, ...resolver }, { onFailed });
    void start.started.then((opened) => {
      if (!opened) return;
      const { currentProfile } = profile;
      const inALearningPath = contentGroupIsInAnyLearningPath(collection);
      const { saved } = opened;
      void sendEvent(
        playEvent({ lesson, collection, profile: currentProfile, saved, inALearningPath }, more),
      );
    });
    return start;
  };
}
