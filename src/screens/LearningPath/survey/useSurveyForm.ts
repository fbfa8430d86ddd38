/*
 * Connects a survey run to the screen. The run, made once, holds the survey and the page index in
 * its store; the hook subscribes to both and derives pages, section and progress from them at
 * every render. Answers and steps go back into the run, which changes the store and so renders the
 * screen again. Leaving early goes through a dialog.
 */
import { use, useState } from 'react';
import { Keyboard } from 'react-native';

import type { Survey } from '@/api/surveys/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { useNoWayBack } from '@/device/back';
import { showAlert } from '@/device/dialogs';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { getProjectErrorForCode } from '@/utils/errors';
import { createSurveyRun } from './createSurveyRun';
import { calculateCurrentSection, processSurveyIntoPages, surveyProgress } from './surveyPages';

/**
 * onCompleted is handed to the run, whereas leave is called here, once the member has confirmed
 * the exit.
 */
type Ways = { onCompleted: (survey: Survey) => void; leave: () => void };

/** The survey on the screen: what it shows, and the ways on, back and out. */
export function useSurveyForm(opened: Survey, { onCompleted, leave }: Ways) {
  const { currentProfile } = use(ProfileContext);
  const { refreshData } = use(TabsDataContext);
  const { showToast } = use(ToastContext);
  // Built at every render, but the run gets just the object of the first one. The callbacks
  // therefore go through useStable, and profileId stays the one known when the survey was opened.
  const helpers = {
    profileId: currentProfile?.id,
    onRefused: useStable(() => showToast(getProjectErrorForCode('genericTryAgain').getUserMessage())),
    onCompleted: useStable(onCompleted),
  };
  // The initializer keeps one run for the life of the screen, so a later change of opened has no
  // effect on it.
  const [run] = useState(() => createSurveyRun(opened, helpers));
  const localSurvey = useStore(run.store, (state) => state.survey);
  const currentPageIndex = useStore(run.store, (state) => state.pageIndex);
  useNoWayBack();

  // The warning depends on whether this survey creates a growth path or updates an existing one.
  const onExitSurveyForm = () =>
    showAlert(
      'Are you sure?',
      localSurvey.createsLearningPath
        ? 'If you close the survey now, you will not have access to a growth path.'
        : 'If you close the survey now, your growth path will not be updated.',
      [
        {
          text: "Yes, I'm sure",
          style: 'destructive',
          onPress: () => {
            // The refresh isn't awaited, so the screen closes without waiting for the network.
            void refreshData('closeSurvey', true);
            leave();
          },
        },
        { text: 'Continue survey', style: 'cancel' },
      ],
    );

  return {
    localSurvey,
    pages: processSurveyIntoPages(localSurvey),
    currentPageIndex,
    currentSectionIndex: calculateCurrentSection(localSurvey, currentPageIndex),
    progress: surveyProgress(localSurvey, currentPageIndex),
    onQuestionResponse: run.answer,
    onExitSurveyForm,
    // A field reports its text when it loses the focus. So the keyboard is closed before the page changes.
    onActionPress: () => {
      Keyboard.dismiss();
      run.goOn();
    },
    onBackPress: () => {
      Keyboard.dismiss();
      // When the run has no page to go back to, the back button asks whether to leave the survey.
      if (!run.goBack()) onExitSurveyForm();
    },
  };
}
