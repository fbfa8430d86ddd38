/*
 * Shows one text as a bubble that fades in and rises once, when it is mounted. It neither hides
 * itself nor times its stay: whoever renders it decides when it goes.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { NATIVE_DRIVER } from '@/device/animation';
import { FilledText } from '@/device/text/FilledText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useNavBarInset } from './useNavBarInset';

const ENTER_MS = 220;

/** A message as the redesigned interface shows it. */
export function ShellMessage({ text }: { text: string }) {
  const styles = useStyles();
  // Keeps the bubble above the system's navigation bar.
  const marginBottom = useNavBarInset();
  const { isTablet, sidebarWidth } = useV2Theme();
  // In the middle of what stands beside the sidebar.
  const marginLeft = isTablet ? sidebarWidth : 0;
  // Created once and kept between draws. A changed `text` therefore swaps the words without a
  // second entrance; only a new mount plays it again.
  const [entering] = useState(() => new Animated.Value(0));
  useEffect(
    () =>
      Animated.timing(entering, { toValue: 1, duration: ENTER_MS, useNativeDriver: NATIVE_DRIVER }).start(),
    [entering],
  );
  // The same value drives opacity and position: at 0.5 the bubble is half opaque and 4 below its
  // place.
  const rise = entering.interpolate({ inputRange: [0, 1], outputRange: [8, 0] });
  return (
    <Animated.View
      style={[
        styles.place,
        { marginBottom, marginLeft, opacity: entering, transform: [{ translateY: rise }] },
      ]}
    >
      <FilledText style={styles.bubble}>{text}</FilledText>
    </Animated.View>
  );
}

const useStyles = themed(({ palette }) => ({
  place: { width: '100%', maxWidth: 440, alignItems: 'center', paddingHorizontal: 20 },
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
