import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { OnboardingContext } from '@/contexts/OnboardingContext';
import { PillRow } from './PillRow';
import { QuestionPage } from './QuestionPage';
import type { StepProps } from './StepProps';
import { COLORS } from '@/theme/colors';

/** What comes first in the chosen pillar. */
export function OnboardingStepGoal(step: StepProps) {
  const { pillarGoals, selectedGoal, setSelectedGoal, saveOnboardingData } = use(OnboardingContext);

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
            right={<Mark isChosen={value === selectedGoal} />}
          />
        ))}
      </View>
    </QuestionPage>
  );
}

const Mark = ({ isChosen }: { isChosen: boolean }) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
    {isChosen ? (
      <>
        <Circle cx={12} cy={12} r={11} fill={COLORS.white} />
        <Path
          d="M7 12.500l3.500 3.500L17 9"
          stroke={COLORS.blue}
          strokeWidth={2.4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </>
    ) : (
      <Circle cx={12} cy={12} r={10.25} stroke={COLORS.greys.medium} strokeWidth={1.5} />
    )}
  </Svg>
);

const styles = StyleSheet.create({ rows: { paddingBottom: 32 } });
