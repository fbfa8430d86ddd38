import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import {
  useWindowDimensions,
  type FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { snapPages } from '@/device/scrolling/snapPages';
import { useStable } from '@/hooks/useStable';
import { createStore } from '@/utils/createStore';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import {
  lastRowAbove,
  rowAt,
  rowGeometry,
  videosInView,
  type RowGeometry,
  type VideosInView,
} from './rowGeometry';
import type { FeedItem } from './types';
import type { ListSize } from './useScrollMilestones';

/** After a change of the page's width the same row is held at the top until the new heights are known. */
const ANCHOR_MS = 800;

const isSame = (one: readonly number[], other: readonly number[]) =>
  one.length === other.length && one.every((value, index) => value === other[index]);

type Needs = {
  list: RefObject<FlatList<FeedItem> | null>;
  items: readonly FeedItem[];
  keys: readonly string[];
  onScrolled: (y: number, size: ListSize, rows: RowGeometry['rows']) => void;
};

/** Where the feed's rows stand: for snapping, and for the one expert video that plays. */
export function useFeedScroll({ list, items, keys, onScrolled }: Needs) {
  const { height: windowHeight } = useWindowDimensions();
  const { contentWidth } = useV2Theme();
  const offset = useRef(0);
  const size = useRef<ListSize>({ content: 0, viewport: 0 });
  const heights = useRef(new Map<string, number>());
  const headerHeight = useRef(0);
  const geometry = useRef<RowGeometry>({ rows: [], offsets: [] });
  const frame = useRef<number>(undefined);
  const anchor = useRef<{ position: number; until: number }>(undefined);
  const [snapOffsets, setSnapOffsets] = useState<number[]>([]);
  const [videos, setVideos] = useState<VideosInView>({ preloaded: [] });
  const [reach] = useState(() => createStore({ row: 0, front: 0 }));

  const videoRows = items.flatMap(({ type }, position) => (type === 'expert' ? position : []));

  const followView = useStable(() => {
    const next = videosInView(videoRows, geometry.current.rows, offset.current, windowHeight);
    setVideos((held) =>
      held.focused === next.focused && isSame(held.preloaded, next.preloaded) ? held : next,
    );
    // One page ahead, so that what a row asks for is there when the row is.
    const row = lastRowAbove(geometry.current.rows, offset.current + 2 * windowHeight);
    const front = Math.max(0, rowAt(geometry.current.rows, offset.current + windowHeight / 3));
    reach.set((held) => ({ row: Math.max(held.row, row), front }));
  });

  const holdRow = () => {
    const { position, until } = anchor.current ?? { position: -1, until: 0 };
    if (Date.now() > until) anchor.current = undefined;
    const row = anchor.current && geometry.current.rows[position];
    if (row && Math.abs(row.y - offset.current) > 1)
      list.current?.scrollToOffset({ offset: row.y, animated: false });
  };

  const measure = useStable(() => {
    frame.current = undefined;
    geometry.current = rowGeometry(keys, heights.current, headerHeight.current);
    const { offsets } = geometry.current;
    // Browsers snap to the rows by the rows' own style. Only phones need the offsets.
    if (!snapPages.page) setSnapOffsets((held) => (isSame(held, offsets) ? held : offsets));
    holdRow();
    followView();
  });
  const measureSoon = useStable(() => {
    frame.current = frame.current ?? requestAnimationFrame(measure);
  });

  const order = keys.join(' ');
  useEffect(() => measureSoon(), [measureSoon, order]);
  useEffect(() => followView(), [followView, windowHeight]);
  useEffect(() => () => cancelAnimationFrame(frame.current ?? 0), []);

  const keepPlace = useEffectEvent(() => {
    const position = rowAt(geometry.current.rows, offset.current);
    anchor.current =
      offset.current > 0 && position >= 0 ? { position, until: Date.now() + ANCHOR_MS } : undefined;
  });
  useEffect(() => keepPlace(), [contentWidth]);

  return {
    offset,
    videos,
    /**
     * `row`: the furthest that was in view, or nearly. Those after it are drawn already, and ask for nothing yet.
     * `front`: the one that the member looks at.
     */
    reach,
    snapOffsets,
    measureRow: useStable((key: string, height: number) => {
      if (height <= 0 || heights.current.get(key) === height) return;
      heights.current.set(key, height);
      measureSoon();
    }),
    measureHeader: useStable((height: number) => {
      if (headerHeight.current === height) return;
      headerHeight.current = height;
      measureSoon();
    }),
    // The sizes are taken from these events. Each scroll event has them as well, but there a browser would measure the
    // whole list every time.
    onLayout: useStable(({ nativeEvent }: LayoutChangeEvent) => {
      size.current.viewport = nativeEvent.layout.height;
    }),
    onContentSizeChange: useStable((_: number, height: number) => {
      size.current.content = height;
    }),
    onScroll: useStable(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
      onScrolled(offset.current, size.current, geometry.current.rows);
      followView();
    }),
  };
}
