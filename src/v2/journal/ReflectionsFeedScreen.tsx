/*
 * Shows the reflections in a column that snaps from card to card. The list comes from
 * useReflectionList, is put in order with the chosen card first, and is drawn a few cards at a
 * time as the member scrolls. Card size, snap points and the height of each page all come from the
 * same height and GAP, so they must change together. While the list is empty, LoadState tells
 * whether it is loading, has failed or holds nothing.
 */
import { useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View, type NativeScrollEvent } from 'react-native';

import { snapPages } from '@/device/scrolling/snapPages';
import { LoadState } from '@/v2/components/LoadState';
import { PageFrame } from '@/v2/components/PageFrame';
import { ReflectionCard } from '@/v2/components/ReflectionCard';
import { useKeyboardReveal } from '@/v2/components/useKeyboardReveal';
import type { RealReflection } from '@/v2/lib/realReflection';
import { useRailCardSizeV2, useV2Theme } from '@/v2/theme/useV2Theme';
import type { ReflectionsFeedScreenProps } from './types';
import { useReflectionList } from './useReflectionList';

/**
 * Half of it lies above each card and half below.
 */
const GAP = 16;
/**
 * Cards drawn at the start; each time the end comes near, MORE are added.
 */
const AT_FIRST = 8;
const MORE = 4;
/** More cards come when less than this share of a screen is left. */
const NEAR_END = 0.6;

/**
 * Moves the chosen card to the front and leaves the rest in order: with b chosen, a, b, c becomes
 * b, a, c. If the key is missing or not in the list, the list comes back as it is.
 */
function leadFirst(items: readonly RealReflection[], leadKey?: string) {
  const lead = items.find(({ key }) => key === leadKey);
  return lead ? [lead, ...items.filter((item) => item !== lead)] : items;
}

/**
 * What is left below the screen, compared with a share of the screen's height. On a screen of 800
 * the limit is 480: with content of 3000, an offset of 1800 leaves 400 and is near the end, while
 * 1700 leaves 500 and is not.
 */
const isNearEnd = ({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) =>
  contentSize.height - contentOffset.y - layoutMeasurement.height < NEAR_END * layoutMeasurement.height;

/** Every reflection, one large card each. Answers go to the day that the journal showed. */
export default function ReflectionsFeedScreen({ leadKey, date, onBack }: ReflectionsFeedScreenProps) {
  const { pageMaxWidth, tokens } = useV2Theme();
  const { width } = useWindowDimensions();
  const { heightForWidth } = useRailCardSizeV2();
  const { reflections, isLoading, hasFailed, retry } = useReflectionList();
  // How many cards are drawn. It only grows: a card holds what is being typed into it, so none is removed.
  const [shown, setShown] = useState(AT_FIRST);
  const list = useRef<ScrollView>(null);
  const { keyboardPad, revealInput, onScroll } = useKeyboardReveal((y) =>
    list.current?.scrollTo({ y, animated: true }),
  );

  // The whole list. Only its first cards are drawn, but snap points are made for all of them.
  const ordered = leadFirst(reflections, leadKey);
  // Without a limit for the feed the whole window counts. With a window of 1000, a limit of 640
  // and a margin of 20, a card is 640 - 40 = 600 wide.
  const cardWidth = Math.min(width, pageMaxWidth('feed') ?? width) - 2 * tokens.cardMx;
  const height = heightForWidth(cardWidth);
  // Each page is one card and one GAP high, so cards of 500 start at 0, 516 and 1032. This holds
  // only because the list's top padding is set to 0 below. The second argument turns false while
  // the keyboard takes up room, when the list has to scroll to a field and not to a card.
  const snapping = snapPages.column(
    ordered.map((_, index) => index * (height + GAP)),
    !keyboardPad,
  );

  return (
    <PageFrame title="Reflections" barSide={16} onBack={onBack} kind="feed" end={30 + keyboardPad}>
      {(page) =>
        ordered.length ? (
          <ScrollView
            {...page}
            {...snapping}
            ref={list}
            style={[page.style, snapping.style]}
            contentContainerStyle={[page.contentContainerStyle, { paddingTop: 0 }]}
            scrollEventThrottle={100}
            onScroll={(event) => {
              // The keyboard hook needs the scroll position as well, and the list has room for one
              // handler only.
              onScroll(event);
              // Goes from 8 to 12 and so on until all are drawn. Several scroll events before the
              // next render all set the same number, so cards aren't added twice.
              if (shown < ordered.length && isNearEnd(event.nativeEvent)) setShown(shown + MORE);
            }}
          >
            {ordered.slice(0, shown).map((item) => (
              <View
                key={item.key}
                style={[
                  snapPages.page,
                  { height: height + GAP, paddingVertical: GAP / 2, marginHorizontal: tokens.cardMx },
                ]}
              >
                <ReflectionCard
                  real={item}
                  date={date}
                  width={cardWidth}
                  height={height}
                  onRevealInput={revealInput}
                />
              </View>
            ))}
          </ScrollView>
        ) : (
          <LoadState
            isLoading={isLoading}
            hasFailed={hasFailed}
            retry={retry}
            what="the reflections"
            emptyText="No reflections available yet."
          />
        )
      }
    </PageFrame>
  );
}
