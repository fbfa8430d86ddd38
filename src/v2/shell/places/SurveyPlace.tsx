/*
 * Draws the survey and passes each change of its answers to the shell's diagnostic, which outlives
 * this page.
 */
import { useState } from 'react';

import { DiagnosticSurveyScreen } from '@/v2/shell/shellScreens';
import type { Shell } from '@/v2/shell/useShell';

export function SurveyPlace({ shell }: { shell: Shell }) {
  const { diagnostic, places } = shell;
  // Taken once, when the page mounts: what `setAnswers` changes later doesn't alter the screen's
  // starting point.
  const [initialAnswers] = useState(diagnostic.answers);
  return (
    <DiagnosticSurveyScreen
      initialAnswers={initialAnswers}
      onAnswersChange={diagnostic.setAnswers}
      onBack={() => places.close('survey')}
      onFinish={diagnostic.finish}
    />
  );
}
