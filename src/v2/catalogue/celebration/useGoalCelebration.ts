/*
 * Turns a changing `playKey` into the animated styles of a goal row. The effect resets five shared
 * values to 0 and starts them together, and each style below is computed from one of them. Star
 * and halo share a value, so they can't drift apart; the glow needs two, as its width and its
 * opacity keep different times.
 */
import { useEffect, useState } from 'react';
import {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

/**
 * Three lists read side by side: a quarter of the way in, the star is 1.5 times as large and
 * turned by -14 degrees. They must stay equally long, and they end as they begin, so the star
 * rests upright.
 */
const STAR_STOPS = [0, 0.25, 0.45, 0.65, 1];
const STAR_SCALES = [1, 1.5, 0.86, 1.18, 1];
const STAR_TURNS = [0, -14, 8, -4, 0];

const glowFade = { easing: Easing.inOut(Easing.quad) };
const textSlide = { duration: 700, easing: Easing.out(Easing.quad) };

function useTextStyle(progress: SharedValue<number>) {
  return useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 1], [0.25, 1]),
    transform: [{ translateX: interpolate(progress.get(), [0, 1], [-7, 0]) }],
  }));
}

/** The styles of a goal row that celebrates: it plays whenever `playKey` takes a new value while the row is there. */
export function useGoalCelebration(playKey: number) {
  // The key at mounting is remembered, and the effect does nothing for it. A row that appears with
  // an old key therefore stands at rest.
  const [firstKey] = useState(playKey);
  // These are the values at rest: star and texts at their end, the glow empty and invisible.
  const star = useSharedValue(1);
  const glowFill = useSharedValue(0);
  const glowOpacity = useSharedValue(0);
  const kicker = useSharedValue(1);
  const title = useSharedValue(1);

  useEffect(() => {
    if (playKey === firstKey) return;
    // Needed before the new run, as the values still stand at the end of the last one. The title
    // would otherwise show at full strength during its 50 ms of delay.
    for (const value of [star, glowFill, glowOpacity, kicker, title]) value.set(0);
    star.set(withTiming(1, { duration: 850, easing: Easing.linear }));
    glowFill.set(withTiming(1, { duration: 750, easing: Easing.bezier(0.25, 0.8, 0.3, 1) }));
    // Up in 190 ms, held for 610, gone after 250 more. The fading starts at 800 ms, just after the
    // fill has reached full width at 750.
    glowOpacity.set(
      withSequence(
        withTiming(1, { ...glowFade, duration: 190 }),
        withDelay(610, withTiming(0, { ...glowFade, duration: 250 })),
      ),
    );
    kicker.set(withTiming(1, textSlide));
    title.set(withDelay(50, withTiming(1, textSlide)));
  }, [playKey, firstKey, star, glowFill, glowOpacity, kicker, title]);

  const starStyle = useAnimatedStyle(() => ({
    transform: [
      { scale: interpolate(star.get(), STAR_STOPS, STAR_SCALES) },
      { rotate: `${interpolate(star.get(), STAR_STOPS, STAR_TURNS)}deg` },
    ],
  }));
  const haloStyle = useAnimatedStyle(() => ({
    opacity: interpolate(star.get(), [0, 1], [0.6, 0]),
    transform: [{ scale: interpolate(star.get(), [0, 1], [1, 2.4]) }],
  }));
  const glowWrapStyle = useAnimatedStyle(() => ({ opacity: glowOpacity.get() }));
  const glowFillStyle = useAnimatedStyle(() => ({ width: `${glowFill.get() * 100}%` }));

  return {
    starStyle,
    haloStyle,
    glowWrapStyle,
    glowFillStyle,
    kickerStyle: useTextStyle(kicker),
    titleStyle: useTextStyle(title),
  };
}
