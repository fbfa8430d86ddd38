import type { FormQuestion, MeasurementUnitChoice, QuestionAnswer, SurveyPage } from '@/api/surveys/types';
import { getUpdatedQuestionAnswers, questionsOf } from './surveyPages';

/** Reads the whole text as one number. A text that is no number isn't zero, and so counts as an answer. */
const isZero = (data: QuestionAnswer['data']) => Number(data ?? 0) === 0;

/** Every response of every visible question needs an answer before the member goes on. */
export const isContinueDisabled = (page: SurveyPage) =>
  page.type === 'question' &&
  questionsOf(page.data).some(({ hide, responses = [], answers = [] }) => {
    if (hide) return false;
    return (
      !responses.length ||
      responses.some(({ key, type }) => {
        const answer = answers.find(({ responseKey }) => responseKey === key);
        if (!answer) return true;
        return type === 'numberedText' ? isZero(answer.data) : !answer.data;
      })
    );
  });

/**
 * A unit that was switched holds for every amount of the page that is stored in the same one. The numbers stay as
 * they were typed.
 */
export const processPageQuestionsWithUniformMeasurementUnitAnswers = (
  questions: readonly FormQuestion[],
  choice: MeasurementUnitChoice,
): FormQuestion[] =>
  questions.map((question) => {
    const alike = (question.responses ?? []).filter(
      ({ measurementUnit }) => measurementUnit?.savedAs === choice.savedAs,
    );
    const answers = alike.reduce((held, { key }) => {
      const typed = held.find(({ responseKey }) => responseKey === key);
      return getUpdatedQuestionAnswers(
        typed
          ? { ...typed, measurementUnit: choice, display: `${typed.data ?? ''} ${choice.displayedAs}` }
          : { responseKey: key, data: '', measurementUnit: choice },
        held,
      );
    }, question.answers ?? []);
    return { ...question, answers };
  });
