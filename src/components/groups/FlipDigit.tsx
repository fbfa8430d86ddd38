/*
 * Draws one character in a framed box with a line across it, and lets a new character grow and
 * brighten into place.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Keyframe } from 'react-native-reanimated';

import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';

/**
 * Plays when the Animated.View mounts. Its key is the digit, so a change from 4 to 3 mounts a new
 * view and animates, while a box whose digit stays the same keeps still.
 */
const turned = new Keyframe({
  0: { opacity: 0.7, transform: [{ scale: 0.7 }] },
  100: { opacity: 1, transform: [{ scale: 1 }] },
}).duration(250);

/** One box of the countdown. */
export const FlipDigit = ({ digit }: { digit: string }) => (
  <View style={styles.box}>
    <Animated.View key={digit} entering={turned}>
      <Text style={styles.digit}>{digit}</Text>
    </Animated.View>
    <View style={styles.fold} />
  </View>
);

/**
 * The borders leave 32 of the 34 inside, so the fold at 16 lies at the middle.
 */
const styles = StyleSheet.create({
  box: {
    width: 22,
    height: 34,
    marginHorizontal: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 3,
    borderColor: COLORS.black,
    backgroundColor: COLORS.greys.light,
  },
  digit: { fontFamily: APP_FONTS.bold, fontSize: 22, color: '#000000' },
  fold: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 16,
    height: 1,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
