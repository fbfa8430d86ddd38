/*
 * Collects the big goal's description and deadline, then asks for the promise. Both fields start
 * from the saved onboarding data, and each change goes to local state, which the fields show, and
 * to the context, which hands it back on the next mount. Below them stands the commit animation
 * until the parent reports it as completed; from then on there is a plain Continue button.
 */
import { use, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { ProjectAccessoryView } from '@/components/form/ProjectAccessoryView';
import { useProjectAccessoryView } from '@/components/form/useProjectAccessoryView';
import { OnboardingContext } from '@/contexts/OnboardingContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import CommitAnimation, { COMMIT_HEIGHT } from '@/onboarding/kit/CommitAnimation';
import { BigGoalDeadline } from './BigGoalDeadline';
import { BigGoalDescription } from './BigGoalDescription';
import { OnboardingStepComponents } from './OnboardingStepComponents';
import { OnboardingStepFooter } from './OnboardingStepFooter';
import { HEADER_HEIGHT } from './OnboardingStepsNavigationHeader';
import type { StepProps } from './StepProps';
import { TextBlock } from './TextBlock';

type Props = StepProps & {
  /**
   * Called when the animation completes. It is separate from onTapContinue because the parent must
   * then also record the commitment as completed, which the plain button no longer has to bring
   * about.
   */
  onTapContinueForCommit: StepProps['onTapContinue'];
  commitAnimationCompleted: boolean;
  /**
   * Owned by the parent, which shares it with the navigation header and sets it back to 1 after
   * the commitment.
   */
  commitAnimationScale: SharedValue<number>;
};

/** The big goal, its day, and the promise to reach it. */
export function OnboardingStepCommit({
  item,
  onTapContinue,
  onTapContinueForCommit,
  commitAnimationCompleted,
  commitAnimationScale,
}: Props) {
  const { getValue } = use(RemoteConfigContext);
  const { getOnboardingData, saveOnboardingData } = use(OnboardingContext);
  // Read once, so the wording stays the same while the member types.
  const [texts] = useState(() => ({ heading: getValue('commit_heading'), title: getValue('commit_title') }));
  const [description, setDescription] = useState(() => getOnboardingData('bg-description') ?? '');
  const [deadline, setDeadline] = useState(() => getOnboardingData('bg-deadline') ?? '');
  const input = useRef<TextInput>(null);
  const accessory = useProjectAccessoryView('onboardingStepsId', [input], true);

  return (
    <OnboardingStepComponents.Container>
      <KeyboardScroll
        style={[styles.list, !commitAnimationCompleted && styles.aboveCommit]}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        bottomOffset={56}
      >
        <TextBlock {...texts} />
        <BigGoalDescription
          ref={input}
          description={description}
          accessory={accessory}
          setDescription={(text) => {
            setDescription(text);
            // Saved as typed, spaces included. Only the check that enables the animation trims:
            // three spaces are stored, yet the commitment stays disabled.
            saveOnboardingData({ type: 'bg-description', data: text });
          }}
        />
        <BigGoalDeadline
          deadline={deadline}
          saveDeadline={(date) => {
            setDeadline(date);
            saveOnboardingData({ type: 'bg-deadline', data: date });
          }}
        />
      </KeyboardScroll>
      {commitAnimationCompleted ? (
        <OnboardingStepFooter buttonTitle="Continue" onPress={() => onTapContinue(item)} />
      ) : (
        <CommitAnimation
          disabled={!description.trim() || !deadline}
          commitAnimationScale={commitAnimationScale}
          onComplete={() => onTapContinueForCommit(item)}
        />
      )}
      <ProjectAccessoryView {...accessory} actionText="Dismiss" onCallToAction={() => Keyboard.dismiss()} />
    </OnboardingStepComponents.Container>
  );
}

/**
 * aboveCommit applies only while the animation is shown: it ends the list COMMIT_HEIGHT higher,
 * which leaves the animation its room.
 */
const styles = StyleSheet.create({
  list: { flex: 1, marginTop: HEADER_HEIGHT },
  aboveCommit: { marginBottom: COMMIT_HEIGHT },
  content: { paddingHorizontal: 24, paddingBottom: 20 },
});
