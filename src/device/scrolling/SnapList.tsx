import { useImperativeHandle, useRef, type ComponentType } from 'react';
import { FlatList, View, type CellRendererProps } from 'react-native';

import { snap } from './snap';
import type { SnapListProps } from './types';
import { useMouseDrag } from './useMouseDrag';

/** A row or a column of equal items that always comes to rest at the start of one: rails, pages, carousels. */
export function SnapList<Item>({
  ref,
  data,
  keyOf,
  render,
  itemSize,
  gap = 0,
  inset = 0,
  vertical = false,
  initialIndex = 0,
  onIndexChange,
  style,
  label,
}: SnapListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const told = useRef(initialIndex);
  const step = itemSize + gap;
  const snapping = snap.list(step, inset, vertical);

  useMouseDrag(list, step, !vertical);

  useImperativeHandle(ref, () => ({
    scrollToIndex: (index, animated = true) =>
      list.current?.scrollToOffset({ offset: index * step, animated }),
  }));

  return (
    <FlatList<Item>
      {...snapping}
      ref={list}
      style={[snapping.style, style]}
      aria-label={label}
      horizontal={!vertical}
      data={data}
      keyExtractor={keyOf}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      CellRendererComponent={snap.Cell as ComponentType<CellRendererProps<Item>>}
      contentContainerStyle={vertical ? { paddingVertical: inset } : { paddingHorizontal: inset }}
      // Where the list rests for an item: the space before the first one stays in view.
      getItemLayout={(_, index) => ({ length: step, offset: index * step, index })}
      initialScrollIndex={initialIndex || undefined}
      scrollEventThrottle={32}
      // The browser tells of no end of a movement, so the item at the front is followed while it moves.
      onScroll={({ nativeEvent: { contentOffset } }) => {
        const offset = vertical ? contentOffset.y : contentOffset.x;
        const index = Math.min(Math.max(Math.round(offset / step), 0), data.length - 1);
        if (index === told.current) return;
        told.current = index;
        onIndexChange?.(index);
      }}
      renderItem={({ item, index }) => {
        const space = index < data.length - 1 ? gap : 0;
        return (
          <View
            style={
              vertical ? { height: itemSize, marginBottom: space } : { width: itemSize, marginRight: space }
            }
          >
            {render(item, index)}
          </View>
        );
      }}
    />
  );
}
