/*
 * Creates one playback state model for the life of the provider, subscribes the component to its
 * states and passes the model's functions on under the provider's names.
 */
import { use, useEffect, useState } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { useLessonScoring } from '@/hooks/useLessonScoring';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { createPlaybackStates, PLAYBACK_RESTED_EVENT } from './playbackStates';

/** The playback states inside the profile provider, which publishes them. `countWeeklyRep` is its own. */
export function useProviderPlaybackStates(countWeeklyRep: (lessonId: string) => void) {
  const { sendEvent } = use(AnalyticsContext);
  const { saveLessonActionScore } = useLessonScoring();
  // The model is created once and keeps the helpers of the first render, so these have to remain
  // valid when the functions behind them change.
  const helpers = {
    saveScore: useStable(saveLessonActionScore),
    sendEvent: useStable(sendEvent),
    countWeeklyRep: useStable(countWeeklyRep),
  };
  // The initializer runs on the first render only; calling it directly would build a new model,
  // with new states, on each render.
  const [model] = useState(() => createPlaybackStates(helpers));
  const playbackStates = useStore(model.store, ({ states }) => states);

  // `listen` returns the function that ends the subscription, and the effect hands it to React as
  // its cleanup.
  useEffect(() => PLAYBACK_RESTED_EVENT.listen(model.rest), [model]);

  return {
    playbackStates,
    playbackStatesRef: model.listRef,
    playbackStatesObjectRef: model.objectRef,
    getPlaybackStateByContentId: model.getById,
    /** To be called each time the provider sets its profile. */
    setPlaybackStatesForProfile: model.setForProfile,
    initializePlaybackStateWithProfile: model.initialize,
    updatePlaybackStateWithProfile: model.update,
  };
}
