/*
 * Shows a line of text beside a green dot, in a box that fades in over 250 ms when it mounts; a
 * new text in a mounted badge doesn't repeat the fade.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { LiveText } from '@/device/text/LiveText';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

/** How many others went the way that is chosen. */
export const SocialProofBadge = ({ text }: { text: string }) => (
  <Animated.View entering={FadeIn.duration(250)} style={styles.box}>
    <View style={styles.dot} />
    <LiveText style={styles.text}>{text}</LiveText>
  </Animated.View>
);

/**
 * The text takes the width left beside the dot, so a long one wraps within the box.
 */
const styles = StyleSheet.create({
  box: {
    marginTop: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: RADIUS.regular,
    backgroundColor: COLORS.blueGrey4,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLORS.green.primary },
  text: { ...font.paragraphMediumAlternative, flex: 1, color: COLORS.white },
});
