/*
 * Lets the member fill in one sentence, an amount and a month with its year, and seal it as their
 * goal. Tapping a value opens one of two pickers, and Done puts the choice both on screen and into
 * the onboarding data, so it is kept before the goal is sealed. Completing the commit animation
 * saves three fields and then opens the analysis with the amount and deadline as route params. The
 * deadline is held as numbers in the state and becomes text through deadlineText when stored,
 * saved or passed on.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { OnboardingContext } from '@/contexts/OnboardingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { Inert } from '@/device/inert/Inert';
import { BalancedText } from '@/device/text/BalancedText';
import type { OnboardingScreenProps } from '@/navigation/routes';
import CommitAnimation from '@/onboarding/kit/CommitAnimation';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import {
  BIG_GOAL_AMOUNTS,
  deadlineText,
  getDefaultAmount,
  getDefaultMonthYear,
  MONTHS,
  notBeforeNow,
  parseStoredMonthYear,
  yearOptions,
} from './bigGoal';
import { BigGoalPicker } from './BigGoalPicker';
import { TOTAL_STEPS } from './texts';

const step = { route: 'NewOnboardingV35Step10', tag: '[V35 STEP10]' } as const;

/**
 * Tells a listed amount from other text by exact comparison; undefined matches nothing.
 */
const isAmount = (text?: string) => BIG_GOAL_AMOUNTS.some((amount) => amount === text);

