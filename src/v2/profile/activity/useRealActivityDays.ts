import { use, useState } from 'react';

import { JournalingContext } from '@/contexts/JournalingContext';
import { useLoad } from '@/hooks/useLoad';
import { useStore } from '@/utils/createStore';
import { createActivityDays } from './createActivityDays';
import { dayKeyOf } from './days';

/** The content of some days of a month. What was read stays for as long as the screen is open. */
export function useRealActivityDays(year: number, month: number, days: readonly number[]) {
  const { revision } = use(JournalingContext);
  const [held] = useState(createActivityDays);
  const loaded = useStore(held.store, (state) => state);
  const key = days.length ? `${year}-${month}/${days.join()}/${revision}` : undefined;
  const { state, retry } = useLoad(key, () => held.load(year, month, days, revision));

  const found = days.flatMap((day) => loaded[dayKeyOf(year, month, day)] ?? []);
  const isComplete = found.length === days.length;
  return {
    days: found,
    allLoaded: Object.values(loaded).sort(
      (one, other) => other.year - one.year || other.month - one.month || other.day - one.day,
    ),
    isLoading: !isComplete && state === 'loading',
    hasError: !isComplete && state === 'failed',
    retry,
  };
}
