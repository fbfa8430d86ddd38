/*
 * Shows the radar and legend of the current path, or a cell that opens the survey while there is
 * none. Both cases are read from the tabs' data, so the section changes over once a path turns up
 * there.
 */
import { use } from 'react';
import { View } from 'react-native';

import { Section } from '@/components/sections/Section';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { useOpenSurvey } from '@/hooks/useOpenSurvey';
import { LearningPathLegend } from '@/screens/LearningPath/radar/LearningPathLegend';
import { LearningPathPentagram } from '@/screens/LearningPath/radar/LearningPathPentagram';
import { SurveyCell } from './SurveyCell';
import { useOpenPathDetails } from './useOpenPathDetails';

/** The member's five pillars, or the survey that finds them out. */
export function LearningPathProgressSection({ title }: { title: string }) {
  const { currentLearningPath, learningPathSection } = use(TabsDataContext);
  const onMore = useOpenPathDetails();
  const openSurvey = useOpenSurvey('account');
  // Without data the survey counts as not started.
  const { survey, initialSurveyStatus = 'notStarted' } = learningPathSection?.data ?? {};
  // The radar's square is pulled in by 32 above and below. An empty title also drops the link to
  // the full results.
  return (
    <Section title={title} allText="Full results" onSeeAll={title ? onMore : undefined}>
      {currentLearningPath ? (
        <>
          <View style={{ marginVertical: -32 }}>
            <LearningPathPentagram learningPath={currentLearningPath} />
          </View>
          <LearningPathLegend learningPath={currentLearningPath} />
        </>
      ) : (
        <SurveyCell status={initialSurveyStatus} onPress={() => openSurvey(survey)} />
      )}
    </Section>
  );
}
