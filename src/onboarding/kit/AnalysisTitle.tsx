/*
 * Fades the title lines in one by one, with a tick behind those that aren't a goal. A goal line
 * instead takes the height left in the block and measures it to decide how many lines of its text
 * to show.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import type { TitleLine } from './analysisProgress';
import { IS_SHORT_SCREEN } from './OnboardingKit';

/**
 * With a fade of 400 ms, a line is complete 200 ms before the next begins: the third starts at
 * 1200 and is done at 1600.
 */
const APART_MS = 600;
/**
 * Serves as the goal's line height and as the divisor for its line count, so the two can't drift
 * apart.
 */
const GOAL_LINE = IS_SHORT_SCREEN ? 29 : 34;

/** A long goal is cut to as many lines as there is room for. */
function Goal({ text }: { text: string }) {
  // Is 0 until the first layout, when the minimum of 1 applies; React Native takes 0 lines as no
  // limit. A room of 150 gives 150 / 34 = 4.4, so 4 lines.
  const [room, setRoom] = useState(0);
  return (
    <View style={styles.rest} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
      <BalancedText numberOfLines={Math.max(1, Math.floor(room / GOAL_LINE))} style={styles.goal}>
        {text}
      </BalancedText>
    </View>
  );
}

/** The lines come one after another. */
export const AnalysisTitle = ({ lines }: { lines: readonly TitleLine[] }) => (
  <View style={styles.block}>
    {lines.map((line, index) => (
      <Animated.View
        key={index}
        entering={FadeIn.delay(index * APART_MS).duration(400)}
        style={line.kind === 'goal' && styles.rest}
      >
        <BalancedText style={[styles.text, index === 0 && styles.tight]}>
          {line.text}
          {line.kind === 'priority' && `\n${line.subText}`}
          {line.kind !== 'goal' && (
            <Text aria-hidden style={styles.check}>
              {'\u00A0✓'}
            </Text>
          )}
        </BalancedText>
        {line.kind === 'goal' && <Goal text={line.subText} />}
      </Animated.View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  block: { flex: 1, width: '100%', gap: IS_SHORT_SCREEN ? 10 : 16, paddingBottom: 12 },
  rest: { flex: 1 },
  text: { ...font.h3, lineHeight: 28, textAlign: 'center', color: COLORS.white },
  tight: { letterSpacing: -0.3 },
  check: { ...font.h3Bold, color: COLORS.blues.light },
  goal: {
    ...font.h2Bold,
    marginTop: 2,
    fontSize: IS_SHORT_SCREEN ? 22 : 26,
    lineHeight: GOAL_LINE,
    textAlign: 'center',
    color: COLORS.white,
  },
});
