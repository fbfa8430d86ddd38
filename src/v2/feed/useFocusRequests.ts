import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import type { FlatList } from 'react-native';

import { useStable } from '@/hooks/useStable';
import type { FeedItem, ForYouScreenProps } from './types';

const WAIT_MS = 150;
const FACE_MS = 2000;
const TRIES = 3;

type Needs = Pick<ForYouScreenProps, 'focusRequest' | 'onConsumeFocus' | 'isActive'> & {
  list: RefObject<FlatList<FeedItem> | null>;
  items: readonly FeedItem[];
  isShowingSkeleton: boolean;
};

/** Brings the card that somebody asked for into view, and turns it to the face that was named. */
export function useFocusRequests({
  focusRequest,
  onConsumeFocus,
  isActive,
  list,
  items,
  isShowingSkeleton,
}: Needs) {
  const tries = useRef(0);
  const [faceRequest, setFaceRequest] = useState<{ position: number; face: string }>();

  // The second session is the one that opens on its poll.
  const wanted = focusRequest?.target === 'poll' ? 1 : 0;
  const position = items.findIndex((item) => item.type === 'session' && item.index === wanted);
  const isWaiting = !!focusRequest && isActive && !isShowingSkeleton;

  const scrollTo = (index: number) =>
    list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: true });

  const answer = useEffectEvent(() => {
    const target = focusRequest?.target;
    onConsumeFocus();
    if (!target || position < 0) return;
    tries.current = 0;
    scrollTo(position);
    if (target !== 'today') setFaceRequest({ position, face: target });
  });
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => answer(), WAIT_MS);
    return () => clearTimeout(timer);
  }, [isWaiting, focusRequest?.n, position]);

  useEffect(() => {
    if (!faceRequest) return undefined;
    const timer = setTimeout(() => setFaceRequest(undefined), FACE_MS);
    return () => clearTimeout(timer);
  }, [faceRequest]);

  return {
    faceRequest,
    /**
     * The row was never drawn, so the list doesn't know its place: it goes to about there, and then scrolls to the row.
     */
    onScrollToIndexFailed: useStable((info: { index: number; averageItemLength: number }) => {
      if (tries.current >= TRIES) return;
      tries.current += 1;
      list.current?.scrollToOffset({ offset: info.averageItemLength * info.index, animated: false });
      setTimeout(() => scrollTo(info.index), WAIT_MS);
    }),
  };
}
