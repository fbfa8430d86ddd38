/*
 * Draws one question with its answers over a background picture and stores the chosen text in the
 * profile. The remote configuration supplies the texts once, at mount; a press keeps the answer
 * locally, and the foot button saves it. Only after the save has succeeded are the report sent and
 * onSaved called, which lets the screen that uses this step decide where to go next.
 */
import { use, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { Inert } from '@/device/inert/Inert';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { OnboardingOptionButton } from '@/onboarding/kit/OnboardingOptionButton';
import { useOnboardingStep, type OnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { remoteJson } from './remoteJson';
import { SegmentedBar } from './SegmentedBar';

/**
 * Comes from remote JSON, so any field may be absent; the component fills in the defaults.
 */
export type NewOnboardingStepConfig = {
  title?: string;
  /**
   * Each text serves as key, label and saved value, so the texts must differ: two equal ones would
   * both look selected.
   */
  options?: string[];
  buttonText?: string;
  /** A whole address, not a path in the public bucket. */
  backgroundImage?: string;
};

type Props = {
  /**
   * Picks both the configuration and the filled segments: 2 reads new_onboarding_step2_config and
   * fills two.
   */
  number: 1 | 2;
  step: OnboardingStep;
  /** Where the profile keeps the text that was chosen. */
  field: 'net_worth_band' | 'onboarding_goal';
  onSaved: (answer: string) => void;
};

/** A question whose texts come from the remote configuration. */
export function QuestionStep({ number, step, field, onSaved }: Props) {
  const { getValue } = use(RemoteConfigContext);
  const { isBusy, goOn, save, report } = useOnboardingStep(step);
  const [answer, setAnswer] = useState<string>();
  // Read once, so the question can't change under a member who is answering. The check accepts
  // only a configuration with at least one option.
  const [config] = useState(() =>
    remoteJson<NewOnboardingStepConfig>(
      getValue,
      `new_onboarding_step${number}_config`,
      ({ options }) => !!options?.length,
    ),
  );
  // Defaults replace undefined only; an empty text or a null from the JSON stays as it is.
  const { title = '', options = [], buttonText = 'Continue', backgroundImage } = config;

  const onContinue = () =>
    goOn(async () => {
      // The button is disabled without an answer; this check also narrows the type to string for
      // the calls below.
      if (!answer) return;
      // If the save rejects, the lines below are skipped: no completed report and no next screen.
      await save(field, answer);
      report({ completed: true, question: title, selectedValue: answer });
      onSaved(answer);
    });

  return (
    <Kit.Container>
      <Kit.BackgroundImage>
        <CustomImage first url={backgroundImage} style={styles.picture} />
        <View style={styles.shade} />
      </Kit.BackgroundImage>
      <Kit.SafeArea>
        <Kit.ContentWrapper>
          <SegmentedBar step={number} hasCount />
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scroll}>
            <Kit.Title>{title}</Kit.Title>
            <Inert when={isBusy} role="radiogroup" aria-label={title} style={styles.options}>
              {options.map((option) => (
                <OnboardingOptionButton
                  key={option}
                  label={option}
                  isSelected={option === answer}
                  onPress={() => setAnswer(option)}
                />
              ))}
            </Inert>
          </ScrollView>
          <ContinueFoot text={buttonText} isDisabled={!answer} isBusy={isBusy} onPress={onContinue} />
        </Kit.ContentWrapper>
      </Kit.SafeArea>
    </Kit.Container>
  );
}

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill },
  // The words stay readable on any picture.
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(1,14,22,0.55)' },
  scroll: { paddingTop: 20, paddingBottom: 16 },
  options: { marginTop: 32, gap: 14 },
});
