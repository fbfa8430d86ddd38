import { useEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Inert } from '@/device/inert/Inert';
import { SCREEN_WIDTH } from '@/theme/layout';

/** After so long the next page has slid in. */
export const PAGED_MS = 600;

type Props<Item> = {
  items: readonly Item[];
  keyOf: (item: Item, index: number) => string;
  /** Which page is shown. Only this moves them. */
  index: number;
  render: (item: Item, index: number) => ReactNode;
};

/** Pages side by side, each as wide as their row. The shown one can be used; its neighbours are drawn already. */
export function PageRow<Item>({ items, keyOf, index, render }: Props<Item>) {
  const [width, setWidth] = useState(SCREEN_WIDTH);
  const row = useRef<ScrollView>(null);
  const shown = useRef<number>(undefined);
  useEffect(() => {
    const x = index * width;
    row.current?.scrollTo({ x, animated: shown.current !== undefined && shown.current !== index });
    shown.current = index;
    // A touch stops the sliding half way. This puts the page in its place then.
    const settling = setTimeout(() => row.current?.scrollTo({ x, animated: false }), PAGED_MS);
    return () => clearTimeout(settling);
  }, [index, width]);

  return (
    <ScrollView
      ref={row}
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      contentContainerStyle={styles.row}
    >
      {items.map((item, at) => (
        <Inert key={keyOf(item, at)} when={at !== index} style={{ width }}>
          {Math.abs(at - index) <= 1 && render(item, at)}
        </Inert>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ row: { height: '100%' } });
