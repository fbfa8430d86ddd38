import { useEffect, useEffectEvent, useState } from 'react';
import { getDailyPlayCount, getLocalDayKey, type DailyPlayCount } from '@/api/dailySessionPlays';
import { watchAppPresence } from '@/device/appState';
import { fastStore } from '@/device/storage';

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
    // It is read anew after the next start.
  }
}

/** How many members took part in a lesson: today, in the backend's words, or ever. */
export function useDailyPlayCount(lessonId?: string, scope: 'today' | 'allTime' = 'today') {
  const [day, setDay] = useState(() => getLocalDayKey());
  const [answer, setAnswer] = useState<{ key: string; record: DailyPlayCount }>();
  const keyOn = (date: string) => `${lessonId}_${scope}_${date}`;
  const key = keyOn(day);
  const held = lessonId ? readCached(key, day) : undefined;
  const record = answer?.key === key ? answer.record : held;

  async function refresh() {
    if (!lessonId) return;
    const today = getLocalDayKey();
    const next = await getDailyPlayCount(lessonId, scope);
    if (!next) return;
    writeCached(keyOn(today), today, next);
    setAnswer({ key: keyOn(today), record: next });
  }

  const ask = useEffectEvent(refresh);
  useEffect(() => {
    ask();
  }, [lessonId, scope]);
  useEffect(
    () =>
      watchAppPresence((presence) => {
        if (presence !== 'active') return;
        setDay(getLocalDayKey());
        ask();
      }),
    [],
  );

  return {
    label: record?.label || DEFAULT_LABEL,
    count: record?.count,
    shouldShowCount: record?.shouldShowCount === true,
    refresh,
  };
}
