/*
 * Shows a page without a question between the goals and the choice of inspiring people: a title, a
 * drawn comparison of two growth lines and a sentence of promise. PageStep is given the step data
 * and calls back on continue, which opens Step5. Nothing is chosen here, so the screen has no
 * state of its own.
 */
import { StyleSheet, Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { IS_SHORT_SCREEN, LINE_BREAK, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { PageStep } from './PageStep';
import { UnlockingPreviewChart } from './UnlockingPreviewChart';

const step = { route: 'NewOnboardingV35Step4', screenName: 'unlocking-preview', tag: '[V35 STEP4]' } as const;

/** What the member is about to gain. */
export default function Step4({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step4'>) {
  // `after` is 2 because the goals question before this page is number 2 and the page itself is
  // not counted. The chart is exposed as one picture, so its `aria-label` has to change together
  // with the drawn lines.
  return (
    <PageStep after={2} step={step} onContinue={() => navigation.navigate('NewOnboardingV35Step5')}>
      <View style={styles.column}>
        <Text role="heading" aria-level={1} style={styles.title}>
          You&apos;re <Kit.TitleHighlight>unlocking</Kit.TitleHighlight>...
        </Text>
        <View
          accessible
          role="img"
          aria-label="Progress with Kelo reaches financial freedom before nine months; progress alone stays near a steady income after a year."
          style={styles.chart}
        >
          <UnlockingPreviewChart />
        </View>
        <BalancedText style={styles.subtitle}>
          Success <Kit.TitleHighlight>lessons</Kit.TitleHighlight> & expert{' '}
          <Kit.TitleHighlight>guidance</Kit.TitleHighlight>
          {`${LINE_BREAK}to hit your `}
          <Kit.TitleHighlight>goals faster</Kit.TitleHighlight>
        </BalancedText>
      </View>
    </PageStep>
  );
}

/**
 * The chart's ratio is that of the drawing's viewBox, 349 / 230 = 1.517. With another ratio the
 * drawing would stand with empty bands in its box.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: IS_SHORT_SCREEN ? 32 : 56 },
  title: { ...font.h2, lineHeight: 34, textAlign: 'center', color: COLORS.white },
  chart: { width: '100%', aspectRatio: 1.517 },
  subtitle: { ...font.h4, lineHeight: 24, textAlign: 'center', color: COLORS.white },
});
