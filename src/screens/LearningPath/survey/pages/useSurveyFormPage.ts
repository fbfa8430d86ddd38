/*
 * Gives a form page its layout, the state of its button and the handler for its controls' reports.
 * All of it is worked out from `page` at each render, with no state kept between.
 */
import type { FormQuestion, SurveyPage } from '@/api/surveys/types';
import { processAnswerForSavedAsVsChosen } from '@/api/surveys/units';
import type { AnswerReport } from '@/screens/LearningPath/survey/createSurveyRun';
import {
  isContinueDisabled,
  processPageQuestionsWithUniformMeasurementUnitAnswers,
} from '@/screens/LearningPath/survey/pageAnswers';
import { pageLayoutOf } from '@/screens/LearningPath/survey/pageLayout';
import type { ResponseReport } from '@/screens/LearningPath/survey/responses/types';
import { questionsOf } from '@/screens/LearningPath/survey/surveyPages';

/**
 * What a page does with its answers. Each is passed on as it was typed, and beside it in the unit in which it is
 * stored.
 */
export function useSurveyFormPage(page: SurveyPage, save?: (report: AnswerReport) => void) {
  const send = (question: FormQuestion, answer: AnswerReport['answer']) => {
    const response = question.responses?.find(({ key }) => key === answer.responseKey);
    save?.({ question, answer, answerForSave: processAnswerForSavedAsVsChosen(answer, response) });
  };
  return {
    isContinueDisabled: isContinueDisabled(page),
    pageLayout: pageLayoutOf(page),
    onQuestionResponse: (question: FormQuestion, report: ResponseReport) => {
      // A report without an answer is taken as a change of unit.
      if (report.answer) return send(question, report.answer);
      const changed = processPageQuestionsWithUniformMeasurementUnitAnswers(
        questionsOf(page.data),
        report.newMeasurementUnitForAllAnswers,
      );
      // Sends every answer of the page, also those the unit doesn't touch: two amounts and one
      // radio make three saves. An amount not typed yet goes out with empty data, which keeps its
      // new unit.
      for (const each of changed) each.answers?.forEach((answer) => send(each, answer));
    },
  };
}
