import { use, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { OnboardingContext } from '@/contexts/OnboardingContext';
import { COLORS } from '@/theme/colors';
import { IS_ON_WIDE_SCREEN } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { QuestionPage } from './QuestionPage';
import type { StepProps } from './StepProps';

const COLUMNS = IS_ON_WIDE_SCREEN ? 7 : 3;
const GAP = 16;

/** Who inspires the member. */
export function OnboardingStepPeople(step: StepProps) {
  const { famousPeople, getOnboardingArrayData, saveOnboardingData } = use(OnboardingContext);
  const [chosen, setChosen] = useState(() => getOnboardingArrayData('people') ?? []);

  function toggle(id: string) {
    const next = chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id];
    setChosen(next);
    saveOnboardingData({ type: 'people', data: next });
  }

  return (
    <QuestionPage {...step} isAnswered={chosen.length > 0} gap={6}>
      <View style={styles.grid}>
        {famousPeople.map(({ value, label, image, selectedImage }) => {
          const isChosen = chosen.includes(value);
          return (
            <Pressable
              key={value}
              role="checkbox"
              aria-checked={isChosen}
              aria-label={label}
              onPress={() => toggle(value)}
              style={styles.cell}
            >
              <CustomImage url={isChosen ? selectedImage : image} style={styles.picture} />
              <Text numberOfLines={2} style={styles.name}>
                {label}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </QuestionPage>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 24 - GAP / 2, paddingBottom: 40 },
  cell: { width: `${100 / COLUMNS}%`, paddingHorizontal: GAP / 2, marginBottom: GAP },
  picture: { width: '100%', aspectRatio: 1 },
  name: {
    ...AppStylesCSS.font.smallBold,
    height: 34,
    marginTop: 8,
    textAlign: 'center',
    color: COLORS.white,
  },
});
