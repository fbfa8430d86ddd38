import { use, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { NotificationsContext } from '@/contexts/NotificationsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useNoWayBack } from '@/device/back';
import { Gradient } from '@/device/gradient/Gradient';
import { ProgressRing } from '@/device/progressRing/ProgressRing';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { isNeverAskedForNotifications } from '@/onboarding/kit/isNeverAskedForNotifications';
import { storeAnswer } from '@/onboarding/kit/storeAnswer';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { advance, ANALYSIS_QUESTIONS, buildTitleLines, type Progress, type TitleLine } from './analysis';
import { AnalysisQuestion, type Answer } from './AnalysisQuestion';
import { AnalysisTitle } from './AnalysisTitle';
import { IS_SHORT_SCREEN } from './NewOnboardingV40Components';
import { V40_SCREEN_NAMES } from './texts';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT_TRIMMED_STRICT, STATUS_BAR_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';

const step = {
  route: 'NewOnboardingV40Step9',
  screenName: V40_SCREEN_NAMES.analysis,
  tag: '[V40 STEP9]',
} as const;

const TICK_MS = 80;
const DONE_MS = 1500;

/** Builds the member's path before their eyes, and asks them twice whether they mean it. */
export default function Step9Analysis({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step9'>) {
  const { currentProfile, refreshProfile } = use(ProfileContext);
  const { justCheckForNotificationsPermissions } = use(NotificationsContext);
  const { setUserProperty } = use(AnalyticsContext);
  const { report } = useOnboardingStep(step);
  const [lines, setLines] = useState<TitleLine[]>([]);
  const [progress, setProgress] = useState<Progress>({ count: 0 });
  const [answers, setAnswers] = useState<readonly Answer[]>([]);
  const isDone = progress.count >= 100;
  useNoWayBack();

  const readAnswers = useEffectEvent(async () => {
    const held = currentProfile;
    // The steps before wrote to the backend only.
    const fresh = await refreshProfile('step9Analysis').catch(() => undefined);
    return buildTitleLines((fresh ?? held)?.firstName, fresh?.onboarding ?? held?.onboarding ?? undefined);
  });

  const leave = useEffectEvent(async () => {
    const [achievable = 'skipped', committed = 'skipped'] = answers;
    setUserProperty(TRAITS.goal_achievable_answer(achievable));
    setUserProperty(TRAITS.goal_commitment_answer(committed));
    if (currentProfile) {
      void storeAnswer(currentProfile.id, 'goal_achievable_answer', achievable);
      void storeAnswer(currentProfile.id, 'goal_commitment_answer', committed);
    }
    report({ completed: true, interrupt1Answer: answers[0], interrupt2Answer: answers[1] });
    const isNeverAsked = await isNeverAskedForNotifications(justCheckForNotificationsPermissions);
    navigation.navigate(isNeverAsked ? 'OnboardingNotifications' : 'NewOnboardingV40Step10');
  });

  useEffect(() => void readAnswers().then(setLines), []);

  useEffect(() => {
    const timer = isDone
      ? setTimeout(() => void leave(), DONE_MS)
      : setInterval(() => setProgress(advance), TICK_MS);
    return () => clearTimeout(timer);
  }, [isDone]);

  function onAnswer(answer: Answer) {
    setAnswers([...answers, answer]);
    setProgress(({ count }) => ({ count }));
  }

  return (
    <Gradient
      colors={[COLORS.blue, COLORS.blues.medium, COLORS.blues.veryDark]}
      locations={[0, 0.35, 1]}
      angle={180}
      style={styles.screen}
    >
      <View style={styles.title}>{!!lines.length && <AnalysisTitle lines={lines} />}</View>
      <ProgressRing
        size={RING}
        strokeWidth={14}
        progress={progress.count / 100}
        color={COLORS.blue}
        trackColor={COLORS.utility.darkBlueTransparentBackground}
        label="Building your path"
      >
        {isDone ? (
          <Animated.View entering={ZoomIn.duration(350)} role="img" aria-label="Done">
            <Svg width={84} height={84} viewBox="0 0 84 84" fill="none">
              <Path
                d="M20 44l15 15 30-33"
                stroke={COLORS.white}
                strokeWidth={8}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            </Svg>
          </Animated.View>
        ) : (
          <Text style={styles.percent}>{`${progress.count}%`}</Text>
        )}
      </ProgressRing>
      {progress.open !== undefined && (
        <AnalysisQuestion question={ANALYSIS_QUESTIONS[progress.open].question} onAnswer={onAnswer} />
      )}
    </Gradient>
  );
}

const RING = IS_SHORT_SCREEN ? 200 : 248;

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingTop: STATUS_BAR_HEIGHT + (IS_SHORT_SCREEN ? 32 : 64),
    paddingBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + (IS_SHORT_SCREEN ? 40 : 96),
    paddingHorizontal: 24,
  },
  title: { flex: 1, width: '100%', maxWidth: 480 },
  percent: {
    ...font.h0,
    fontSize: 56,
    letterSpacing: -1.5,
    fontVariant: ['tabular-nums'],
    color: COLORS.white,
  },
});
