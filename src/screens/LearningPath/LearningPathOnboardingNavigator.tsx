/*
 * Hosts the three steps from answering a survey, through the analysis, to the finished path, as a
 * stack of its own. It first checks that the route brought a usable survey. Without one it draws
 * nothing, shows an error message and leaves, so none of the steps is mounted with a survey that
 * is lost or broken.
 */
import { use, useEffect, useEffectEvent } from 'react';
import { createStackNavigator } from '@react-navigation/stack';

import type { Survey } from '@/api/surveys/types';
import { ToastContext } from '@/contexts/ToastContext';
import { ScreenFrame } from '@/device/inert/ScreenFrame';
import { enterShell } from '@/navigation/navigationRef';
import type { LearningPathParams, RootScreenProps } from '@/navigation/routes';
import {
  modalAnimationOptions,
  nestedScreenOptions,
  pushAnimationsAndDisableGesture,
} from '@/navigation/transitions';
import { getProjectErrorForCode } from '@/utils/errors';
import { LearningPathAnalysis } from './analysis/LearningPathAnalysis';
import { LearningPathOverview } from './overview/LearningPathOverview';
import { SurveyForm } from './survey/SurveyForm';

const Stack = createStackNavigator<LearningPathParams>();

/** From a survey to the growth path that it makes. */
export default function LearningPathOnboardingNavigator({
  route,
  navigation,
}: RootScreenProps<'LearningPath'>) {
  const { showToast } = use(ToastContext);
  // The survey sits one level deeper, in the params meant for the nested screen. Each level may be
  // absent, and the empty object at the end then leaves `survey` undefined.
  const { survey } = (route.params as { params?: { survey?: Survey } } | undefined)?.params ?? {};
  // After a reload in the browser the route has no survey any more. And a survey with an invalid structure would end at
  // a question that can't be answered.
  const isLost = !survey || survey.hasInvalidStructure;
  // As an effect event it can use the current toast and navigation without making the effect below
  // run again when they change.
  const leave = useEffectEvent(() => {
    showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());
    // After a reload there may be no screen to go back to, hence the other way out.
    if (navigation.canGoBack()) navigation.goBack();
    else enterShell();
  });
  useEffect(() => {
    if (isLost) leave();
  }, [isLost]);
  // The effect leaves only after this render, so something harmless has to be returned until then.
  if (isLost) return null;
  return (
    <Stack.Navigator
      screenOptions={nestedScreenOptions}
      screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
    >
      <Stack.Screen name="SurveyForm" component={SurveyForm} options={modalAnimationOptions} />
      <Stack.Screen
        name="LearningPathAnalysis"
        component={LearningPathAnalysis}
        options={pushAnimationsAndDisableGesture}
      />
      <Stack.Screen
        name="LearningPathOverview"
        component={LearningPathOverview}
        options={pushAnimationsAndDisableGesture}
      />
    </Stack.Navigator>
  );
}
