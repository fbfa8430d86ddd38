import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { createStore } from '@/utils/createStore';

/** What the page in front keeps at the foot of the screen. Messages lie above it. */
export const foot = createStore({ height: 0 });

/** For a box at the foot of a page: `<View onLayout={useFoot()}>`. Messages then lie above it. */
export function useFoot() {
  const isFocused = useIsFocused();
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isFocused) return;
    foot.set({ height });
    return () => foot.set({ height: 0 });
  }, [isFocused, height]);
  return ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
}
