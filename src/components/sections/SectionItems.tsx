import { useRef, type ReactElement } from 'react';
import { FlatList, View } from 'react-native';

import type { TabSection } from '@/api/appData/types';
import { getContentGroupStyle } from '@/components/groups/getContentGroupStyle';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import { useMouseDrag } from '@/device/scrolling/useMouseDrag';

type Props<Item> = {
  section: Pick<TabSection, 'style' | 'placeholderText'>;
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement | null;
};

const keyOf = (item: { id?: string }, index: number) => `${item.id ?? ''}-${index}`;

const Gap = () => <View style={{ width: 16, height: 16 }} />;

/** A section's items, laid out as its cell type asks, or what it says when there are none. */
export function SectionItems<Item extends { id?: string }>({ section, items, renderItem }: Props<Item>) {
  const row = useRef<FlatList<Item>>(null);
  const { list, addSeparator } = getContentGroupStyle(section.style);
  const hasItems = items.length > 0;
  useMouseDrag(row, 1, hasItems && !!list.horizontal);

  if (!hasItems) return <EmptyStateCell emptyStateItem={{ normalText: section.placeholderText }} />;
  return (
    <FlatList
      ref={row}
      // React Native's `FlatList` can't change its number of columns: another number needs a new list.
      key={list.numColumns}
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => renderItem(item, index)}
      ItemSeparatorComponent={addSeparator ? Gap : undefined}
      showsHorizontalScrollIndicator={false}
      {...list}
      // React Native draws a vertical list that lies in another vertical one as a plain view, which ignores
      // `contentContainerStyle`. So these styles go to the view itself.
      {...(!list.horizontal && { style: list.contentContainerStyle, contentContainerStyle: undefined })}
    />
  );
}
