/*
 * Sends the progress of a survey to analytics, thinned out by a small closure that remembers the
 * highest percent and the time of the last report. The hook makes this closure once per mounted
 * component, so both last as long as the component does.
 */
import { use, useState } from 'react';

import type { Survey } from '@/api/surveys/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';

const BETWEEN_REPORTS_MS = 30_000;

/** Decides which steps of a member's progress are worth a report: only new heights, and not too often. */
export function createProgressReports(send: (percent: number) => void) {
  let highest = 0;
  let reportedAt: number | undefined;
  return (percent: number) => {
    // An equal percent passes, so a height that came too early can still be reported later.
    if (percent < highest) return;
    // Raised before the time is checked: a height that is held back still blocks lower ones after
    // it.
    highest = percent;
    const now = clock.now();
    // The first report has no predecessor and goes out without a wait.
    if (reportedAt !== undefined && now - reportedAt < BETWEEN_REPORTS_MS) return;
    reportedAt = now;
    send(percent);
  };
}

export function useSurveyProgressAnalytics({ id, name, type }: Survey) {
  const { sendEvent } = use(AnalyticsContext);
  // Made again at each render, the closure would forget its height and time. It keeps the id, name
  // and type of the first render.
  const [handleSurveyProgressEvents] = useState(() =>
    createProgressReports(
      (progress) =>
        void sendEvent(
          EVENTS.survey_progress({
            surveyIdentifier: id,
            surveyName: name,
            surveyType: type,
            progress,
          }),
        ),
    ),
  );
  return { handleSurveyProgressEvents };
}
