/*
 * Collects the member's biggest goal and a deadline for it, confirmed with the commit control
 * instead of a Continue button. The control stays disabled until both are filled in. Completing it
 * runs `onComplete` inside `goOn`, which saves both answers before it reports and opens step 9. If
 * saving fails, `attempt` rises and the control is mounted afresh, while goal and deadline stay as
 * entered.
 */
import { use, useState } from 'react';
import { Keyboard, StyleSheet, Text } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { ProfileContext } from '@/contexts/ProfileContext';
import { Inert } from '@/device/inert/Inert';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import type { OnboardingScreenProps } from '@/navigation/routes';
import CommitAnimation, { COMMIT_HEIGHT } from '@/onboarding/kit/CommitAnimation';
import { DateField } from '@/onboarding/kit/DateField';
import { LongAnswer } from '@/onboarding/kit/LongAnswer';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { useTypedAnswer } from '@/onboarding/kit/useTypedAnswer';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { TOTAL_STEPS, V40_SCREEN_NAMES } from './texts';

const step = {
  route: 'NewOnboardingV40Step8',
  screenName: V40_SCREEN_NAMES.bigGoal,
  tag: '[V40 STEP8]',
} as const;

const GOAL = 'My biggest goal is...';
const DEADLINE = 'I plan to achieve it by...';

export default function Step8BigGoal({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step8'>) {
  const { currentProfile } = use(ProfileContext);
  const { isBusy, goOn, save, report } = useOnboardingStep(step);
  const { text: goal, type, taken } = useTypedAnswer('big_goal');
  const [deadline, setDeadline] = useState('');
  // Used as the `key` of `CommitAnimation`. Going from 0 to 1 makes React discard the old control
  // with its state and mount a new one.
  const [attempt, setAttempt] = useState(0);
  const scale = useSharedValue(1);
  // The trimmed text is used for the check as well as for saving, so a goal of spaces alone leaves
  // the control disabled.
  const bigGoal = goal.trim();

  const onComplete = () =>
    goOn(async () => {
      Keyboard.dismiss();
      try {
        // Both saves start together, and the step goes on only when both succeed. If one fails the
        // other may already be stored, and the next attempt simply saves both again.
        await Promise.all([save('big_goal', bigGoal), save('big_goal_deadline', deadline)]);
      } catch (error) {
        // A control that was sealed can't be used again: a new one takes its place.
        setAttempt(attempt + 1);
        // Thrown again so that `goOn` learns of the failure. Swallowed here, the error would let
        // the code run on to `taken`, the report and the next step with an answer unsaved.
        throw error;
      }
      taken();
      report({ completed: true, bgGoal: bigGoal, bgDeadline: deadline });
      navigation.navigate('NewOnboardingV40Step9');
    });

  // Shared by the two titles below, the one with the member's first name and the one for when no
  // profile is loaded.
  const oneGoal = <Kit.TitleHighlight>one goal</Kit.TitleHighlight>;
  return (
    <StepFrame
      number={8}
      total={TOTAL_STEPS}
      over={
        <CommitAnimation
          key={attempt}
          disabled={!bigGoal || !deadline}
          onComplete={onComplete}
          commitAnimationScale={scale}
        />
      }
    >
      <Kit.ContentWrapper>
        <KeyboardScroll
          style={styles.form}
          contentContainerStyle={styles.scroll}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          bottomOffset={60}
        >
          {currentProfile ? (
            <Kit.Title isLong>
              <Kit.TitleHighlight>{currentProfile.firstName}</Kit.TitleHighlight>, what&apos;s the {oneGoal}{' '}
              that would change everything for you?
            </Kit.Title>
          ) : (
            <Kit.Title isLong>What&apos;s the {oneGoal} that would change everything for you?</Kit.Title>
          )}
          <Text style={styles.subtitle}>Be specific.</Text>
          <Inert when={isBusy}>
            <Text style={styles.label}>{GOAL}</Text>
            <LongAnswer label={GOAL} value={goal} onChange={type} />
            <Text style={styles.label}>{DEADLINE}</Text>
            <DateField
              label={DEADLINE}
              placeholder="Pick a deadline..."
              value={deadline}
              onChange={setDeadline}
            />
          </Inert>
        </KeyboardScroll>
      </Kit.ContentWrapper>
    </StepFrame>
  );
}

/**
 * `form` ends `COMMIT_HEIGHT` above the bottom, which leaves room for the commit control that is
 * passed to the frame as `over`.
 */
const styles = StyleSheet.create({
  form: { marginBottom: COMMIT_HEIGHT },
  scroll: { paddingTop: IS_SHORT_SCREEN ? 20 : 28, paddingBottom: 20 },
  subtitle: { ...font.paragraph, marginTop: 8, color: COLORS.greys.dark },
  label: { ...font.paragraphBold, marginTop: 20, marginBottom: 10, color: COLORS.white },
});
