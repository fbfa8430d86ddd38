/*
 * Puts the statements of RELATE_STATEMENTS to the member one by one and takes an answer for each.
 * They share this single screen: `index` picks the statement, and an answer is reported at once
 * and kept in `answers`. Going on raises `index` up to the last statement, where the whole set is
 * saved together and Step9 opens. Stepping back within the set goes through `index` too, not
 * through the navigator.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { BalancedText } from '@/device/text/BalancedText';
import type { OnboardingScreenProps } from '@/navigation/routes';
import type { Answer } from '@/onboarding/kit/AnswerIcon';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { YesNo } from '@/onboarding/kit/YesNo';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { RELATE_STATEMENTS, TOTAL_STEPS } from './texts';

/**
 * Lives outside the component, so the hook gets the same object on each render.
 */
const step = { route: 'NewOnboardingV35Step8', screenName: 'statement-relate', tag: '[V35 STEP8]' } as const;

export default function Step8({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step8'>) {
  const { isBusy, goOn, save, report } = useOnboardingStep(step);
  const [index, setIndex] = useState(0);
  // Kept by statement, so that a second answer replaces the first.
  const [answers, setAnswers] = useState<Partial<Record<string, Answer>>>({});
  const { statementText, sentences } = RELATE_STATEMENTS[index];

  const onAnswer = (answer: Answer) =>
    goOn(async () => {
      // The state set below is visible only in the next render, so the list at the end reads
      // `given`. With `answers`, the last statement would be saved without the answer just
      // pressed.
      const given = { ...answers, [statementText]: answer };
      setAnswers(given);
      report({ completed: true, selectedValue: answer, statementIndex: index + 1, statementText });
      if (index < RELATE_STATEMENTS.length - 1) {
        setIndex(index + 1);
        return;
      }
      // The list follows the order of the statements, whatever was answered again in between. No
      // answer is missing here, as `index` moves forward only after the current statement has one.
      const list = RELATE_STATEMENTS.map(({ statementText: code }) => ({
        statementText: code,
        answer: given[code],
      }));
      await save('statement-relate', list);
      navigation.navigate('NewOnboardingV35Step9');
    });

  // On the first statement `onBack` is undefined and going back is left to StepFrame; later ones
  // step back by one and keep the answers given so far. The card is keyed by its statement, so a
  // change of statement mounts a new card.
  return (
    <StepFrame number={6} total={TOTAL_STEPS} onBack={index > 0 ? () => setIndex(index - 1) : undefined}>
      <Kit.ContentWrapper>
        <Text role="heading" aria-level={1} style={styles.title}>
          {'Do you relate to the\n'}
          <Kit.TitleHighlight>statement</Kit.TitleHighlight>?
        </Text>
        <View style={styles.area}>
          <Gradient key={statementText} colors={['#133c5a', '#0e263a']} angle={180} style={styles.card}>
            <Text aria-hidden style={styles.mark}>
              “
            </Text>
            {sentences.map((sentence) => (
              <BalancedText key={sentence} style={styles.sentence}>
                {sentence}
              </BalancedText>
            ))}
          </Gradient>
        </View>
        <YesNo onAnswer={onAnswer} isBusy={isBusy} />
      </Kit.ContentWrapper>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  title: {
    ...font.h2,
    marginTop: IS_SHORT_SCREEN ? 28 : 56,
    lineHeight: 34,
    textAlign: 'center',
    color: COLORS.white,
  },
  area: { flex: 1, justifyContent: 'center', marginTop: 24 },
  card: {
    paddingTop: 31,
    paddingHorizontal: 29,
    paddingBottom: 24,
    borderRadius: 28,
    overflow: 'hidden',
  },
  mark: {
    height: 34,
    marginBottom: 14,
    fontSize: 72,
    fontWeight: '800',
    lineHeight: 72,
    color: '#e0a85a',
  },
  sentence: {
    ...font.paragraph,
    marginBottom: 9,
    fontSize: IS_SHORT_SCREEN ? 22 : 26,
    lineHeight: IS_SHORT_SCREEN ? 30 : 34,
    color: '#f5fafe',
  },
});
