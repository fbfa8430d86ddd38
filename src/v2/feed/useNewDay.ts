import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { FlatList } from 'react-native';

import { watchAppPresence } from '@/device/appState';
import { onReconnect } from '@/device/network/onReconnect';
import { AFTER_MIDNIGHT_MS } from '@/hooks/useOnNewDay';
import { hasTurnedCard } from '@/v2/feed/cards/turnedCards';
import type { FeedItem } from './types';

type Needs = {
  isOfToday: boolean;
  isActive: boolean;
  list: RefObject<FlatList<FeedItem> | null>;
  offset: RefObject<number>;
  refresh: () => Promise<void>;
};

/**
 * Reads the feed anew once its day is over. Whoever is in the middle of it goes on undisturbed, until they go to
 * another tab or come back to the application.
 */
export function useNewDay({ isOfToday, isActive, list, offset, refresh }: Needs) {
  const begin = useEffectEvent((isBack: boolean) => {
    if (isOfToday) return;
    if (!isBack && isActive && (offset.current > 0 || hasTurnedCard())) return;
    list.current?.scrollToOffset({ offset: 0, animated: false });
    void refresh();
  });

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const release = watchAppPresence((presence) => {
      clearTimeout(timer);
      // When the member comes back in the morning, this is called before `isOfToday` has changed. So it waits a moment.
      if (presence === 'active') timer = setTimeout(() => begin(true));
    });
    return () => {
      clearTimeout(timer);
      release();
    };
  }, []);
  useEffect(() => {
    if (isOfToday) return undefined;
    const timer = setTimeout(() => begin(false), AFTER_MIDNIGHT_MS);
    const release = onReconnect(() => begin(false));
    return () => {
      clearTimeout(timer);
      release();
    };
  }, [isOfToday]);
  useEffect(() => begin(false), [isActive]);
}
