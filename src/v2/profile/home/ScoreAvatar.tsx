/*
 * Draws a round avatar with two faces stacked in the same place, which a press turns about the
 * vertical axis. The shared value `turn` runs between 0 and 1 and drives the rotation of both
 * faces, while the state `isTurned` sets the spoken label and the direction of the next turn.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Gradient } from '@/device/gradient/Gradient';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

const AVATAR_SIZE = 72;
const FLIP_MS = 420;

/**
 * Without `overall` the back shows a dash and the label says that there is none yet. A score of 0
 * is shown as 0.
 */
type Props = { initials: string; overall?: number };

/** The member's initials; a press turns them over to the score of the diagnostic. */
export function ScoreAvatar({ initials, overall }: Props) {
  const [isTurned, setIsTurned] = useState(false);
  const turn = useSharedValue(0);
  // Goes from 0 to 180 degrees. Halfway, at 0.5, it stands edge-on at 90.
  const front = useAnimatedStyle(() => ({
    transform: [{ perspective: 600 }, { rotateY: `${turn.get() * 180}deg` }],
  }));
  // Runs half a turn behind the front, from -180 to 0 degrees, so its text reads the right way
  // round at the end. At 0.5 it stands at -90, edge-on like the front.
  const back = useAnimatedStyle(() => ({
    transform: [{ perspective: 600 }, { rotateY: `${turn.get() * 180 - 180}deg` }],
  }));

  function flip() {
    // The animation starts from the present value, so a press in the middle of a turn sends the
    // faces back from where they are.
    turn.set(withTiming(isTurned ? 0 : 1, { duration: FLIP_MS }));
    setIsTurned(!isTurned);
  }

  return (
    <Pressable
      role="button"
      aria-label={isTurned ? `Kelo score: ${overall ?? 'none yet'}` : 'Show my Kelo score'}
      onPress={flip}
      style={styles.place}
    >
      <Animated.View style={[styles.face, front]}>
        <Gradient colors={['#8FD2FA', '#4DB2F2']} style={StyleSheet.absoluteFill} />
        <Text aria-hidden style={styles.initials}>
          {initials}
        </Text>
      </Animated.View>
      <Animated.View style={[styles.face, back]}>
        <Gradient colors={['#1FA2F0', '#14608F']} style={StyleSheet.absoluteFill} />
        <Text style={styles.score}>{overall ?? '–'}</Text>
        <Text style={styles.label}>KELO</Text>
      </Animated.View>
    </Pressable>
  );
}

/**
 * The hidden backface is what lets only one of the stacked faces be seen at a time. Without it the
 * later one would cover the other, mirrored.
 */
const styles = StyleSheet.create({
  place: { width: AVATAR_SIZE, height: AVATAR_SIZE },
  face: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR_SIZE / 2,
    overflow: 'hidden',
    backfaceVisibility: 'hidden',
  },
  initials: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 25, color: '#0E2A40' },
  score: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 25, lineHeight: 28, color: '#FFFFFF' },
  label: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 9.5,
    letterSpacing: 1,
    color: 'rgba(255,255,255,0.85)',
  },
});
