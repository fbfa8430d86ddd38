import type { ComponentType, ReactElement, ReactNode, Ref, RefObject } from 'react';
import type { ScrollViewProps, StyleProp, View, ViewStyle } from 'react-native';

export type KeyboardScrollRef = { scrollToEnd: (options?: { animated?: boolean }) => void };

export type KeyboardScrollProps = Omit<ScrollViewProps, 'ref'> & {
  ref?: Ref<KeyboardScrollRef>;
  /** The space that stays between the field and the keyboard. */
  bottomOffset?: number;
};

/** A scroll area that keeps the field being edited above the keyboard. */
export type KeyboardScrollComponent = ComponentType<KeyboardScrollProps>;

export type Refreshing = { refreshing: boolean; onRefresh: () => void; color?: string };

/** For a list's `refreshControl`; nothing where lists can't be pulled. */
export type PullToRefresh = (refreshing: Refreshing) => ReactElement | undefined;

/** Stands in a screen's header where lists can't be pulled, and draws nothing elsewhere. */
export type RefreshButtonComponent = ComponentType<Refreshing & { style?: StyleProp<ViewStyle> }>;

export type SnapRef = { scrollToIndex: (index: number, animated?: boolean) => void };

export type SnapListProps<Item> = {
  ref?: Ref<SnapRef>;
  data: readonly Item[];
  keyOf: (item: Item) => string;
  render: (item: Item, index: number) => ReactNode;
  /** The width of an item, or its height in a vertical list. */
  itemSize: number;
  /** For a last item of another size. */
  lastItemSize?: number;
  gap?: number;
  /** The space before the first item and after the last one. */
  inset?: number;
  /** Items rest in the middle of the list instead of at its start; the outer ones at its ends. */
  isCentred?: boolean;
  vertical?: boolean;
  /** Whole screens with videos: only the item at the front and its neighbours exist. */
  isHeavy?: boolean;
  /** Few items, in which one writes: each exists from the start, and none is taken away. */
  isWhole?: boolean;
  initialIndex?: number;
  /** The item at the front, told while the list moves. */
  onIndexChange?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  label?: string;
};

/**
 * For bars that lie over a page. Where the window is too low for both, the bars are hidden while the member scrolls
 * down. They come back when the member scrolls up or reaches them with the keyboard.
 */
export type UseGivesWay = (bars: RefObject<View | null>) => boolean;
