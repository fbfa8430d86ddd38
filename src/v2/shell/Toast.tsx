/*
 * Shows a message for a while and then asks its owner to take it away. The owner holds the
 * message: `onHide` has to clear it, or the bubble stays. A different text starts entrance and
 * time anew, but the same text passed again does not.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Text } from 'react-native';
import { NATIVE_DRIVER } from '@/device/animation';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/**
 * Counted from the start of the entrance: of these 2600, the first 220 go to fading in.
 */
const SHOWN_MS = 2600;
const ENTER_MS = 220;

type Props = { message?: string; onHide: () => void };

export function Toast({ message, onHide }: Props) {
  const styles = useStyles();
  const [entering] = useState(() => new Animated.Value(0));
  // Lets the timer call the newest `onHide`. As a dependency of the effect, a new callback on each
  // draw would restart the time.
  const hide = useEffectEvent(onHide);

  useEffect(() => {
    if (!message) return;
    // The value outlives a message, so it still stands at 1 from the one before.
    entering.setValue(0);
    Animated.timing(entering, { toValue: 1, duration: ENTER_MS, useNativeDriver: NATIVE_DRIVER }).start();
    const timer = setTimeout(hide, SHOWN_MS);
    // Without this the timer of a replaced message would hide its successor early.
    return () => clearTimeout(timer);
  }, [message, entering]);

  if (!message) return null;
  const rise = entering.interpolate({ inputRange: [0, 1], outputRange: [8, 0] });
  return (
    <Animated.View style={[styles.place, { opacity: entering, transform: [{ translateY: rise }] }]}>
      <Text role="status" aria-live="polite" style={styles.bubble}>
        {message}
      </Text>
    </Animated.View>
  );
}

const useStyles = themed(({ palette }) => ({
  place: {
    position: 'absolute',
    left: 20,
    right: 20,
    bottom: 110,
    zIndex: 60,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  bubble: {
    maxWidth: '80%',
    paddingVertical: 12,
    paddingHorizontal: 18,
    borderWidth: 1,
    borderRadius: 14,
    overflow: 'hidden',
    borderColor: palette.toastBorder,
    backgroundColor: palette.toastBg,
    color: palette.toastText,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 13.5,
    textAlign: 'center',
  },
}));
