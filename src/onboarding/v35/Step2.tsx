/*
 * Shows an introduction over a lake scene, with a title, a short promise and a button. It asks and
 * saves nothing: pressing the button reports the step as completed and opens the third one. The
 * way on is there from the start, unlike on a question, where it waits for an answer.
 */
import { StyleSheet, View } from 'react-native';

import { useNoWayBack } from '@/device/back';
import { BalancedText } from '@/device/text/BalancedText';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { IS_SHORT_SCREEN, LINE_BREAK, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { LakeScene } from '@/onboarding/kit/scenes/LakeScene';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

const step = { route: 'NewOnboardingV35Step2', screenName: 'intro', tag: '[V35 STEP2]' } as const;

/** Promises what the questions to come are for. */
export default function Step2({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step2'>) {
  const { goOn, report } = useOnboardingStep(step);
  useNoWayBack();
  // Nothing here is awaited, so goOn gets a plain function. The report comes before the
  // navigation, while this step is still the current one.
  const onContinue = () =>
    goOn(() => {
      report({ completed: true });
      navigation.navigate('NewOnboardingV35Step3');
    });
  return (
    <Kit.Container>
      <Kit.BackgroundImage>
        <LakeScene />
      </Kit.BackgroundImage>
      <Kit.SafeArea>
        <Kit.ContentWrapper>
          <View style={styles.words}>
            <Kit.Title>
              {'Wherever\nyou stand,\nreal progress\n'}
              <Kit.TitleHighlight>begins now</Kit.TitleHighlight>
            </Kit.Title>
            <BalancedText style={styles.subtitle}>
              {`Answer a few questions, and we'll build${LINE_BREAK}your personal journey to the top`}
            </BalancedText>
          </View>
          <ContinueFoot onPress={onContinue} />
        </Kit.ContentWrapper>
      </Kit.SafeArea>
    </Kit.Container>
  );
}

/**
 * The words take the height that is left, which keeps the button at the bottom. The line breaks in
 * the title are fixed, so its wording and its size have to fit each other on narrow screens.
 */
const styles = StyleSheet.create({
  words: { flex: 1, gap: 12, paddingTop: IS_SHORT_SCREEN ? 72 : 128 },
  subtitle: { ...font.h4, lineHeight: 23, color: COLORS.greys.light },
});
