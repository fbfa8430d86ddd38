import type { Survey } from '@/api/surveys/types';
import { processAnswerForSavedAsVsChosen } from '@/api/surveys/units';

/** The finished survey as it is submitted: every amount in the unit in which it is stored, beside the typed one. */
export const processSurveyForLearningPath = (survey: Survey): Survey => ({
  ...survey,
  sections: survey.sections.map((section) => ({
    ...section,
    pages: section.pages?.map((page) => {
      if (page.type !== 'question') return page;
      const questions = page.data.questions?.map((question) => ({
        ...question,
        answers: question.answers?.map((answer) =>
          processAnswerForSavedAsVsChosen(
            answer,
            question.responses?.find(({ key }) => key === answer.responseKey),
            true,
          ),
        ),
      }));
      return { ...page, data: { ...page.data, questions } };
    }),
  })),
});
