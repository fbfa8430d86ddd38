import { useEffect, useState } from 'react';

import { clock } from '@/utils/clock';
import { MINI_AUTOPLAY_MS, type PendingAutoplay } from './miniAutoplayStore';

const TICK_MS = 100;

/** Whole seconds left, never 0, and how much of the time has passed, from 0 to 1. */
export function useCountdownProgress(pending: PendingAutoplay | null) {
  const endsAt = pending?.endsAt;
  const [now, setNow] = useState(clock.now);
  useEffect(() => {
    if (!endsAt) return undefined;
    const timer = setInterval(() => setNow(clock.now()), TICK_MS);
    return () => clearInterval(timer);
  }, [endsAt]);

  if (!endsAt) return { seconds: MINI_AUTOPLAY_MS / 1000, fill: 0 };
  // Before the first tick `now` is still the time of the last countdown.
  const remaining = Math.min(MINI_AUTOPLAY_MS, Math.max(0, endsAt - now));
  return { seconds: Math.max(1, Math.ceil(remaining / 1000)), fill: 1 - remaining / MINI_AUTOPLAY_MS };
}
