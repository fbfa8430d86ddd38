/*
 * Covers a player with a card that tells what becomes of the next lesson: a countdown, a loading
 * sign or an error with a retry. All state and actions belong to the `playback` object; nothing is
 * kept here. The outer component decides whether there is anything to show, and the inner one
 * picks which of the three it is.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { LargeActivityIndicator } from '@/components/states/indicators';
import { BlurView } from '@/device/blur/BlurView';
import { BalancedText } from '@/device/text/BalancedText';
import { LiveText } from '@/device/text/LiveText';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import type { CollectionPlayback } from './useCollectionPlayback';

/**
 * The label is also what is read aloud, as the button has no other name.
 */
type ButtonProps = { label: string; color: string; onPress: () => void };

/**
 * The given colour comes after the shared style, and the pressed opacity after both.
 */
const Button = ({ label, color, onPress }: ButtonProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.button, { backgroundColor: color }, pressed && styles.pressed]}
  >
    <Text style={styles.buttonText}>{label}</Text>
  </Pressable>
);

/**
 * Relies on `UpNextOverlay` to render it only when one of the three states holds. Its last case
 * takes for granted that a countdown is running.
 */
function Content({ playback }: { playback: CollectionPlayback }) {
  const { isMoving, hasFailed, countdown, nextTitle, playNow, cancelCountdown, retry } = playback;
  // Checked first, so the loading sign wins over an error if both flags are set.
  if (isMoving) return <LargeActivityIndicator aria-label="Loading the lesson" />;
  // Checked before the countdown, so a failure hides any number that is left.
  if (hasFailed)
    return (
      <>
        <Text role="heading" aria-level={2} style={styles.heading}>
          Error
        </Text>
        <LiveText style={styles.line}>{"Couldn't load next lesson. Tap to retry."}</LiveText>
        <Button label="Retry" color={COLORS.blues.primary} onPress={retry} />
      </>
    );
  // The title is left out when there is none. `!!` turns an empty string into false, because React
  // Native doesn't accept bare text outside a text component.
  return (
    <>
      <Text role="heading" aria-level={2} style={styles.heading}>
        Up next
      </Text>
      {!!nextTitle && (
        <BalancedText numberOfLines={2} style={styles.title}>
          {nextTitle}
        </BalancedText>
      )}
      <Text style={styles.line}>Playing in</Text>
      <Text role="timer" style={styles.number}>
        {countdown}
      </Text>
      <Button label="Play now" color={COLORS.blues.primary} onPress={playNow} />
      <Button label="Cancel" color={COLORS.greys.veryDark} onPress={cancelCountdown} />
    </>
  );
}

/** Lies over a player while the next lesson is about to begin, is on its way, or could not be had. */
export function UpNextOverlay({ playback }: { playback: CollectionPlayback }) {
  const { countdown, isMoving, hasFailed } = playback;
  // Compares with undefined and not by truth, so that a countdown of 0 keeps the overlay on the
  // screen.
  if (countdown === undefined && !isMoving && !hasFailed) return null;
  // The fade runs when the overlay appears. A change from countdown to loading or error keeps the
  // same outer view, so only the card's content changes and nothing fades in again.
  return (
    <Animated.View entering={FadeIn.duration(275)} style={styles.overlay}>
      <BlurView tint="dark" intensity={30} style={StyleSheet.absoluteFill} />
      <View style={styles.card}>
        <Content playback={playback} />
      </View>
    </Animated.View>
  );
}

/**
 * The overlay fills its parent, and its `zIndex` puts it above siblings with a lower one. The card
 * takes 80% of the width but no more than 340: on a width of 400 it is 320 wide.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.utility.blackTransparentBackground,
  },
  card: {
    width: '80%',
    maxWidth: 340,
    alignItems: 'center',
    gap: 12,
    padding: 24,
    borderRadius: 20,
    backgroundColor: COLORS.utility.darkerTransparentBackground,
  },
  heading: { ...font.h3, textAlign: 'center', color: COLORS.white },
  title: { ...font.paragraphMedium, textAlign: 'center', color: COLORS.white },
  line: { ...font.paragraph, textAlign: 'center', color: COLORS.greys.medium },
  number: { ...font.h1, color: COLORS.white },
  button: {
    width: '100%',
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
  },
  buttonText: { ...font.paragraphMedium, color: COLORS.white },
  pressed: { opacity: 0.7 },
});
