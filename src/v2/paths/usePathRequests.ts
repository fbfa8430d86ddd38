/*
 * Turns request props from the shell into calls on the screen, and reports each as consumed right
 * after. The effects depend on the request alone, while `useEffectEvent` gives them the latest
 * callbacks, so a new callback doesn't repeat a request.
 */
import { useEffect, useEffectEvent } from 'react';

import type { OutcomeGoal } from '@/api/goals/types';
import type { PathCardModel } from '@/v2/catalogue/types';
import type { PathsScreenProps } from './types';

type Requests = Omit<PathsScreenProps, 'onToast' | 'onPlayLesson'>;

type Answers = {
  showPath: (path: PathCardModel) => void;
  showOutcome: (outcome: OutcomeGoal) => void;
  showAll: () => void;
};

/** What other places of the shell ask the tab to show. Each request is taken once. */
export function usePathRequests(requests: Requests, answers: Answers) {
  const { selectedPath, selectedOutcome, openAllRequest } = requests;

  const takePath = useEffectEvent((path: PathCardModel) => {
    answers.showPath(path);
    requests.onConsumeSelectedPathName();
  });
  useEffect(() => {
    if (selectedPath) takePath(selectedPath);
  }, [selectedPath]);

  const takeOutcome = useEffectEvent((outcome: OutcomeGoal) => {
    answers.showOutcome(outcome);
    // Paths and outcomes are reported through the same callback.
    requests.onConsumeSelectedPathName();
  });
  useEffect(() => {
    if (selectedOutcome) takeOutcome(selectedOutcome);
  }, [selectedOutcome]);

  const takeOpenAll = useEffectEvent(() => {
    answers.showAll();
    requests.onConsumeOpenAll();
  });
  // 0 asks for nothing. Another number above 0 opens the list again, even if the count wasn't
  // reset in between.
  useEffect(() => {
    if (openAllRequest) takeOpenAll();
  }, [openAllRequest]);
}
