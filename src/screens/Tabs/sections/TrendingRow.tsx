/*
 * Lays out items under a title in a horizontal list, or a spinner while the first ones load. Items
 * take precedence over `isLoading`, so a reload doesn't replace a filled row.
 */
import { useRef, type ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Section } from '@/components/sections/Section';
import { LargeActivityIndicator } from '@/components/states/indicators';
import { useMouseDrag } from '@/device/scrolling/useMouseDrag';

type Props<Item> = {
  title: string;
  items: readonly Item[] | undefined;
  isLoading: boolean;
  /**
   * Has to differ between the items of a row, since the list uses it as the React key.
   */
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
};

/** What moves the members' network. Without anything to show it takes no room. */
export function TrendingRow<Item>({ title, items = [], isLoading, keyOf, renderItem }: Props<Item>) {
  const row = useRef<FlatList<Item>>(null);
  const hasItems = items.length > 0;
  // Stands before the early return because hooks must run in the same order on each render.
  // `hasItems` tells it whether the list behind `row` is drawn at all.
  useMouseDrag(row, 1, hasItems);
  if (!hasItems && !isLoading) return null;
  return (
    <Section title={title}>
      {hasItems ? (
        <FlatList
          ref={row}
          horizontal
          data={items}
          keyExtractor={keyOf}
          renderItem={({ item }) => renderItem(item)}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        />
      ) : (
        <View style={styles.loading}>
          <LargeActivityIndicator />
        </View>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12, paddingHorizontal: 16 },
  loading: { height: 180, alignItems: 'center', justifyContent: 'center' },
});
