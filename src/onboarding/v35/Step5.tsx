/*
 * Lets the member pick the people who inspire them and stores the names. Presses in the grid
 * change one list of ids held in state; the continue button appears with the first pick and turns
 * the ids into names. Then the names are saved, the choice is reported and Step6 opens, in that
 * order.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';

import { Inert } from '@/device/inert/Inert';
import { BalancedText } from '@/device/text/BalancedText';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { PersonsGrid } from '@/onboarding/kit/PersonsGrid';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { toggled } from '@/utils/toggled';
import { RingedPortrait } from './RingedPortrait';
import { INSPIRING_PEOPLE, TOTAL_STEPS } from './texts';

const step = { route: 'NewOnboardingV35Step5', screenName: 'inspiration', tag: '[V35 STEP5]' } as const;

export default function Step5({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step5'>) {
  const { isBusy, goOn, save, report } = useOnboardingStep(step);
  // Holds the `value` of each chosen person, not the label.
  const [chosen, setChosen] = useState<readonly string[]>([]);

  const toggle = (id: string) => setChosen(toggled(chosen, id));

  // The save is awaited first, so if it rejects, neither the report nor the navigation happens.
  const onContinue = () =>
    goOn(async () => {
      // Names come out in the order of `chosen`. The `!` relies on the ids being values of
      // INSPIRING_PEOPLE; an id from another list would throw on `.label`.
      const names = chosen.map((id) => INSPIRING_PEOPLE.find(({ value }) => value === id)!.label);
      await save('famousPeopleNames', names);
      report({ completed: true, famousPeople: chosen, famousPeopleNames: names });
      navigation.navigate('NewOnboardingV35Step6');
    });

  // The foot is rendered only with at least one pick, so `onContinue` does not run with an empty
  // list. It stands outside the ScrollView and does not scroll away with the grid, and outside
  // Inert, which is why it takes `isBusy` itself.
  return (
    <StepFrame number={3} total={TOTAL_STEPS}>
      <Kit.ContentWrapper isWide>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scroll}>
          <Text role="heading" aria-level={1} style={styles.title}>
            <Kit.TitleHighlight>Who inspires</Kit.TitleHighlight>
            {' you\nthe most?'}
          </Text>
          <BalancedText style={styles.subtitle}>
            This helps us understand the approach and philosophy that fit you best
          </BalancedText>
          <Inert when={isBusy}>
            <PersonsGrid
              people={INSPIRING_PEOPLE}
              chosen={chosen}
              onPress={toggle}
              portrait={({ image }, isChosen) => <RingedPortrait url={image} isChosen={isChosen} />}
            />
          </Inert>
        </ScrollView>
        {chosen.length > 0 && <ContinueFoot isBusy={isBusy} onPress={onContinue} />}
      </Kit.ContentWrapper>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  scroll: { paddingTop: 24, paddingBottom: 40 },
  title: { ...font.h2Alternative, lineHeight: 32, textAlign: 'center', color: COLORS.white },
  subtitle: {
    ...font.paragraphAlternative,
    marginTop: 8,
    marginBottom: 24,
    textAlign: 'center',
    color: COLORS.greys.light,
  },
});
