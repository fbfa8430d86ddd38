import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { useMouseDrag } from '@/device/scrolling/useMouseDrag';

/** Of the chip before the chosen one so much stays in sight: one sees that the row goes on. */
const BEFORE = 72;

/** Keeps the chosen chip of a row that scrolls in view. */
export function useChipRow<Key extends string>(inset: number, chosen?: Key) {
  const row = useRef<ScrollView>(null);
  const places = useRef(new Map<Key, number>());
  useMouseDrag(row, 1, true);
  const reveal = (key: Key, animated = true) =>
    row.current?.scrollTo({ x: Math.max(0, (places.current.get(key) ?? 0) - inset - BEFORE), animated });
  return {
    row,
    reveal,
    /** For the row's `onLayout`: a turned phone shows another part of it. */
    revealChosen: () => {
      if (chosen !== undefined) reveal(chosen, false);
    },
    /** For each chip's `onLayout`. */
    place: (key: Key) => (event: LayoutChangeEvent) => {
      places.current.set(key, event.nativeEvent.layout.x);
      if (key === chosen) reveal(key, false);
    },
  };
}
