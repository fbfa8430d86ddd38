/*
 * Lets the member write down a win of the week, or pass without writing one. The text lives in
 * `useTypedAnswer`, while `isBegun` remembers whether there has been any text since the screen was
 * mounted. Continue runs inside `goOn`: it saves the trimmed text if there was any, then reports
 * and opens step 7. An untouched field leads on without a save.
 */
import { use, useState } from 'react';
import { Keyboard, StyleSheet, Text } from 'react-native';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { Inert } from '@/device/inert/Inert';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { BalancedText } from '@/device/text/BalancedText';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { LongAnswer } from '@/onboarding/kit/LongAnswer';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { useTypedAnswer } from '@/onboarding/kit/useTypedAnswer';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { TOTAL_STEPS, V40_SCREEN_NAMES } from './texts';

const step = {
  route: 'NewOnboardingV40Step6',
  screenName: V40_SCREEN_NAMES.weeklyWin,
  tag: '[V40 STEP6]',
} as const;

export default function Step6WeeklyWin({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step6'>) {
  const { setUserProperty } = use(AnalyticsContext);
  const { isBusy, goOn, save, report } = useOnboardingStep(step);
  const { text, type, taken } = useTypedAnswer('weekly_win');
  const [isBegun, setBegun] = useState(false);
  // Setting state during render is allowed here because the condition turns false at once: React
  // renders again with `isBegun` true. It never goes back to false, so typing "Ran 5k" and
  // deleting it still counts as begun.
  if (text && !isBegun) setBegun(true);

  const onContinue = () =>
    goOn(async () => {
      Keyboard.dismiss();
      // Spaces alone become an empty string, yet they have set `isBegun`, so that empty string is
      // saved as an emptied answer.
      const win = text.trim();
      // A text that was emptied is saved, too: an earlier one may be stored.
      if (isBegun) {
        // Awaited so that `taken`, the user property and the navigation happen only after the save
        // went through. If it rejects, the error leaves this callback for `goOn` and the typed
        // text stays in the field with the member still on this step.
        await save('weekly_win', win);
        taken();
        setUserProperty(TRAITS.weekly_win(win));
      }
      report({ completed: true, weeklyWinText: win, skipped: false });
      navigation.navigate('NewOnboardingV40Step7');
    });

  // While `goOn` is busy the field is inert, so the text on screen can't drift from the `win` that
  // is being saved.
  return (
    <StepFrame number={6} total={TOTAL_STEPS}>
      <Kit.ContentWrapper>
        <KeyboardScroll
          style={styles.fill}
          contentContainerStyle={styles.scroll}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          bottomOffset={120}
        >
          <Kit.Title>
            What&apos;s a <Kit.TitleHighlight>WIN</Kit.TitleHighlight> you had{'\n'}this week?
          </Kit.Title>
          <Text style={styles.subtitle}>
            even something small that you&apos;re proud of — or tap Continue to skip
          </Text>
          <Inert when={isBusy}>
            <LongAnswer label="A win of this week" value={text} onChange={type} />
          </Inert>
        </KeyboardScroll>
        <ContinueFoot isBusy={isBusy} onPress={onContinue}>
          <BalancedText style={styles.hint}>
            Celebrating small wins builds the momentum for big ones.
          </BalancedText>
        </ContinueFoot>
      </Kit.ContentWrapper>
    </StepFrame>
  );
}

/**
 * `fill` gives the scroll area the height left over, which keeps the hint and the button at the
 * bottom.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  scroll: { paddingTop: IS_SHORT_SCREEN ? 20 : 32, paddingBottom: 16 },
  subtitle: { ...font.paragraphItalic, marginTop: 10, marginBottom: 24, color: COLORS.greys.dark },
  hint: { ...font.paragraphItalic, marginBottom: 14, textAlign: 'center', color: COLORS.greys.dark },
});
