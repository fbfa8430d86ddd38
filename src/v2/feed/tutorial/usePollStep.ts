/*
 * Completes the poll step once a session in the feed has an answered poll, whether the answer was
 * just given or loaded.
 */
import { useEffect, useEffectEvent } from 'react';

import { lessonPolls } from '@/hooks/lessonPolls';
import { useStore } from '@/utils/createStore';
import type { FeedItem } from '@/v2/feed/types';
import { STEP } from './steps';
import type { OnboardTutorialState } from './useOnboardTutorial';

/** An answer given earlier, on any device, counts as soon as its card is here. */
export function usePollStep({ isReady, complete }: OnboardTutorialState, rows: readonly FeedItem[]) {
  const lessonIds = rows.flatMap((item) => (item.type === 'session' && item.card.realLesson?.id) || []);
  const hasAnswered = useStore(lessonPolls.store, (polls) =>
    lessonIds.some((id) => polls[id]?.answeredOptionIndex !== undefined),
  );
  const completePoll = useEffectEvent(() => complete(STEP.poll));
  // Without a profile complete does nothing, so an early answer waits for isReady. A step already
  // done is ignored there.
  useEffect(() => {
    if (hasAnswered && isReady) completePoll();
  }, [hasAnswered, isReady]);
}
