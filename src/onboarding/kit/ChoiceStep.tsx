/*
 * Shows a step with a list of single-choice answers and stores the chosen one in the profile. A
 * press on an option changes local state alone; Continue passes `send` to `goOn`, and `send`
 * saves, reports and then calls `onSaved`. `isBusy` from the step hook makes the options inert and
 * is shown at the button.
 */
import { type ReactNode, use, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';

import type { Profile } from '@/api/profile/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { Inert } from '@/device/inert/Inert';
import { BalancedText } from '@/device/text/BalancedText';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { ContinueFoot } from './ContinueFoot';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from './OnboardingKit';
import { OnboardingOptionButton } from './OnboardingOptionButton';
import { SocialProofBadge } from './SocialProofBadge';
import { StepFrame } from './StepFrame';
import { useOnboardingStep, type OnboardingStep } from './useOnboardingStep';

/** `value` is what the profile stores. */
export type Choice = { value: string; label: string; socialProof?: string };

/**
 * Each name is used twice: as the field to save and as the key into `TRAITS`, so a new one has to
 * exist in both.
 */
type Field = 'wealth_stage' | 'identity' | 'development_investment' | 'onboarding_goal';

type Props = {
  number: number;
  total: number;
  step: OnboardingStep;
  title: ReactNode;
  subtitle?: string;
  /**
   * Values must be unique, as they serve as keys. The chosen entry is found by identity, so the
   * same objects have to be passed on every render; a rebuilt list would show nothing selected and
   * give `background` -1.
   */
  choices: readonly Choice[];
  /** Where the profile keeps the answer, and what analytics call it. */
  field: Field;
  /** The title as reports quote it. */
  question?: string;
  /** Draws the picture behind the step. It gets the place of the chosen answer, or -1. */
  background?: (chosen: number) => ReactNode;
  /**
   * Called last, after the save has succeeded.
   */
  onSaved: (value: string, profileId: string) => void;
};

/** A step that asks for one of a few answers. */
export function ChoiceStep({
  number,
  total,
  step,
  title,
  subtitle,
  choices,
  field,
  question,
  background,
  onSaved,
}: Props) {
  const { setUserProperty } = use(AnalyticsContext);
  const { isBusy, goOn, save, report } = useOnboardingStep(step);
  // Starts empty on mounting: an answer saved earlier isn't preselected here.
  const [chosen, setChosen] = useState<Choice>();

  // The order matters: if `save` rejects, nothing after it runs, so neither analytics nor
  // `onSaved` hear of an answer that wasn't stored.
  async function send({ id }: Profile) {
    if (!chosen) return;
    await save(field, chosen.value);
    setUserProperty(TRAITS[field](chosen.value));
    report({ completed: true, question, selectedValue: chosen.value });
    onSaved(chosen.value, id);
  }
  // The message is passed along just while nothing is chosen.
  const onContinue = () => goOn(send, chosen ? undefined : 'Please select an option to continue.');

  // Options enter 45 ms apart after an initial 60: the fourth starts at 195 and ends at 515. The
  // badge is keyed by the chosen value, so another choice mounts a fresh one instead of changing
  // the text of the old.
  return (
    <StepFrame number={number} total={total} background={background?.(chosen ? choices.indexOf(chosen) : -1)}>
      <Kit.ContentWrapper>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scroll}>
          <Kit.Title isLong={!!subtitle}>{title}</Kit.Title>
          {!!subtitle && <BalancedText style={styles.subtitle}>{subtitle}</BalancedText>}
          <Inert when={isBusy} role="radiogroup" style={styles.options}>
            {choices.map((choice, index) => (
              <Animated.View key={choice.value} entering={FadeInDown.delay(60 + index * 45).duration(320)}>
                <OnboardingOptionButton
                  label={choice.label}
                  isSelected={choice === chosen}
                  onPress={() => setChosen(choice)}
                />
              </Animated.View>
            ))}
          </Inert>
          {!!chosen?.socialProof && <SocialProofBadge key={chosen.value} text={chosen.socialProof} />}
        </ScrollView>
        <ContinueFoot isBusy={isBusy} onPress={onContinue} />
      </Kit.ContentWrapper>
    </StepFrame>
  );
}

/**
 * Short screens get tighter spacing, which leaves more of the options in view before scrolling.
 */
const styles = StyleSheet.create({
  scroll: { paddingTop: IS_SHORT_SCREEN ? 20 : 32, paddingBottom: 16 },
  subtitle: { ...font.paragraph, marginTop: 10, color: COLORS.greys.light, opacity: 0.8 },
  options: { marginTop: IS_SHORT_SCREEN ? 18 : 28, gap: IS_SHORT_SCREEN ? 10 : 12 },
});
