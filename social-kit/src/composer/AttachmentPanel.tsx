/*
 * Frames its children as a rounded panel with a handle and slides it into place once, when it
 * mounts.
 */
import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, Easing, View } from 'react-native';

import { themed } from '../theme/themed';

const RISE_MS = 300;

type Props = PropsWithChildren<{ testID: string; height: number }>;

/** The ground of both attachment bars. Whichever appears slides in from below. */
export function AttachmentPanel({ testID, height, children }: Props) {
  const styles = useStyles();
  // The offset starts at the height given on mounting: a panel of 200 begins 200 below its place
  // and ends at 0. The initializer runs once, so a later height neither moves the panel nor starts
  // the slide again.
  const [drop] = useState(() => new Animated.Value(height));
  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    // The native driver can run this because only a transform moves; it doesn't support layout
    // properties such as height.
    Animated.timing(drop, { toValue: 0, duration: RISE_MS, easing, useNativeDriver: true }).start();
  }, [drop]);
  return (
    <Animated.View testID={testID} style={[styles.panel, { transform: [{ translateY: drop }] }]}>
      <View style={styles.handle} />
      {children}
    </Animated.View>
  );
}

const useStyles = themed((colors) => ({
  panel: {
    paddingTop: 10,
    paddingBottom: 8,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    borderTopWidth: 3,
    borderLeftWidth: 1,
    borderRightWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.background,
  },
  handle: {
    width: 36,
    height: 5,
    alignSelf: 'center',
    borderRadius: 3,
    backgroundColor: colors.baseShade3,
  },
}));
