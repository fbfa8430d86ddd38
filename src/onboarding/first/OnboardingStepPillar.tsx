/*
 * Offers the pillars as a radio group with a small picture in each row. The choice starts from the
 * saved answer, and a press replaces it both in local state, which drives the rows and their
 * pictures, and in the saved data.
 */
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OnboardingContext } from '@/contexts/OnboardingContext';
import { ChoicePicture } from './ChoicePicture';
import { PillRow } from './PillRow';
import { QuestionPage } from './QuestionPage';
import type { StepProps } from './StepProps';

/** What the member wants to work on first. */
export function OnboardingStepPillar(step: StepProps) {
  const { pillars, getOnboardingData, saveOnboardingData } = use(OnboardingContext);
  // Holds the pillar's value, not its label. It is empty as long as none was saved, which leaves
  // the question unanswered.
  const [chosen, setChosen] = useState(() => getOnboardingData('bg-pillar'));

  function choose(pillar: string) {
    setChosen(pillar);
    saveOnboardingData({ type: 'bg-pillar', data: pillar });
  }

  return (
    <QuestionPage {...step} isAnswered={!!chosen}>
      <View role="radiogroup" style={styles.rows}>
        {pillars.map((pillar) => (
          <PillRow
            key={pillar.value}
            label={pillar.label}
            isChosen={pillar.value === chosen}
            onPress={() => choose(pillar.value)}
            left={
              <ChoicePicture
                choice={pillar}
                isChosen={pillar.value === chosen}
                fit="contain"
                style={styles.picture}
              />
            }
          />
        ))}
      </View>
    </QuestionPage>
  );
}

const styles = StyleSheet.create({ rows: { paddingBottom: 32 }, picture: { width: 33, height: 33 } });
