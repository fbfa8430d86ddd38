/*
 * Asks the flow's first question, the member's wealth stage, over a mountain scene that changes
 * with the selected option. The choice stays in local state until the button is pressed; it is
 * then saved, reported, and the second step opens. The stages come from WEALTH_STAGES, whose order
 * matters here, as the scene receives the index and not the value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Inert } from '@/device/inert/Inert';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { OnboardingOptionButton } from '@/onboarding/kit/OnboardingOptionButton';
import { MountainScene } from '@/onboarding/kit/scenes/MountainScene';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { WEALTH_STAGES } from './texts';

const step = {
  route: 'NewOnboardingV35Step1',
  screenName: 'onboarding_q1',
  tag: '[V35 STEP1]',
  isFirst: true,
} as const;

export default function Step1WealthJourney({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step1'>) {
  const { isBusy, goOn, save, report } = useOnboardingStep(step);
  // Undefined until the first tap, which keeps the button away until there is something to save.
  const [value, setValue] = useState<string>();

  const onContinue = () =>
    goOn(async () => {
      // Awaited before the report and the navigation, so a save that rejects leaves the member on
      // this question with the choice intact.
      await save('wealth_stage', value);
      // The question is reported as a fixed text with its own line break. It isn't taken from the
      // title shown below, so rewording one leaves the other as it was.
      report({
        completed: true,
        question: 'Where are you in your wealth \n journey?',
        selectedValue: value,
      });
      navigation.navigate('NewOnboardingV35Step2');
    });

  // Before a choice findIndex gives -1, which the scene receives as its stage; the first option
  // gives 0, the second 1.
  return (
    <Kit.Container>
      <Kit.BackgroundImage>
        <MountainScene stage={WEALTH_STAGES.findIndex((stage) => stage.value === value)} />
      </Kit.BackgroundImage>
      <Kit.SafeArea>
        <Kit.ContentWrapper>
          <View style={styles.question}>
            <Kit.Title>
              Where are you in your <Kit.TitleHighlight>wealth{'\n'}journey?</Kit.TitleHighlight>
            </Kit.Title>
            <Inert when={isBusy} role="radiogroup" style={styles.options}>
              {WEALTH_STAGES.map((stage) => (
                <OnboardingOptionButton
                  key={stage.value}
                  label={stage.label}
                  isSelected={stage.value === value}
                  onPress={() => setValue(stage.value)}
                />
              ))}
            </Inert>
          </View>
          {value && <ContinueFoot isBusy={isBusy} onPress={onContinue} />}
        </Kit.ContentWrapper>
      </Kit.SafeArea>
    </Kit.Container>
  );
}

/**
 * The question block takes the free height, which pushes the button to the bottom when it appears
 * and leaves the title where it was.
 */
const styles = StyleSheet.create({
  question: { flex: 1, paddingTop: IS_SHORT_SCREEN ? 64 : 128 },
  options: { marginTop: 32, gap: 14 },
});
