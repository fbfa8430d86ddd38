import { useEffect, useState } from 'react';

import { useStable } from '@/hooks/useStable';
import type { Playback } from './playback';
import { createUpNextCountdown } from './upNextCountdown';

type Input = {
  /** There is a next lesson, and the member lets it start by itself. */
  enabled: boolean;
  onElapsed: () => void;
  initialPaused: boolean;
};

/** The countdown of what plays. It reports to the rings that show it, not to the screen. */
export function useUpNextCountdown(playback: Playback, { enabled, onElapsed, initialPaused }: Input) {
  const elapsed = useStable(onElapsed);
  const [countdown] = useState(() => createUpNextCountdown(elapsed, initialPaused));
  useEffect(() => countdown.watch(), [countdown]);
  useEffect(() => {
    const report = () => {
      const { isEnded: ended, position, duration, lessonId } = playback.get();
      countdown.update({ enabled, ended, position, duration, lessonId });
    };
    report();
    return playback.subscribe(report);
  }, [countdown, playback, enabled]);
  return countdown;
}
