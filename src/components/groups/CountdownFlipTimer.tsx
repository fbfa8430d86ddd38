/*
 * Shows the time left until a moment as flipping digits. State holds only the current time: each
 * render works out the days, hours and minutes from it, and each new time sets the timeout for the
 * next. When nothing is left, no further timeout is set.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LayoutAnimationConfig } from 'react-native-reanimated';

import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';
import { clock } from '@/utils/clock';
import { timeLeft, untilNextMinute } from './countdown';
import { FlipDigit } from './FlipDigit';

/**
 * 7 becomes 07, while 123 days keep their three digits.
 */
const pad = (value: number) => String(value).padStart(2, '0');

/** Days, hours and minutes until a moment. Once it has come, nothing. */
export function CountdownFlipTimer({ targetDate }: { targetDate: number }) {
  const [now, setNow] = useState(clock.now);
  const left = timeLeft(targetDate, now);
  const isRunning = !!left;
  // The boolean `isRunning` is a dependency in place of `left`, so the effect does not hang on the
  // identity of an object. The cleanup drops a pending timeout on unmount, so no state is set
  // afterwards.
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setTimeout(() => setNow(clock.now()), untilNextMinute(now));
    return () => clearTimeout(timer);
  }, [isRunning, now]);

  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!left) return null;
  // The outer view is one accessible element, so a screen reader gets the sentence and not single
  // digits. Digits are keyed by place, so a change reaches the same `FlipDigit` as a new value.
  const { days, hours, minutes } = left;
  return (
    <View
      accessible
      role="timer"
      aria-label={`Out in ${days} days, ${hours} hours and ${minutes} minutes`}
      style={styles.row}
    >
      {[days, hours, minutes].map((value, segment) => (
        <View key={segment} style={styles.row}>
          {segment > 0 && <Text style={styles.gap}>{segment === 2 ? ':' : ''}</Text>}
          <LayoutAnimationConfig skipEntering>
            {[...pad(value)].map((digit, place) => (
              <FlipDigit key={place} digit={digit} />
            ))}
          </LayoutAnimationConfig>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  gap: {
    width: 8,
    textAlign: 'center',
    fontFamily: APP_FONTS.bold,
    fontSize: 22,
    color: COLORS.greys.dark,
  },
});
