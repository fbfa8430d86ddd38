/*
 * Renders a whole question screen from props: a title, a list of options of which one can be
 * chosen, and a button to go on. The choice lives here until the button is pressed; then it is
 * saved under `field`, reported, and `onSaved` lets the caller move on. While that runs, `isBusy`
 * is passed to the options and to the button alike.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Inert } from '@/device/inert/Inert';
import { BalancedText } from '@/device/text/BalancedText';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { OnboardingOptionButton } from '@/onboarding/kit/OnboardingOptionButton';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep, type OnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { TOTAL_STEPS, type Option } from './texts';

type Props = {
  /**
   * The question's place among TOTAL_STEPS, for the frame's progress.
   */
  number: number;
  step: OnboardingStep;
  title: ReactNode;
  subtitle?: string;
  /**
   * The values serve as React keys and mark the selection, so they must differ from one another.
   * The value is what gets saved and reported; the label is just shown.
   */
  options: readonly Option[];
  /** Where the profile keeps the answer. */
  field: string;
  buttonText?: string;
  onSaved: () => void;
};

/** A question with one answer. The way on appears with the answer. */
export function QuestionStep({ number, step, title, subtitle, options, field, buttonText, onSaved }: Props) {
  const { isBusy, goOn, save, report } = useOnboardingStep(step);
  // Undefined until the first tap. An earlier answer isn't read back, so a fresh mount starts with
  // nothing selected and no button.
  const [value, setValue] = useState<string>();

  const onContinue = () =>
    goOn(async () => {
      // The save is awaited first: if it rejects, the step is neither reported as completed nor
      // left, and the error goes to goOn.
      await save(field, value);
      report({ completed: true, selectedValue: value });
      onSaved();
    });

  return (
    <StepFrame number={number} total={TOTAL_STEPS}>
      <Kit.ContentWrapper>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scroll}>
          <BalancedText role="heading" aria-level={1} style={styles.title}>
            {title}
          </BalancedText>
          {!!subtitle && <BalancedText style={styles.subtitle}>{subtitle}</BalancedText>}
          <Inert when={isBusy} role="radiogroup" style={styles.options}>
            {options.map((option) => (
              <OnboardingOptionButton
                key={option.value}
                label={option.label}
                badge={option.badge}
                isSelected={option.value === value}
                onPress={() => setValue(option.value)}
              />
            ))}
          </Inert>
        </ScrollView>
        {value && <ContinueFoot text={buttonText} isBusy={isBusy} onPress={onContinue} />}
      </Kit.ContentWrapper>
    </StepFrame>
  );
}

/**
 * The scroll view holds the title and the options but not the button, which therefore stays in
 * view when a long list scrolls on a short screen.
 */
const styles = StyleSheet.create({
  scroll: { paddingTop: IS_SHORT_SCREEN ? 24 : 40, paddingBottom: 16 },
  title: { ...font.h2Bold, fontSize: 24, lineHeight: 32, textAlign: 'center', color: COLORS.white },
  subtitle: {
    ...font.paragraph,
    marginTop: 8,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    color: COLORS.greys.light,
  },
  options: { marginTop: IS_SHORT_SCREEN ? 24 : 36, gap: 12 },
});
