/*
 * Runs a survey as a row of pages with a progress bar, a title and ways back and out. The hook
 * useSurveyForm supplies the working copy of the survey, the pages, the position and the handlers;
 * this component hands them to the page being drawn and has no state of its own for them. Answers
 * and actions go from a page back into the hook, whose new values then move the row and the bar.
 * When the survey is completed, the finished copy goes on to the analysis screen.
 */
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';
import type { StackScreenProps } from '@react-navigation/stack';

import { ProjectAccessoryView } from '@/components/form/ProjectAccessoryView';
import { useProjectAccessoryView } from '@/components/form/useProjectAccessoryView';
import { PageRow } from '@/components/frame/PageRow';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import type { LearningPathParams } from '@/navigation/routes';
import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { COLORS } from '@/theme/colors';
import { STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { FormProgressBar } from './FormProgressBar';
import { LearningPathGradient } from './LearningPathGradient';
import { FOOT_HEIGHT } from './pages/pageStyles';
import { SurveyFormPage } from './pages/SurveyFormPage';
import { useSurveyForm } from './useSurveyForm';
import { useSurveyProgressAnalytics } from './useSurveyProgressAnalytics';

/** A survey of the backend, page by page. */
export function SurveyForm({ route, navigation }: StackScreenProps<LearningPathParams, 'SurveyForm'>) {
  const { survey } = route.params;
  // The remaining handlers stay together in ways and are passed on from there. Read the survey's
  // sections from localSurvey and not from the route's survey, which is only what the form was
  // opened with.
  const { localSurvey, pages, currentPageIndex, currentSectionIndex, progress, onExitSurveyForm, ...ways } =
    useSurveyForm(survey, {
      onCompleted: (finished) => navigation.navigate('LearningPathAnalysis', { survey: finished }),
      leave: () => navigation.goBack(),
    });
  const { handleSurveyProgressEvents } = useSurveyProgressAnalytics(survey);
  // The bar above the keyboard only closes it here. It can't lead to other fields, because they change with the page.
  const noField = useRef<TextInput>(null);
  const accessory = useProjectAccessoryView('surveyFormMultipleQuestionsPageId', [noField], true);

  // Runs after the first render and again when the percentage changes, so an answer that leaves it
  // the same reports nothing. The handler is a dependency too: a new function on each render would
  // make this run each time.
  useEffect(
    () => handleSurveyProgressEvents(progress.percent),
    [handleSurveyProgressEvents, progress.percent],
  );

  // The index has to point at an existing page, since the type is read without a check; an empty
  // list of pages would throw here.
  const isQuestion = pages[currentPageIndex].type === 'question';
  // Reads like "40% - Sleep". A section without a title leaves the part after the dash empty
  // instead of showing "undefined".
  const title = `${progress.percent}% - ${localSurvey.sections[currentSectionIndex].title ?? ''}`;
  // The first page has no way back, only the way out. Title and bar appear just on question pages.
  // The bar takes the count of answered questions as it is, which is why it has hasInitialBarPill:
  // at 0 answers a dot marks the section.
  return (
    <ProjectScreenContainer
      hasSimpleBack={currentPageIndex > 0}
      onBack={currentPageIndex > 0 ? ways.onBackPress : undefined}
      hasSimpleDismiss
      onDismiss={onExitSurveyForm}
      navBackgroundColor={isQuestion ? COLORS.blues.darker : COLORS.blues.royalLight}
      title={isQuestion ? title : undefined}
    >
      <LearningPathGradient />
      <View style={isQuestion ? styles.progress : styles.head}>
        {isQuestion && (
          <FormProgressBar
            current={progress.answeredInSection}
            currentSection={currentSectionIndex}
            sectionsLengths={progress.totals}
            hasInitialBarPill
          />
        )}
      </View>
      <PageRow
        items={pages}
        // Pages are told apart by their place, because an answer may change what a page holds while it is open.
        keyOf={(_, at) => `${at}`}
        index={currentPageIndex}
        render={(page) => (
          <SurveyFormPage
            page={page}
            accessory={accessory}
            onQuestionResponse={ways.onQuestionResponse}
            onActionPress={ways.onActionPress}
          />
        )}
      />
      <MessageFoot height={FOOT_HEIGHT} />
      <ProjectAccessoryView {...accessory} actionText="Dismiss" onCallToAction={() => Keyboard.dismiss()} />
    </ProjectScreenContainer>
  );
}

/**
 * Used by both styles below, so that the content doesn't jump in height between pages with and
 * without the bar.
 */
const PROGRESS_HEIGHT = 5;

const styles = StyleSheet.create({
  progress: { height: PROGRESS_HEIGHT, backgroundColor: COLORS.blues.darker },
  // For pages without a progress bar: they begin at the same height as the others.
  head: { height: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE + PROGRESS_HEIGHT },
});
