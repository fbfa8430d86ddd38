/*
 * Draws a lesson card at its depth in a stack and lets the front one be dragged sideways. The pan
 * writes straight to the `offset` and `opacity` that `useFlyOut` supplies. On release the card
 * springs back or leaves through `fly`, and a new `turn` from the owner of the stack puts both
 * values back to rest.
 */
import { useEffect, useEffectEvent } from 'react';
import { Dimensions, StyleSheet, Text, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { Lesson } from '@/api/lessons/types';
import { CustomImage } from '@/components/CustomImage';
import { PlayCircleIcon } from '@/components/icons';
import { RoundLessonButton } from '@/components/lessons/RoundLessonButton';
import { useFlyOut } from '@/device/animation/useFlyOut';
import { swallowClick } from '@/device/gestures/swallowClick';
import { BalancedText } from '@/device/text/BalancedText';
import { useClock } from '@/device/clock/useClock';
import { useStable } from '@/hooks/useStable';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { formatRelativeDate } from './missedSessions';

const { width: WIDTH } = Dimensions.get('window');
/**
 * On a window 400 wide a drag has to go past 100; exactly 100 still springs back.
 */
const SWIPE_THRESHOLD = WIDTH / 4;
/** From the front to the back, each a little darker. */
const GROUNDS = ['#1a252e', '#2e373e', '#23282c', '#1a1c1e', '#131516', '#101112'];

type Props = {
  lesson: Lesson;
  /** 0 is the front. */
  depth: number;
  /**
   * Sets the stacking order: of five cards the front one gets a z-index of 5 and the last one 1.
   */
  count: number;
  /** Grows with every card that was thrown off. */
  turn: number;
  onGone: () => void;
};

/** One lesson of the stack. At the front it can be thrown off to a side. */
export function StackCard({ lesson, depth, count, turn, onGone }: Props) {
  const { initializePlayer } = usePlayerNavigation();
  const { style, offset, opacity, fly } = useFlyOut(useStable(onGone));
  const throwOff = useStable(fly);

  // The card that was thrown off lies at the back by now, and can return to the middle unseen.
  const rest = useEffectEvent(() => {
    offset.set(0);
    opacity.set(1);
  });
  // Runs on mount and after each change of `turn`. Every card resets, not just the one thrown off;
  // for those already at rest it changes nothing.
  useEffect(() => rest(), [turn]);

  // Only the front card reacts. The pan starts after 12 points sideways and gives up if the finger
  // first moves 30 up or down, which leaves vertical scrolling to the screen around it.
  const pan = Gesture.Pan()
    .enabled(depth === 0)
    .activeOffsetX([-12, 12])
    .failOffsetY([-30, 30])
    .onUpdate(({ translationX }) => {
      offset.set(translationX);
      // Fades with the distance: on a width of 400, a drag of 100 leaves 0.75. The lower bound
      // keeps a drag beyond the full width from going negative.
      opacity.set(Math.max(0, 1 - Math.abs(translationX) / WIDTH));
    })
    .onEnd(({ translationX }, isComplete) => {
      // Gesture callbacks run on the UI thread, so plain JavaScript functions have to be scheduled
      // over. This one goes first and for either outcome, as a drag that springs back may end on
      // the play button too.
      scheduleOnRN(swallowClick);
      // A pan that was cancelled isn't complete and springs back, however far it had come.
      if (isComplete && Math.abs(translationX) > SWIPE_THRESHOLD) {
        scheduleOnRN(throwOff, translationX > 0 ? 'right' : 'left');
      } else {
        offset.set(withSpring(0));
        opacity.set(withSpring(1));
      }
    });

  const day = useClock(() => formatRelativeDate(lesson.publishedAtDate));
  return (
    <View
      style={[
        styles.place,
        { top: 8 * depth, zIndex: count - depth, transform: [{ scale: Math.max(0, 1 - 0.08 * depth) }] },
      ]}
    >
      <GestureDetector gesture={pan} touchAction="pan-y">
        <Animated.View
          style={[styles.card, { backgroundColor: GROUNDS[Math.min(depth, GROUNDS.length - 1)] }, style]}
        >
          <CustomImage url={lesson.thumbImageUrl} color={COLORS.black} style={styles.picture} />
          <View style={styles.texts}>
            <Text style={styles.date}>{day}</Text>
            <BalancedText numberOfLines={2} style={styles.title}>
              {lesson.title}
            </BalancedText>
          </View>
          <RoundLessonButton
            label={`Play ${lesson.title}`}
            onPress={() => void initializePlayer(lesson, 'home')}
            style={styles.play}
          >
            <PlayCircleIcon color={COLORS.white} />
          </RoundLessonButton>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16 },
  card: {
    height: 88,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 14,
  },
  picture: { width: 64, height: 64, borderRadius: RADIUS.regular },
  texts: { flex: 1, gap: 2 },
  date: { ...font.small, letterSpacing: 0.2, color: COLORS.greys.medium },
  title: { ...font.paragraphMedium, color: COLORS.white },
  play: { width: 40, height: 40 },
});
