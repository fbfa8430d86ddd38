/*
 * Starts a lesson through the track player and, once that succeeded, reports it as a play event.
 * The caller gets the outcome either way and has to look at it for a failure.
 */
import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { playEvent } from './playEvent';

/** Starts lessons for the older players, and tells analytics. `more` is what it hears beside the lesson. */
export function useLessonStart() {
  const { currentProfile } = use(ProfileContext);
  const { start } = use(TrackPlayerContext);
  const { contentGroupIsInAnyLearningPath } = use(TabsDataContext);
  const { sendEvent } = use(AnalyticsContext);

  return async (lesson: Lesson, collection: ContentGroup, more?: Parameters<typeof playEvent>[1]) => {
    const outcome = await start(lesson, collection);
    if (outcome.started) {
      const inALearningPath = contentGroupIsInAnyLearningPath(collection);
      // Taken from the outcome of the start rather than read from the profile now, when playing
      // may already have changed it.
      const { saved } = outcome.started;
      // Not awaited, so the caller has its outcome without waiting for analytics.
      void sendEvent(
        playEvent({ lesson, collection, profile: currentProfile, saved, inALearningPath }, more),
      );
    }
    return outcome;
  };
}
