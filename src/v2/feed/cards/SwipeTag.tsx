/*
 * Fades a label in over the middle of a card as it is dragged the label's way. It reads the offset
 * it shares with `SwipeAway` on the UI thread, so a drag needs no new drawing in React.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

type Props = {
  label: string;
  /** −1 belongs to the left, 1 to the right. */
  direction: -1 | 1;
  offset: SharedValue<number>;
};

/** Says over a dragged card what letting go would do. */
export function SwipeTag({ label, direction, offset }: Props) {
  const shown = useAnimatedStyle(() => {
    // At an offset of −45 the left tag has part 0.5 and scale 0.94, while the right one stays at
    // 0. A tag is full at 90, shortly before `SWIPE_COMMIT` is passed.
    const part = Math.min(1, Math.max(0, offset.get() * direction) / 90);
    return { opacity: part, transform: [{ scale: 0.88 + 0.12 * part }] };
  });
  return (
    <View aria-hidden style={place}>
      <Animated.Text style={[tagStyles.tag, direction < 0 ? tagStyles.dismissed : tagStyles.saved, shown]}>
        {label}
      </Animated.Text>
    </View>
  );
}

const place = {
  position: 'absolute',
  inset: 0,
  alignItems: 'center',
  justifyContent: 'center',
  pointerEvents: 'none',
} as const;

export const tagStyles = StyleSheet.create({
  tag: {
    width: 160,
    paddingVertical: 12,
    borderRadius: 16,
    overflow: 'hidden',
    textAlign: 'center',
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 16,
    color: '#FFFFFF',
  },
  dismissed: { backgroundColor: 'rgba(239,83,80,0.92)' },
  saved: { backgroundColor: 'rgba(46,166,240,0.92)' },
});
