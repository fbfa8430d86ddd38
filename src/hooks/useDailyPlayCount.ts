import { useEffect, useEffectEvent } from 'react';

import { getDailyPlayCount, type DailyPlayCount } from '@/api/dailySessionPlays';
import { watchAppPresence } from '@/device/appState';
import { fastStore } from '@/device/storage';
import { getLocalDayKey } from '@/utils/dateFormat';
import { getProjectErrorForCode } from '@/utils/errors';
import { useLoad } from './useLoad';
import { useToday } from './useToday';

const DEFAULT_LABEL = 'Today’s conversation is open';

const memory = new Map<string, DailyPlayCount>();
let swept = '';

function openStore(day: string) {
  const store = fastStore('dailyPlayCount');
  // Counts of earlier days are never asked for again.
  if (swept !== day)
    store
      .keys()
      .filter((key) => !key.endsWith(day))
      .forEach(store.delete);
  swept = day;
  return store;
}

function readCached(key: string, day: string): DailyPlayCount | undefined {
  const held = memory.get(key);
  if (held) return held;
  try {
    const record = JSON.parse(openStore(day).getString(key) ?? 'null') ?? undefined;
    if (record) memory.set(key, record);
    return record;
  } catch {
    return undefined;
  }
}

function writeCached(key: string, day: string, record: DailyPlayCount) {
  memory.set(key, record);
  try {
    openStore(day).set(key, JSON.stringify(record));
  } catch {
    // Storage is full or blocked: the count is read again after the next start.
  }
}

/**
 * How many members took part in a lesson, today or ever, and the backend's text for it. Without `asks` it only gives
 * what was last known.
 */
export function useDailyPlayCount(lessonId?: string, scope: 'today' | 'allTime' = 'today', asks = true) {
  const day = getLocalDayKey(useToday());
  const key = lessonId && `${lessonId}_${scope}_${day}`;
  const { data, retry } = useLoad((asks && key) || undefined, async () => {
    const record = await getDailyPlayCount(lessonId, scope);
    if (record && key) writeCached(key, day, record);
    return record ?? getProjectErrorForCode('generic');
  });

  const lookAgain = useEffectEvent(retry);
  useEffect(() => watchAppPresence((presence) => void (presence === 'active' && lookAgain())), []);

  const record = data ?? (key ? readCached(key, day) : undefined);
  return {
    label: record?.label || DEFAULT_LABEL,
    count: record?.count,
    shouldShowCount: record?.shouldShowCount === true,
    refresh: retry,
  };
}
