import { use, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { RemoteConfigText } from '@/components/signIn/RemoteConfigText';
import { OnboardingContext } from '@/contexts/OnboardingContext';
import { QuestionPage } from './QuestionPage';
import type { StepProps } from './StepProps';
import { choiceKeys } from '@/device/choiceKeys';
import { COLORS } from '@/theme/colors';

const STAR =
  'M23.700 3.800a2.600 2.600 0 0 1 4.600 0l5.200 10.500 11.600 1.700a2.600 2.600 0 0 1 1.400 4.400l-8.400 8.200 2 11.600a2.600 2.600 0 0 1-3.700 2.700L26 37.400l-10.400 5.500a2.600 2.600 0 0 1-3.700-2.700l2-11.600-8.400-8.200a2.600 2.600 0 0 1 1.400-4.400l11.600-1.700z';
const MOST = 5;
const stars = Array.from({ length: MOST }, (_, index) => index + 1);

/** How much the member wants it. */
export function OnboardingStepMotivated(step: StepProps) {
  const { getOnboardingData, saveOnboardingData } = use(OnboardingContext);
  const [chosen, setChosen] = useState(() => Number.parseInt(getOnboardingData('motivated') ?? '', 10) || 0);

  function choose(count: number) {
    setChosen(count);
    saveOnboardingData({ type: 'motivated', data: `${count}/${MOST}` });
  }

  return (
    <QuestionPage
      {...step}
      isAnswered={chosen > 0}
      TextComponent={RemoteConfigText}
      foot={
        <View role="radiogroup" style={styles.stars}>
          {stars.map((count) => (
            <Pressable
              key={count}
              role="radio"
              aria-checked={count === chosen}
              aria-label={`${count} of ${MOST}`}
              onPress={() => choose(count)}
              {...choiceKeys(() => choose(count))}
              style={({ pressed }) => pressed && styles.pressed}
            >
              <Svg width={52} height={50} viewBox="0 0 52 50" fill="none">
                <Path
                  d={STAR}
                  fill={count <= chosen ? COLORS.golds.dark : 'none'}
                  stroke={count <= chosen ? COLORS.golds.dark : COLORS.greyV2}
                  strokeWidth={2}
                />
              </Svg>
            </Pressable>
          ))}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginBottom: 48 },
  pressed: { opacity: 0.8 },
});
