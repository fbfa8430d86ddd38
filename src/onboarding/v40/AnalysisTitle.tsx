/*
 * Renders title lines as centred rows that fade in one by one. The `kind` of a line decides what
 * follows its text: a simple line gets a check mark, a priority line a second text with the mark,
 * and a goal line a large text without one. The delay follows from the position in the list alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import type { TitleLine } from '@/onboarding/v40/analysis';
import { IS_SHORT_SCREEN } from '@/onboarding/v40/NewOnboardingV40Components';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

/**
 * Milliseconds between the starts of two lines. A fade lasts 400, so the first three run at 0–400,
 * 600–1000 and 1200–1600 without overlap.
 */
const APART_MS = 600;

/**
 * The mark is decoration, hidden from screen readers so that only the text is read.
 */
const Check = () => (
  <View aria-hidden style={styles.check}>
    <Text style={styles.tick}>✓</Text>
  </View>
);

/** The lines come one after another. */
export const AnalysisTitle = ({ lines }: { lines: readonly TitleLine[] }) => (
  <View style={styles.block}>
    {lines.map((line, index) => (
      <Animated.View key={index} entering={FadeIn.delay(index * APART_MS).duration(400)} style={styles.line}>
        <Text style={styles.text}>{line.text}</Text>
        {line.kind === 'simple' && <Check />}
        {line.kind === 'priority' && (
          <View style={styles.line}>
            <Text style={styles.text}>{line.subText}</Text>
            <Check />
          </View>
        )}
        {line.kind === 'goal' && (
          <Text numberOfLines={IS_SHORT_SCREEN ? 2 : 3} style={styles.goal}>
            {line.subText}
          </Text>
        )}
      </Animated.View>
    ))}
  </View>
);

/**
 * `line` wraps, and the goal's full width pushes it onto a row of its own beneath its text. The
 * inner View of a priority line uses the same style, which keeps the second text and its mark
 * together as one item of the outer row.
 */
const styles = StyleSheet.create({
  block: { width: '100%', gap: IS_SHORT_SCREEN ? 10 : 16 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
  },
  text: { ...font.h3, lineHeight: 28, textAlign: 'center', color: COLORS.white },
  goal: {
    ...font.h2Bold,
    width: '100%',
    fontSize: IS_SHORT_SCREEN ? 22 : 26,
    lineHeight: IS_SHORT_SCREEN ? 29 : 34,
    textAlign: 'center',
    color: COLORS.white,
  },
  check: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: COLORS.white,
  },
  tick: { ...font.smallBoldAlternative, lineHeight: 20, color: COLORS.blues.primary },
});
