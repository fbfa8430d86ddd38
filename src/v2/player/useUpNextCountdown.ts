/*
 * Keeps one countdown for the life of the component and feeds it from the playback store, together
 * with whether it may run. Watching the presence and reporting playback are separate effects, and
 * both end on unmount.
 */
import { useEffect, useState } from 'react';

import { useStable } from '@/hooks/useStable';
import type { Playback } from './playback';
import { createUpNextCountdown, type CountdownInput } from './upNextCountdown';

type Input = Pick<CountdownInput, 'enabled' | 'needsMember'> & {
  onElapsed: () => void;
  initialPaused: boolean;
};

/** The countdown of what plays. It reports to the rings that show it, not to the screen. */
export function useUpNextCountdown(playback: Playback, input: Input) {
  const { enabled, needsMember, onElapsed, initialPaused } = input;
  const elapsed = useStable(onElapsed);
  // Created once, so a later change of `initialPaused` has no effect.
  const [countdown] = useState(() => createUpNextCountdown(elapsed, initialPaused));
  useEffect(() => countdown.watch(), [countdown]);
  useEffect(() => {
    const report = () => {
      const { isEnded: ended, position, duration, lessonId } = playback.get();
      countdown.update({ enabled, needsMember, ended, position, duration, lessonId });
    };
    // Passes on a changed `enabled` or `needsMember` without waiting for playback to change.
    report();
    return playback.subscribe(report);
  }, [countdown, playback, enabled, needsMember]);
  return countdown;
}
