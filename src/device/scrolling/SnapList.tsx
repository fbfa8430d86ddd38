import { useImperativeHandle, useRef, useState } from 'react';
import { FlatList, View, type LayoutRectangle } from 'react-native';

import { snap } from './snap';
import { centerSnapOffsets, nearestStop } from './snapOffsets';
import type { SnapListProps } from './types';
import { useMouseDrag } from './useMouseDrag';

/**
 * A row or a column of equal items that always comes to rest at one of them: rails, pages, carousels. Only the last
 * one may have a size of its own, such as a card that leads to more.
 */
export function SnapList<Item>({
  ref,
  data,
  keyOf,
  render,
  itemSize,
  lastItemSize = itemSize,
  gap = 0,
  inset = 0,
  isCentred = false,
  vertical = false,
  isHeavy = false,
  isWhole = false,
  initialIndex = 0,
  onIndexChange,
  style,
  label,
}: SnapListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const told = useRef(initialIndex);
  const [length, setLength] = useState(0);
  const step = itemSize + gap;
  // Until the list is laid out, its length is unknown and no item can be put in the middle.
  const stopsIn = (room: number) =>
    isCentred && room
      ? centerSnapOffsets(data.length, itemSize, gap, inset, room, lastItemSize)
      : data.map((_, index) => index * step);
  const stops = stopsIn(length);
  const snapping = snap.list({ step, stops: isCentred ? stops : undefined, inset, vertical });

  useMouseDrag(list, stops, !vertical);

  const scrollToIndex = (index: number, animated = true, room = length) =>
    list.current?.scrollToOffset({ offset: stopsIn(room)[index] ?? 0, animated });
  useImperativeHandle(ref, () => ({ scrollToIndex }));

  const lengthOf = ({ width, height }: Pick<LayoutRectangle, 'width' | 'height'>) =>
    vertical ? height : width;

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
      contentContainerStyle={vertical ? { paddingVertical: inset } : { paddingHorizontal: inset }}
      // These are the places where the list rests. An item itself begins later by `inset`, so that this space stays in
      // view.
      getItemLayout={(_, index) => ({ length: step, offset: index * step, index })}
      initialScrollIndex={initialIndex || undefined}
      // Only a few items are drawn at first. The others follow in small steps before anybody scrolls, and are kept: to
      // make one while the list moves would make it stutter.
      initialNumToRender={isWhole ? data.length : isHeavy ? 1 : 3}
      maxToRenderPerBatch={isHeavy ? 2 : 1}
      windowSize={isWhole ? 2 * data.length + 1 : isHeavy ? 3 : 21}
      onLayout={({ nativeEvent: { layout } }) => {
        const next = lengthOf(layout);
        // The list has no size while its tab is hidden.
        if (!next) return;
        setLength(next);
        if (length && next !== length) scrollToIndex(told.current, false, next);
      }}
      scrollEventThrottle={32}
      // Browsers don't report the end of a scroll movement, so the item in front is worked out while the list moves.
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // The list has just got another size, and its position changed with it. `onLayout` brings the item back.
        if (Math.abs(lengthOf(layoutMeasurement) - length) > 1) return;
        const index = nearestStop(stops, vertical ? contentOffset.y : contentOffset.x);
        if (index === told.current) return;
        told.current = index;
        onIndexChange?.(index);
      }}
      renderItem={({ item, index }) => {
        const isLast = index === data.length - 1;
        const size = isLast ? lastItemSize : itemSize;
        const space = isLast ? 0 : gap;
        return (
          <View
            style={[
              snap.item?.(isCentred),
              vertical ? { height: size, marginBottom: space } : { width: size, marginRight: space },
            ]}
          >
            {render(item, index)}
          </View>
        );
      }}
    />
  );
}
