/*
 * Submits the survey once, plays a counting animation during the wait, and opens the overview with
 * the path that comes back. Two effects run side by side: one waits for the backend and calls
 * `finish`, the other advances `analysis` on a timer. They meet in `isDone`, which `finish` sets
 * and which makes the timer fill the ring to its end. Without a path the member returns to the
 * screen before, and reporting to analytics never blocks the way on.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { StackScreenProps } from '@react-navigation/stack';

import { submitSurveyResults } from '@/api/learningPath';
import type { LearningPath } from '@/api/learningPath/types';
import type { Survey } from '@/api/surveys/types';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { useNoWayBack } from '@/device/back';
import { LiveText } from '@/device/text/LiveText';
import type { LearningPathParams } from '@/navigation/routes';
import { forgetSurveyRun } from '@/screens/LearningPath/survey/createSurveyRun';
import { LearningPathGradient } from '@/screens/LearningPath/survey/LearningPathGradient';
import { processSurveyForLearningPath } from '@/screens/LearningPath/survey/processSurveyForLearningPath';
import { customQuestionTextRenderer, surveyText } from '@/screens/LearningPath/survey/questionText';
import { processSurveyIntoPages, questionsOf } from '@/screens/LearningPath/survey/surveyPages';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { log } from '@/utils/log';
import { AnalysisRing } from './AnalysisRing';
import { firstStep, nextStep } from './analysisSteps';
import { useLearningPathAnalysisForAnalytics } from './useLearningPathAnalysisForAnalytics';

const TICK_MS = 100;
const DONE_MS = 1200;
/**
 * Used both within the title and as the part that the text renderer is given separately, so the
 * two must match.
 */
const YOUR_PATH = 'your growth path...';

type Props = StackScreenProps<LearningPathParams, 'LearningPathAnalysis'>;

/** Sends the finished survey and waits while the backend makes the path. */
export function LearningPathAnalysis({ route, navigation }: Props) {
  const { survey } = route.params;
  const { createsLearningPath } = survey;
  const { currentProfile } = use(ProfileContext);
  const { refreshData } = use(TabsDataContext);
  const { showToast } = use(ToastContext);
  const report = useReport(survey);
  const [analysis, setAnalysis] = useState(() => firstStep(createsLearningPath));
  const [isDone, setDone] = useState(false);
  // Worked out once and kept. The submitting effect depends on this object, so a new one on each
  // render would send the survey again.
  const [submitted] = useState(() => processSurveyForLearningPath(survey));
  useNoWayBack();

  // Reads the profile and the context functions as they are when the answer arrives, without
  // making them dependencies of the submitting effect.
  const finish = useEffectEvent((learningPath?: LearningPath) => {
    if (!learningPath) {
      showToast('Error generating growth path. Please try again.');
      navigation.goBack();
      return;
    }
    // Reached only with a path. After a failure the run is not forgotten here.
    forgetSurveyRun(currentProfile?.id, survey);
    report(submitted, learningPath);
    void refreshData('learningPathAnalysis-success', true);
    setDone(true);
    // Leaves time for the ring to close. It gains 10 a tick once done, so even from 0 it needs ten
    // ticks, or 1000 ms, which fits into the 1200.
    setTimeout(
      () => navigation.navigate('LearningPathOverview', { createsLearningPath, learningPath }),
      DONE_MS,
    );
  });
  useEffect(() => {
    // An answer that comes after unmounting is dropped, so it can't show a toast or navigate from
    // a screen that is gone.
    let isHere = true;
    void submitSurveyResults(submitted).then((path) => isHere && finish(path));
    return () => {
      isHere = false;
    };
  }, [submitted]);

  // Starts a new timer when `isDone` changes, because `tick` holds the value it was made with.
  // Until then the counter gains 1 a tick and stands at 99 after 9.9 seconds, while the ring needs
  // 12 seconds for its 97.
  useEffect(() => {
    const tick = () => setAnalysis((step) => nextStep(step, createsLearningPath, isDone));
    const timer = setInterval(tick, TICK_MS);
    return () => clearInterval(timer);
  }, [isDone, createsLearningPath]);

  const title = `${createsLearningPath ? 'Building' : 'Updating'}\n${YOUR_PATH}`;
  return (
    <ProjectScreenContainer type="justFlex">
      <LearningPathGradient />
      <View style={styles.column}>
        <Text role="heading" aria-level={1} style={[surveyText.title, surveyText.centred]}>
          {customQuestionTextRenderer(title, YOUR_PATH)}
        </Text>
        <View style={styles.ring}>
          <AnalysisRing {...analysis} isDone={isDone} />
          <LiveText style={styles.caption}>{analysis.caption}</LiveText>
        </View>
      </View>
    </ProjectScreenContainer>
  );
}

/** Reports the finished survey. If that fails, it is only logged, and the member gets to the path all the same. */
function useReport(survey: Survey) {
  const analytics = useLearningPathAnalysisForAnalytics(survey);

  // The order is that of the events: the survey as a whole, then every answer, page by page and
  // question by question, then the traits and the update of the path. A throw skips whatever comes
  // after it.
  function send(submitted: Survey, path: LearningPath) {
    analytics.sendSurveyDoneEvent(path);
    for (const { data } of processSurveyIntoPages(submitted))
      for (const question of questionsOf(data))
        question.answers?.forEach((answer) => analytics.sendSurveyAnswerEvents(question, answer));
    analytics.setLearningPathUserProperties(path);
    analytics.sendLearningPathUpdateEvent(path);
  }
  return (submitted: Survey, path: LearningPath) => {
    try {
      // `finish` calls this before it sets `isDone` and plans the navigation. An error that got
      // out would keep the member on this screen, where the way back is blocked.
      send(submitted, path);
    } catch (error) {
      log('[ANALYTICS]', 'The new growth path could not be reported', error);
    }
  };
}

const styles = StyleSheet.create({
  column: { height: '80%', justifyContent: 'space-evenly', alignItems: 'center', paddingHorizontal: 16 },
  ring: { alignItems: 'center' },
  caption: {
    ...font.paragraph,
    minHeight: 42,
    marginTop: 32,
    textAlign: 'center',
    color: COLORS.greys.medium,
  },
});
