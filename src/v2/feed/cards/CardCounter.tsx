import { useEffect, type PropsWithChildren } from 'react';
import { Pressable, Text } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { fmtK } from '@/v2/lib/fmtK';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { easeOut } from '@/v2/theme/motion';
import { themed } from '@/v2/theme/themed';

type Props = PropsWithChildren<{
  label: string;
  count: number;
  /** The counter beats once for each. */
  closings: number;
  onPress: () => void;
}>;

/** A figure under the card that opens what it counts. */
export function CardCounter({ label, count, closings, onPress, children }: Props) {
  const styles = useStyles();
  const scale = useSharedValue(1);

  useEffect(() => {
    if (closings === 0) return;
    scale.set(
      withSequence(
        withTiming(1.08, { duration: 160, easing: easeOut }),
        withTiming(1, { duration: 240, easing: easeOut }),
      ),
    );
  }, [scale, closings]);

  const beating = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Pressable role="button" aria-label={label} hitSlop={12} onPress={onPress}>
      <Animated.View style={[styles.counter, beating]}>
        {children}
        <Text style={styles.count}>{fmtK(count)}</Text>
      </Animated.View>
    </Pressable>
  );
}

const useStyles = themed(({ palette }) => ({
  counter: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  count: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14.5, color: palette.cardStat },
}));
