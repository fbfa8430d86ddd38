/*
 * Asks for a rating in stars and saves it as a fraction in text, from which the rating is read
 * back when the page mounts again. The stars stand in the question page's foot and become inert
 * while the parent is busy submitting.
 */
import { use, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { OnboardingContext } from '@/contexts/OnboardingContext';
import { choiceKeys } from '@/device/choiceKeys';
import { Inert } from '@/device/inert/Inert';
import { RemoteConfigText } from '@/onboarding/kit/RemoteConfigText';
import { COLORS } from '@/theme/colors';
import { QuestionPage } from './QuestionPage';
import type { StepProps } from './StepProps';

const STAR =
  'M23.7 3.8a2.6 2.6 0 0 1 4.6 0l5.2 10.5 11.6 1.7a2.6 2.6 0 0 1 1.4 4.4l-8.4 8.2 2 11.6a2.6 2.6 0 0 1-3.7 2.7L26 37.4l-10.4 5.5a2.6 2.6 0 0 1-3.7-2.7l2-11.6-8.4-8.2a2.6 2.6 0 0 1 1.4-4.4l11.6-1.7z';
const MOST = 5;
/**
 * The counts 1 to 5. No star stands for 0, because 0 means that nothing is chosen yet.
 */
const stars = Array.from({ length: MOST }, (_, index) => index + 1);

/** How much the member wants it. */
export function OnboardingStepMotivated(step: StepProps) {
  const { getOnboardingData, saveOnboardingData } = use(OnboardingContext);
  // parseInt stops at the slash, so a saved 4/5 gives 4. Without a saved answer it gives NaN,
  // which becomes 0.
  const [chosen, setChosen] = useState(() => Number.parseInt(getOnboardingData('motivated') ?? '', 10) || 0);

  function choose(count: number) {
    setChosen(count);
    saveOnboardingData({ type: 'motivated', data: `${count}/${MOST}` });
  }

  // The stars fill up to the chosen one, but only that one is checked: for 3, stars 1 to 3 are
  // gold, while a screen reader finds just the third checked.
  return (
    <QuestionPage
      {...step}
      isAnswered={chosen > 0}
      TextComponent={RemoteConfigText}
      foot={
        <Inert when={!!step.isBusy} role="radiogroup" style={styles.stars}>
          {stars.map((count) => (
            <Pressable
              key={count}
              role="radio"
              aria-checked={count === chosen}
              aria-label={`${count} of ${MOST}`}
              onPress={() => choose(count)}
              {...choiceKeys}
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
        </Inert>
      }
    />
  );
}

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginBottom: 48 },
  pressed: { opacity: 0.8 },
});
