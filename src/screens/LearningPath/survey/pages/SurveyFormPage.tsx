/*
 * Picks the component for a page: one for break screens, one for a lone question answered on a
 * `numbersPickerWithout7` scale, and the list for all other questions. A page of another type
 * renders nothing.
 */
import type { SurveyPage } from '@/api/surveys/types';
import type { AccessoryRecord } from '@/components/form/useProjectAccessoryView';
import type { AnswerReport } from '@/screens/LearningPath/survey/createSurveyRun';
import { SurveyBreakScreenPage } from './SurveyBreakScreenPage';
import { SurveyFormMultipleQuestionsPage } from './SurveyFormMultipleQuestionsPage';
import { SurveyShowcaseQuestionPage } from './SurveyShowcaseQuestionPage';

type Props = {
  page: SurveyPage;
  accessory: AccessoryRecord;
  onQuestionResponse: (report: AnswerReport) => void;
  onActionPress: () => void;
};

/** A page of the survey by its kind. */
export function SurveyFormPage({ page, accessory, ...ways }: Props) {
  // `ways` holds both callbacks, but a break screen has no answers to report and takes only the
  // way on.
  if (page.type === 'breakScreen')
    return <SurveyBreakScreenPage page={page} onActionPress={ways.onActionPress} />;
  if (page.type !== 'question') return null;
  const { questions } = page.data;
  // Hidden questions count here, too, so a second one sends the page to the list even if it isn't
  // shown.
  const isShowcase = questions.length === 1 && questions[0].responses?.[0]?.type === 'numbersPickerWithout7';
  return isShowcase ? (
    <SurveyShowcaseQuestionPage page={page} {...ways} />
  ) : (
    <SurveyFormMultipleQuestionsPage page={page} accessory={accessory} {...ways} />
  );
}
