import { useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { swallowClick } from '@/device/gestures/swallowClick';
import { useStable } from '@/hooks/useStable';
import { offering } from '@/utils/offering';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** Where an open row rests. */
const OPEN_X = -88;
const THRESHOLD = 44;
const GONE_X = -400;
const SETTLE = { duration: 250 };
/** Past either end the row follows the finger only by this part. */
const RESISTANCE = 0.3;

function resisted(x: number) {
  'worklet';
  if (x > 0) return x * RESISTANCE;
  return x < OPEN_X ? OPEN_X + (x - OPEN_X) * RESISTANCE : x;
}

type Props = {
  /** What is deleted, for screen readers. */
  name: string;
  /** Answers whether it is gone; what is still there slides back. */
  onDelete: () => Promise<boolean>;
  onPress?: () => void;
  /** Left out where a press opens nothing beneath. */
  isExpanded?: boolean;
  children: ReactNode;
  /** Stands under the pressable part of the row and moves with it. */
  below?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A row that is dragged to the left to bring out its "Delete". The keyboard reaches that as well. */
export function SwipeToDeleteRow({ name, onDelete, onPress, isExpanded, children, below, style }: Props) {
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  const translateX = useSharedValue(0);

  function settle(open: boolean) {
    setOpen(open);
    translateX.set(withTiming(open ? OPEN_X : 0, SETTLE));
  }

  const letGo = useStable((open: boolean) => {
    swallowClick();
    setOpen(open);
  });
  /** While the files are being deleted, another press is ignored: it would report a failure. */
  const isGoing = useRef(false);
  const remove = useStable(async () => {
    if (isGoing.current) return;
    isGoing.current = true;
    if (!(await onDelete())) settle(false);
    isGoing.current = false;
  });

  const slideOut = () =>
    translateX.set(
      withTiming(GONE_X, { duration: 200 }, (isFinished) => {
        if (isFinished) scheduleOnRN(remove);
      }),
    );

  const pan = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onChange(({ changeX }) => {
      translateX.set(resisted(translateX.get() + changeX));
    })
    .onEnd(() => {
      const open = translateX.get() < OPEN_X + THRESHOLD;
      translateX.set(withTiming(open ? OPEN_X : 0, SETTLE));
      scheduleOnRN(letGo, open);
    });
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  // Its red must not shine through at the corners of a closed row.
  const broughtOut = useAnimatedStyle(() => ({ opacity: translateX.get() < 0 ? 1 : 0 }));

  return (
    <View style={[styles.frame, style]}>
      <GestureDetector gesture={pan} touchAction="pan-y">
        <Animated.View style={[styles.content, moved]}>
          <Pressable
            role={onPress && 'button'}
            aria-expanded={isExpanded}
            disabled={!onPress}
            {...offering('Delete', slideOut)}
            onPress={onPress}
            style={({ pressed }) => pressed && styles.pressed}
          >
            {children}
          </Pressable>
          {below}
          {isOpen && (
            <Pressable
              aria-hidden
              tabIndex={-1}
              onPress={() => settle(false)}
              style={StyleSheet.absoluteFill}
            />
          )}
        </Animated.View>
      </GestureDetector>
      <Animated.View style={[styles.panel, broughtOut]}>
        <Pressable
          role="button"
          aria-label={`Delete ${name}`}
          onFocus={() => settle(true)}
          onBlur={() => settle(false)}
          onPress={slideOut}
          style={styles.button}
        >
          <Text style={styles.delete}>Delete</Text>
        </Pressable>
      </Animated.View>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  frame: { marginBottom: 12, borderRadius: 16, overflow: 'hidden' },
  content: {
    zIndex: 1,
    borderWidth: 1,
    borderRadius: 16,
    overflow: 'hidden',
    borderColor: palette.dlItemBorder,
    backgroundColor: palette.dlItemBg,
  },
  pressed: { opacity: 0.6 },
  panel: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', backgroundColor: '#D9534C' },
  button: {
    flex: 1,
    minWidth: -OPEN_X,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingRight: 26,
  },
  delete: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 14, color: '#FFFFFF' },
}));
