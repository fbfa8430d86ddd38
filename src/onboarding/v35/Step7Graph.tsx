/*
 * Shows a page of encouragement between the commitment questions and the statements: a title, a
 * promise and a drawn chart. PageStep receives the step data and calls back on continue, which
 * opens Step8. The screen asks nothing and holds no state.
 */
import { StyleSheet, Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { IS_SHORT_SCREEN, LINE_BREAK, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { PageStep } from './PageStep';
import { ProgressChart } from './ProgressChart';

const step = {
  route: 'NewOnboardingV35Step7Graph',
  screenName: 'progress-chart',
  tag: '[V35 GRAPH]',
} as const;

/** Cheers the member on after the commitments. */
export default function Step7Graph({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step7Graph'>) {
  // `after` repeats number 5 of the question in Step7, as this page is not counted itself. Part of
  // the sentence sits in a template string because JSX drops spaces at line ends, and `and` would
  // otherwise run into the bold words before it.
  return (
    <PageStep after={5} step={step} onContinue={() => navigation.navigate('NewOnboardingV35Step8')}>
      <View style={styles.column}>
        <Text role="heading" aria-level={1} style={styles.title}>
          That&apos;s the <Kit.TitleHighlight>spirit!</Kit.TitleHighlight>
        </Text>
        <BalancedText style={styles.subtitle}>
          You&apos;re set to reach <Text style={styles.bold}>major revenue</Text>
          {` and${LINE_BREAK}net-worth milestones in `}
          <Text style={styles.bold}>1 year</Text>
        </BalancedText>
        <View accessible role="img" aria-label="A year of progress" style={styles.chart}>
          <ProgressChart />
        </View>
      </View>
    </PageStep>
  );
}

/**
 * The chart takes its height from the width: 350 across gives about 250 down. `bold` sets its size
 * after the font spread, so the pink words keep the 16 of the sentence around them.
 */
const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'center' },
  title: { ...font.h2Bold, fontSize: 28, lineHeight: 36, textAlign: 'center', color: COLORS.white },
  subtitle: {
    ...font.paragraph,
    marginTop: 12,
    marginBottom: IS_SHORT_SCREEN ? 24 : 40,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: COLORS.white,
  },
  bold: { ...font.paragraphBold, fontSize: 16, color: COLORS.pink },
  chart: { width: '100%', aspectRatio: 1.399 },
});
