import { useEffect, useRef, useState } from 'react';
import {
  useWindowDimensions,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type ScrollViewProps,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Lesson } from '@/api/lessons/types';
import { snapPages } from '@/device/scrolling/snapPages';
import { useIsKeyboardOpen } from '@/device/scrolling/useIsKeyboardOpen';
import { useStable } from '@/hooks/useStable';
import { useKeyboardReveal } from '@/v2/components/useKeyboardReveal';
import { offsetOf, snapOffsets, type PageLayout } from './pageOffsets';
import type { Playback } from './playback';

const PAGES = ['takeaways', 'poll', 'tail'] as const;
type Page = (typeof PAGES)[number];

/** So much of the next page can always be seen. */
export const PEEK = 88;
/** Lower than this the controls have no room. */
const MIN_PANEL = 380;
/** Of one line, below the system's bar. */
const HEADER_HEIGHT = 62;

/** From here on the video's header needs a ground of its own. */
const SCROLLED = 24;

/** Once a stop is no farther away than this, the column snaps again. */
const NEAR = 32;

/** Near its end a daily session leads to its poll. */
const POLL_AT = 0.95;

type Input = {
  playback: Playback;
  lesson?: Lesson;
  hasPoll: boolean;
  /** The member moves the seek bar. */
  isScrubbing: boolean;
};

/** The column below the player's header: its pages, where it rests, and what moves it. */
export function usePlayerPages({ playback, lesson, hasPoll, isScrubbing }: Input) {
  const { height: windowHeight } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const column = useRef<ScrollView>(null);
  const offset = useRef(0);
  const isDragging = useRef(false);
  const pollShownFor = useRef<string>(undefined);
  const [layouts, setLayouts] = useState<Partial<Record<Page, PageLayout>>>({});
  const [header, setHeader] = useState(top + HEADER_HEIGHT);
  const cover = lesson?.mediaType === 'video' ? header : 0;
  // Worked out at first, and when the window was turned, so that nothing jumps once it is measured.
  const expected = windowHeight - (cover ? 0 : header);
  const [measured, setMeasured] = useState({ viewport: expected, windowHeight });
  const viewport = measured.windowHeight === windowHeight ? measured.viewport : expected;
  const [content, setContent] = useState(0);
  const [isScrolled, setScrolled] = useState(false);
  // A field on one of the pages has the focus: the column may stop anywhere.
  const isWriting = useRef(false);
  // The column doesn't snap while the member writes, nor afterwards until it is at a stop again: a browser would pull
  // the page away under the next press.
  const [isFree, setFree] = useState(false);
  const isKeyboardOpen = useIsKeyboardOpen();

  const scrollTo = (y: number, animated = true) => column.current?.scrollTo({ y, animated });
  const { keyboardPad, revealInput } = useKeyboardReveal(scrollTo, offset);

  const pages = PAGES.filter((page) => page !== 'poll' || hasPoll).flatMap((page) => layouts[page] ?? []);
  const offsets = snapOffsets(pages, viewport, content, cover);
  const snapping = snapPages.column(offsets, offsets.length > 1 && !isFree, { cover });

  const lessonId = lesson?.id;
  // If the column is at its top already, `scrollTo` would only make the browser lay out the page once more.
  const goToTop = useStable(() => offset.current > 0 && scrollTo(0, false));
  useEffect(() => {
    goToTop();
    // In a browser a glide that was under way still moves the column after that, so it goes to the top once more.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(goToTop);
    });
    return () => cancelAnimationFrame(frame);
  }, [goToTop, lessonId]);

  const showPoll = useStable(() => {
    const { lessonId: playing, position, duration } = playback.get();
    const isDue = duration > 0 && position / duration >= POLL_AT && playing === lesson?.id;
    if (!lesson?.isDailyLesson || !isDue || !hasPoll || !layouts.poll?.height) return;
    if (pollShownFor.current === lesson.id || isScrubbing || isDragging.current || isKeyboardOpen) return;
    pollShownFor.current = lesson.id;
    const target = offsetOf(layouts.poll, viewport, content, cover);
    if (offset.current >= target - 1) return;
    // Set here, not with the first scroll event: the next lesson may begin before that, and must find that the column
    // has left its top.
    offset.current = target;
    scrollTo(target);
  });
  useEffect(() => playback.subscribe(showPoll), [playback, showPoll]);

  const stopDragging = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!nativeEvent.velocity?.y) isDragging.current = false;
  };
  return {
    isScrolled,
    /** The first page: what plays, with its controls. */
    panelHeight: Math.max(MIN_PANEL, viewport - PEEK - bottom),
    /** For the fields on the pages. */
    writing: {
      onRevealInput: revealInput,
      onFocusChange(isFocused: boolean) {
        isWriting.current = isFocused;
        if (isFocused || !snapPages.page) setFree(isFocused);
      },
    },
    /** For a header that floats over the column. */
    onHeaderLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeader(nativeEvent.layout.height),
    columnProps: {
      ...snapping,
      ref: column,
      keyboardShouldPersistTaps: 'handled',
      showsVerticalScrollIndicator: false,
      scrollEventThrottle: 16,
      contentContainerStyle: { paddingBottom: keyboardPad },
      onLayout({ nativeEvent }) {
        const { height } = nativeEvent.layout;
        if (height !== viewport) setMeasured({ viewport: height, windowHeight });
      },
      onContentSizeChange: (_, height) => setContent(height),
      onScroll: ({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
        if (isFree && !isWriting.current && offsets.some((stop) => Math.abs(stop - offset.current) < NEAR))
          setFree(false);
        setScrolled(offset.current > SCROLLED);
      },
      onScrollBeginDrag: () => {
        isDragging.current = true;
      },
      onScrollEndDrag: stopDragging,
      onMomentumScrollEnd: () => {
        isDragging.current = false;
      },
    } satisfies ScrollViewProps & { ref: typeof column },
    pageProps: (page: Page) => ({
      style: snapPages.page,
      onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
        setLayouts((before) => {
          const { top, height } = before[page] ?? {};
          if (top === layout.y && height === layout.height) return before;
          return { ...before, [page]: { top: layout.y, height: layout.height } };
        }),
    }),
  };
}

export type PlayerPages = ReturnType<typeof usePlayerPages>;
