import { useEffect, useEffectEvent, useState } from 'react';

import { clock } from '@/utils/clock';
import { useToday } from './useToday';

/** Clocks differ by seconds: a device that asks at midnight sharp may still be given the old day. */
export const AFTER_MIDNIGHT_MS = 15_000;

/** Reads anew what belongs to a day, soon after the next one has begun on an open page. */
export function useOnNewDay(refresh: () => void) {
  const today = useToday();
  const [openedOn] = useState(today);
  const run = useEffectEvent(refresh);
  useEffect(() => {
    if (today === openedOn) return undefined;
    const timer = setTimeout(() => run(), Math.max(0, today + AFTER_MIDNIGHT_MS - clock.now()));
    return () => clearTimeout(timer);
  }, [today, openedOn]);
}
