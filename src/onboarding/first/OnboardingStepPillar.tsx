import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { OnboardingContext } from '@/contexts/OnboardingContext';
import { PillRow } from './PillRow';
import { QuestionPage } from './QuestionPage';
import type { StepProps } from './StepProps';

/** What the member wants to work on first. */
export function OnboardingStepPillar(step: StepProps) {
  const { pillars, getOnboardingData, saveOnboardingData } = use(OnboardingContext);
  const [chosen, setChosen] = useState(() => getOnboardingData('bg-pillar'));

  function choose(pillar: string) {
    setChosen(pillar);
    saveOnboardingData({ type: 'bg-pillar', data: pillar });
  }

  return (
    <QuestionPage {...step} isAnswered={!!chosen}>
      <View role="radiogroup" style={styles.rows}>
        {pillars.map(({ value, label, image, selectedImage }) => (
          <PillRow
            key={value}
            label={label}
            isChosen={value === chosen}
            onPress={() => choose(value)}
            left={
              <CustomImage
                url={value === chosen ? selectedImage : image}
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
