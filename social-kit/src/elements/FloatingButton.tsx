/*
 * Holds a round button over the lower right of a page, and fades and shrinks it when `isAway`
 * changes. The button stays mounted while it is away, so it is also disabled then and an unseen
 * button takes no press.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable } from 'react-native';

import { themed } from '../theme/themed';
import { PostIcon } from './icons';

type Props = {
  onPress?: () => void;
  isGlobalFeed?: boolean;
  /** The button gives way while the member scrolls on. */
  isAway?: boolean;
};

const MOVE_MS = 160;

/** Writes a post, from above the end of a page. */
export function FloatingButton({ onPress, isGlobalFeed = true, isAway = false }: Props) {
  const styles = useStyles();
  // Kept in state so that every render uses the same value. It starts at 1: a button that is away
  // from the beginning is first seen, then shrinks.
  const [presence] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const toValue = isAway ? 0 : 1;
    Animated.timing(presence, { toValue, duration: MOVE_MS, useNativeDriver: true }).start();
  }, [isAway, presence]);

  return (
    <Animated.View
      style={[
        styles.place,
        isGlobalFeed && styles.wide,
        { opacity: presence, transform: [{ scale: presence }] },
      ]}
    >
      <Pressable
        role="button"
        aria-label="New post"
        disabled={isAway}
        onPress={onPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <PostIcon color="#FFFFFF" />
      </Pressable>
    </Animated.View>
  );
}

/**
 * With `wide` the place spans the page, and `box-none` lets touches beside the button through to
 * what lies below.
 */
const useStyles = themed((colors) => ({
  place: { position: 'absolute', right: 10, bottom: 35, pointerEvents: 'box-none' },
  wide: { left: 0, alignItems: 'flex-end' },
  button: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 35,
    backgroundColor: colors.primary,
    boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.5)',
  },
  pressed: { opacity: 0.8 },
}));
