import { useEffect, useState } from 'react';

import { clock } from '@/utils/clock';
import { useStore } from '@/utils/createStore';
import { fillAt, type UpNextCountdown } from './upNextCountdown';

const FRAME_MS = 50;

/** How far the countdown has come. Only the component that calls this is redrawn while it moves. */
export function useCountdownFill(countdown: UpNextCountdown) {
  const motion = useStore(countdown.store, (state) => state.motion);
  const [now, setNow] = useState(clock.now);
  useEffect(() => {
    if (motion.ms <= 0) return undefined;
    const timer = setInterval(() => {
      setNow(clock.now());
      if (clock.now() >= motion.startedAt + motion.ms) clearInterval(timer);
    }, FRAME_MS);
    return () => clearInterval(timer);
  }, [motion]);
  return fillAt(motion, now);
}
