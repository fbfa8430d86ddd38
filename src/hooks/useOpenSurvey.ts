import { use } from 'react';
import { useNavigation } from '@react-navigation/native';

import type { Survey } from '@/api/surveys/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';

/** Opens a survey and reports from where. False when there is none that can be opened. */
export function useOpenSurvey(context: 'account' | 'learningPath' | 'OnboardingStartHere') {
  const { sendEvent } = use(AnalyticsContext);
  const { navigate } = useNavigation();
  return (survey?: Survey | null) => {
    if (!survey?.type) return false;
    navigate('LearningPath', { screen: 'SurveyForm', params: { survey } });
    const { id, name, type } = survey;
    void sendEvent(EVENTS.survey_open({ context, surveyIdentifier: id, surveyName: name, surveyType: type }));
    return true;
  };
}
