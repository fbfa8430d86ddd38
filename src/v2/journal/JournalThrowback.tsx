/*
 * Shows an old entry as a card that starts folded and opens with a press on its head. The press
 * flips isOpen, which turns the arrow and moves the height, margin and opacity of the fold. The
 * height to open to isn't known beforehand: the body is mounted first, measured by onLayout, and
 * only then does the fold have a height to grow to. On closing, the body stays mounted until the
 * fold has shut.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { useLingering } from '@/hooks/useLingering';
import { lineIcon } from '@/theme/icons/Drawing';
import { ChevronDownIcon } from '@/theme/icons/ProfileIcons';
import type { ThrowbackEntry } from '@/v2/lib/throwback';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { EntryBlocks } from './EntryBlocks';

/**
 * Shared by the transition and by useLingering. If the body lingered for less time than the fold
 * takes, the text would vanish from a card that is still closing.
 */
const UNFOLD_MS = 340;

const RewindIcon = lineIcon('M4.5 5v5h5M4.8 9.8a8 8 0 1 1-.6 4.4', 16, 2);

/** What the member wrote on the same date one year before. */
export function JournalThrowback({ entry }: { entry: ThrowbackEntry }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const [isOpen, setOpen] = useState(false);
  // The measured height of the body. It is 0 on the first opening until onLayout reports, say,
  // 180, and the fold then grows to that. It is kept after closing, so the next opening starts at
  // once.
  const [height, setHeight] = useState(0);
  // The text of a folded card is removed, so that screen readers don't find it. While the card folds, it still shows.
  const isDrawn = useLingering(isOpen, UNFOLD_MS);
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        hitSlop={10}
        onPress={() => setOpen(!isOpen)}
        style={styles.head}
      >
        <RewindIcon color={palette.jrTbKicker} />
        <Text style={styles.kicker}>LAST YEAR TODAY</Text>
        <Text style={styles.date}>{entry.date}</Text>
        <Animated.View style={[turning, { transform: [{ rotate: isOpen ? '180deg' : '0deg' }] }]}>
          <ChevronDownIcon color={palette.jrTbChevron} />
        </Animated.View>
      </Pressable>
      <Animated.View
        style={[
          styles.fold,
          unfolding,
          isOpen ? { height, marginTop: 14, opacity: 1 } : { height: 0, marginTop: 0, opacity: 0 },
        ]}
      >
        {isDrawn && (
          <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.body}>
            <EntryBlocks entry={entry} isGold />
          </View>
        )}
      </Animated.View>
    </View>
  );
}

const turning = moving({ transitionProperty: 'transform', transitionDuration: 250 });
/**
 * Height, margin and opacity are named here and set in both states of the fold, so each has a
 * value to move from and to.
 */
const unfolding = moving<CSSTransitionProperties>({
  transitionProperty: ['height', 'marginTop', 'opacity'],
  transitionDuration: UNFOLD_MS,
  transitionTimingFunction: 'ease-in-out',
});

/**
 * The body is positioned absolutely, so that it takes its full height even inside a fold of height
 * 0; otherwise there would be nothing right to measure. Left and right at 0 hold it to the card's
 * width, so the text wraps as it will when open.
 */
const useStyles = themed(({ palette }) => ({
  card: {
    padding: 18,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.jrTbBorder,
    backgroundColor: palette.jrTbBg,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  kicker: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 11.5,
    letterSpacing: 1.1,
    color: palette.jrTbKicker,
  },
  date: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.jrTbDate },
  fold: { overflow: 'hidden' },
  body: { position: 'absolute', top: 0, left: 0, right: 0 },
}));
