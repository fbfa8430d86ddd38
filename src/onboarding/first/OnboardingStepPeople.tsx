/*
 * Lets the member choose several people; one is enough to count as answered. The ids start from
 * the saved answers, and from then on each press updates both the local list, which the grid
 * shows, and the saved one.
 */
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OnboardingContext } from '@/contexts/OnboardingContext';
import { PersonsGrid } from '@/onboarding/kit/PersonsGrid';
import { toggled } from '@/utils/toggled';
import { ChoicePicture } from './ChoicePicture';
import { QuestionPage } from './QuestionPage';
import type { StepProps } from './StepProps';

/** Who inspires the member. */
export function OnboardingStepPeople(step: StepProps) {
  const { famousPeople, getOnboardingArrayData, saveOnboardingData } = use(OnboardingContext);
  const [chosen, setChosen] = useState(() => getOnboardingArrayData('people') ?? []);

  // The new list is kept in next because chosen still holds the old one until the next render;
  // saving chosen would leave this press out of the answers.
  function toggle(id: string) {
    const next = toggled(chosen, id);
    setChosen(next);
    saveOnboardingData({ type: 'people', data: next });
  }

  return (
    <QuestionPage {...step} isAnswered={chosen.length > 0} gap={6}>
      <View style={styles.people}>
        <PersonsGrid
          people={famousPeople}
          chosen={chosen}
          onPress={toggle}
          portrait={(person, isChosen) => (
            <ChoicePicture choice={person} isChosen={isChosen} style={styles.picture} />
          )}
        />
      </View>
    </QuestionPage>
  );
}

const styles = StyleSheet.create({
  people: { paddingHorizontal: 24, paddingBottom: 40 },
  picture: { width: '100%', aspectRatio: 1 },
});
