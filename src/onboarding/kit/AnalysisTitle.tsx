import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { SCREEN_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';
import type { TitleLine } from './analysisProgress';
import { IS_SHORT_SCREEN } from './OnboardingKit';

const APART_MS = 600;
/** As many as there is room for above the ring. */
const GOAL_LINES = Math.max(2, Math.floor((SCREEN_HEIGHT - 610) / 34) + 1);

/** The lines come one after another. */
export const AnalysisTitle = ({ lines }: { lines: readonly TitleLine[] }) => (
  <View style={styles.block}>
    {lines.map((line, index) => (
      <Animated.View key={index} entering={FadeIn.delay(index * APART_MS).duration(400)}>
        <BalancedText style={[styles.text, index === 0 && styles.tight]}>
          {line.text}
          {line.kind === 'priority' && `\n${line.subText}`}
          {line.kind !== 'goal' && (
            <Text aria-hidden style={styles.check}>
              {'\u00A0✓'}
            </Text>
          )}
        </BalancedText>
        {line.kind === 'goal' && (
          <BalancedText numberOfLines={GOAL_LINES} style={styles.goal}>
            {line.subText}
          </BalancedText>
        )}
      </Animated.View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  block: { width: '100%', gap: IS_SHORT_SCREEN ? 10 : 16 },
  text: { ...font.h3, lineHeight: 28, textAlign: 'center', color: COLORS.white },
  tight: { letterSpacing: -0.3 },
  check: { ...font.h3Bold, color: COLORS.blues.light },
  goal: {
    ...font.h2Bold,
    marginTop: 2,
    fontSize: IS_SHORT_SCREEN ? 22 : 26,
    lineHeight: IS_SHORT_SCREEN ? 29 : 34,
    textAlign: 'center',
    color: COLORS.white,
  },
});
