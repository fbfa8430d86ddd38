/*
 * Lists the goals from the context as a radio group and marks the selected one. The selection
 * lives in the context, not here, so it outlasts this page, and the marks follow when it changes
 * there.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { OnboardingContext } from '@/contexts/OnboardingContext';
import { ChoiceMark } from '@/onboarding/kit/ChoiceMark';
import { PillRow } from './PillRow';
import { QuestionPage } from './QuestionPage';
import type { StepProps } from './StepProps';

/** What comes first in the chosen pillar. */
export function OnboardingStepGoal(step: StepProps) {
  const { pillarGoals, selectedGoal, setSelectedGoal, saveOnboardingData } = use(OnboardingContext);

  // Writes twice: the first call moves the mark and makes the question count as answered, the
  // second puts the goal among the saved answers.
  function choose(goal: string) {
    setSelectedGoal(goal);
    saveOnboardingData({ type: 'bg-goal', data: goal });
  }

  return (
    <QuestionPage {...step} isAnswered={!!selectedGoal}>
      <View role="radiogroup" style={styles.rows}>
        {pillarGoals.map(({ value, label }) => (
          <PillRow
            key={value}
            label={label}
            isChosen={value === selectedGoal}
            onPress={() => choose(value)}
            right={<ChoiceMark isChosen={value === selectedGoal} />}
          />
        ))}
      </View>
    </QuestionPage>
  );
}

const styles = StyleSheet.create({ rows: { paddingBottom: 32 } });
