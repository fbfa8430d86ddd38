/*
 * Ties the store of read days to the screen: it loads the wanted days, draws again when the store
 * changes, and follows the journal record so that new writing shows up. The caller gets the wanted
 * days in the order asked for, and besides them all days held from any month.
 */
import { use, useEffect, useState } from 'react';

import { journalRecord } from '@/api/journal/journalRecord';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { useStore } from '@/utils/createStore';
import { toActivityDay } from './activityDay';
import { createActivityDays } from './createActivityDays';
import { dayKeyOf } from './days';

/** The content of some days of a month. What was read stays for as long as the screen is open. */
export function useRealActivityDays(year: number, month: number, days: readonly number[]) {
  const memberId = use(ProfileContext).currentProfile?.id;
  // Made in the initialiser, so one store, with its memory of what was read, lasts as long as the
  // component.
  const [held] = useState(() => createActivityDays(memberId));
  useEffect(() => journalRecord.store.subscribe(held.follow), [held]);
  const read = useStore(held.store, (state) => state);
  const loaded = Object.values(read)
    .flatMap((one) => one ?? [])
    .map(({ data, ...date }) => toActivityDay(date, data));
  // Days 9 and 3 of February 2028 give "2028-1/9,3", so another choice of days starts another
  // load. No days, no key.
  const key = days.length ? `${year}-${month}/${days.join()}` : undefined;
  const { state, retry } = useLoad(key, () => held.load(year, month, days));

  const found = days.flatMap(
    (day) => loaded.find((one) => one.day === day && one.month === month && one.year === year) ?? [],
  );
  // Days kept from last time count as found, so reading them anew shows neither loading nor an
  // error.
  const isLoading = found.length < days.length && state === 'loading';
  return {
    days: found,
    /** The first of the days that is still on its way. */
    awaited: isLoading ? days.find((day) => !(dayKeyOf(year, month, day) in read)) : undefined,
    allLoaded: loaded.sort(
      (one, other) => other.year - one.year || other.month - one.month || other.day - one.day,
    ),
    isLoading,
    hasError: found.length < days.length && state === 'failed',
    retry,
  };
}