export default function Step10({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step10'>) {
  const { currentProfile, refreshProfile } = use(ProfileContext);
  const { saveOnboardingData, getOnboardingData } = use(OnboardingContext);
  const { isBusy, goOn, save } = useOnboardingStep(step);
  // Says which picker is open, with undefined for neither. One field for both means they can't be
  // open together, and it also tells onDone whose selection has arrived.
  const [picker, setPicker] = useState<'amount' | 'date'>();
  // Serves as the key of the commit animation: raising it from 0 to 1 makes React drop the old
  // control and mount a new one.
  const [attempt, setAttempt] = useState(0);
  // Holds the stored text as it is, even if it isn't a listed amount; the check comes where
  // `amount` is derived. As that happens on every render, the suggestion can still change when the
  // refreshed profile brings the wealth stage, while an amount the member has picked stays.
  const [chosen, setChosen] = useState(() => getOnboardingData('bg-description'));
  const [deadline, setDeadline] = useState(
    () => parseStoredMonthYear(getOnboardingData('bg-deadline')) ?? getDefaultMonthYear(),
  );
  const scale = useSharedValue(1);
  // Another flow keeps a free text in the same place.
  const amount = (isAmount(chosen) && chosen) || getDefaultAmount(currentProfile?.onboarding?.wealth_stage);

  // The first question's answer decides the suggested amount. It was written to the backend only, so the profile is
  // read again.
  const refresh = useEffectEvent(() => void refreshProfile('v35Step10').catch(() => undefined));
  // Runs once, at mount. A refresh that fails is ignored, and the amount is then suggested from
  // the profile at hand.
  useEffect(() => refresh(), []);

  // Shared by both pickers. The keys read here must match the column keys given below: 'amount' in
  // one, 'month' and 'year' in the other. Values come back as text or number, hence the
  // conversions.
  function onDone(selection: Record<string, string | number>) {
    if (picker === 'amount') {
      const text = String(selection.amount);
      setChosen(text);
      saveOnboardingData({ type: 'bg-description', data: text });
    } else {
      // The month counts from 0, as its option values are indexes into MONTHS: 3 is the fourth
      // month. The same adjusted result goes to the state and to the stored text, so the screen
      // and the onboarding data agree.
      const next = notBeforeNow({ month: Number(selection.month), year: Number(selection.year) });
      setDeadline(next);
      saveOnboardingData({ type: 'bg-deadline', data: deadlineText(next) });
    }
    // The picker doesn't close itself, so this must follow both branches.
    setPicker(undefined);
  }

  const onComplete = () =>
    goOn(async () => {
      // Made once, so the saved deadline and the one handed to the next screen are the same text.
      const bgDeadline = deadlineText(deadline);
      try {
        // The three saves run side by side, and the screen is left once all have succeeded. The
        // first failure rejects the whole, but doesn't cancel the others, so some fields may
        // already be saved when the member tries again; the retry sends all three anew.
        await Promise.all([
          save('bg-deadline', bgDeadline),
          save('bg-resolution', `Be worth ${amount}`),
          save('bg-amount', amount),
        ]);
      } catch (error) {
        // A control that was sealed can't be used again: a new one takes its place.
        setAttempt(attempt + 1);
        // Thrown again so that goOn learns of the failure and the navigation below is skipped.
        throw error;
      }
      // The goal travels along because the analysis can't count on the profile holding it already.
      navigation.navigate('NewOnboardingV35Analysis', { bgAmount: amount, bgDeadline });
    });

  // Without a first name the title drops it together with the comma.
  const name = currentProfile?.firstName;
  return (
    <StepFrame
      number={8}
      total={TOTAL_STEPS}
      over={
        <CommitAnimation key={attempt} tapToComplete onComplete={onComplete} commitAnimationScale={scale} />
      }
    >
      <Kit.ContentWrapper>
        <BalancedText role="heading" aria-level={1} style={styles.title}>
          {name ? `${name}, set your big goal` : 'Set your big goal'}
        </BalancedText>
        <Text style={styles.subtitle}>Tap a value to change it.</Text>
        <Inert when={isBusy} style={styles.goal}>
          <Text style={styles.words}>I will be worth</Text>
          <Pill label="Amount" text={amount} isBig onPress={() => setPicker('amount')} />
          <Text style={styles.words}>by</Text>
          <Pill
            label="Deadline"
            text={`${MONTHS[deadline.month]} ${deadline.year}`}
            onPress={() => setPicker('date')}
          />
        </Inert>
      </Kit.ContentWrapper>
      <BigGoalPicker
        visible={picker === 'amount'}
        title="I will be worth"
        columns={[
          {
            key: 'amount',
            value: amount,
            options: BIG_GOAL_AMOUNTS.map((value) => ({ label: value, value })),
          },
        ]}
        onDone={onDone}
        onClose={() => setPicker(undefined)}
      />
      <BigGoalPicker
        visible={picker === 'date'}
        title="By"
        columns={[
          {
            key: 'month',
            value: deadline.month,
            options: MONTHS.map((month, value) => ({ label: month.slice(0, 3), value })),
          },
          {
            key: 'year',
            value: deadline.year,
            options: yearOptions().map((value) => ({ label: String(value), value })),
          },
        ]}
        onDone={onDone}
        onClose={() => setPicker(undefined)}
      />
    </StepFrame>
  );
}

type PillProps = { label: string; text: string; isBig?: boolean; onPress: () => void };

/**
 * One tappable value of the sentence, with arrows up and down as a hint that it can be changed.
 * The spoken label puts the value before its name, as in '2030, Deadline' for a text of '2030'.
 */
const Pill = ({ label, text, isBig, onPress }: PillProps) => (
  <Pressable
    role="button"
    aria-label={`${text}, ${label}`}
    onPress={onPress}
    style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
  >
    <Text style={isBig ? styles.amount : styles.date}>{text}</Text>
    <Svg width={20} height={28} viewBox="0 0 20 28" fill="none" opacity={0.75}>
      <Path
        d="M4 10l6-6 6 6M4 18l6 6 6-6"
        stroke={BLUE}
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  </Pressable>
);

/**
 * Declared after Pill, which is fine because Pill reads it when it renders, and by then the module
 * has run to its end. Reading it at the top level above this line would throw.
 */
const BLUE = '#4cc3ff';

/**
 * The goal's large type and its margins shrink on short screens, so that the sentence leaves room
 * for the commit control laid over the frame.
 */
const styles = StyleSheet.create({
  title: {
    ...font.h2Bold,
    marginTop: IS_SHORT_SCREEN ? 24 : 40,
    lineHeight: 33,
    textAlign: 'center',
    color: COLORS.white,
  },
  subtitle: { ...font.paragraph, marginTop: 8, textAlign: 'center', color: COLORS.greys.dark },
  goal: { alignItems: 'center', marginTop: IS_SHORT_SCREEN ? 28 : 56 },
  words: { ...font.h3, color: COLORS.white },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  pressed: { opacity: 0.8 },
  amount: {
    ...font.h0,
    fontSize: IS_SHORT_SCREEN ? 46 : 56,
    lineHeight: IS_SHORT_SCREEN ? 64 : 80,
    color: BLUE,
  },
  date: {
    ...font.h1Bold,
    fontSize: IS_SHORT_SCREEN ? 26 : 30,
    lineHeight: IS_SHORT_SCREEN ? 50 : 60,
    color: BLUE,
  },
});
