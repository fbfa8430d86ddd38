/*
 * Lets a card be dragged sideways and decides at the release: back into place, off to the left as
 * dismissed, or shrinking away to the right as saved. Three shared values carry the drag and the
 * animations on the UI thread, and `scheduleOnRN` brings the results back to React. The parent
 * hears of a dismissal or a save only after the animation has finished. The dismiss button and the
 * action in `DismissContext` take the same way out as a swipe to the left.
 */
import { useState, type PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { swallowClick } from '@/device/gestures/swallowClick';
import { useStable } from '@/hooks/useStable';
import { offering } from '@/utils/offering';
import { easeOut } from '@/v2/theme/motion';
import { DismissButton } from './DismissButton';
import { DismissContext } from './DismissContext';
import { SwipeTag } from './SwipeTag';

/** How far a card must be dragged before letting go decides something. */
export const SWIPE_COMMIT = 110;

const BACK = { duration: 260, easing: easeOut };
const LEAVE = { duration: 320, easing: easeOut };
const FLY = { duration: 500, easing: easeOut };

type Props = PropsWithChildren<{
  /** What the card is about, for screen readers. */
  label: string;
  /**
   * False switches off the gesture, the dismiss button, the tags and the offered action together.
   */
  enabled: boolean;
  /** A saved card springs back instead of leaving. */
  staysWhenSaved: boolean;
  onDismiss?: () => void;
  onSave?: () => void;
  /** At the moment of letting go, before the card has flown. */
  onFly?: () => void;
  style?: StyleProp<ViewStyle>;
}>;

/** A card that is dragged off to the left, or to the right to save it. Up and down belong to the list. */
export function SwipeAway({
  label,
  enabled,
  staysWhenSaved,
  onDismiss,
  onSave,
  onFly,
  style,
  children,
}: Props) {
  const [isGone, setGone] = useState(false);
  // Stays true after the first drag; until then a card is spared the two tags.
  const [wasDragged, setDragged] = useState(false);
  const offset = useSharedValue(0);
  const opacity = useSharedValue(1);
  const scale = useSharedValue(1);

  function springBack() {
    'worklet';
    offset.set(withTiming(0, BACK));
    scale.set(withTiming(1, BACK));
    opacity.set(withTiming(1, BACK));
  }

  const fly = useStable(() => onFly?.());
  // Runs after the slide. Set any earlier, `isGone` would remove the card in the middle of its
  // animation.
  const dismissed = useStable(() => {
    setGone(true);
    onDismiss?.();
  });
  const saved = useStable(() => {
    if (!staysWhenSaved) setGone(true);
    onSave?.();
  });

  // A worklet, since the gesture calls it on the UI thread. If something interrupts the slide,
  // `isFinished` is false and the card isn't dismissed.
  function leave() {
    'worklet';
    opacity.set(withTiming(0, LEAVE));
    offset.set(
      withTiming(-500, LEAVE, (isFinished) => {
        if (isFinished) scheduleOnRN(dismissed);
      }),
    );
  }
  const dismiss = useStable(leave);

  // A sideways move of more than 12 starts the drag. One that first goes more than 30 up or down
  // fails, which leaves it to the list.
  const pan = Gesture.Pan()
    .enabled(enabled)
    .activeOffsetX([-12, 12])
    .failOffsetY([-30, 30])
    .onStart(() => scheduleOnRN(setDragged, true))
    .onUpdate(({ translationX }) => {
      offset.set(translationX);
      // Fades with the distance: half at 160, and from 208 on it stays at 0.35.
      opacity.set(Math.max(0.35, 1 - Math.abs(translationX) / 320));
    })
    .onEnd(({ translationX }, isComplete) => {
      scheduleOnRN(swallowClick);
      // Exactly 110 still springs back, and so does a gesture that was broken off, however far it
      // went.
      if (!isComplete || Math.abs(translationX) <= SWIPE_COMMIT) {
        springBack();
      } else if (translationX < 0) {
        leave();
      } else {
        // `onFly` is told now, `onSave` half a second later from the callback of the scaling. A
        // card that stays then springs back from its shrunken state; any other is gone and needs
        // no reset.
        scheduleOnRN(fly);
        offset.set(withTiming(60, FLY));
        opacity.set(withTiming(0, FLY));
        scale.set(
          withTiming(0.06, FLY, (isFinished) => {
            if (!isFinished) return;
            scheduleOnRN(saved);
            if (staysWhenSaved) springBack();
          }),
        );
      }
    });

  // The tilt follows the offset: 90 to the right turns the card by 2 degrees.
  const dragged = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: offset.get() }, { rotate: `${offset.get() / 45}deg` }, { scale: scale.get() }],
  }));

  // Has to stay below the hooks, which must run in the same order at each drawing.
  if (isGone) return null;
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <Animated.View role="article" aria-label={label} style={[style, dragged]}>
        <DismissContext value={enabled ? offering('Not interested', dismiss) : undefined}>
          {children}
        </DismissContext>
        {enabled && <DismissButton onPress={dismiss} />}
        {enabled && wasDragged && (
          <>
            <SwipeTag label="Not interested" direction={-1} offset={offset} />
            <SwipeTag label="Saved" direction={1} offset={offset} />
          </>
        )}
      </Animated.View>
    </GestureDetector>
  );
}
