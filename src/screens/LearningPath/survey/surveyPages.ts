import { resolveDynamicPage } from '@/api/surveys/parser';
import type { FormQuestion, QuestionAnswer, Survey, SurveyPage } from '@/api/surveys/types';

/** The pages of all sections in one row. */
export const processSurveyIntoPages = ({ sections }: Survey): SurveyPage[] =>
  sections.flatMap(({ pages }) => pages ?? []);

export const questionsOf = (data?: SurveyPage['data']): FormQuestion[] =>
  (data && 'questions' in data && data.questions) || [];

const isShown = ({ hide }: FormQuestion) => !hide;
export const hasData = ({ data }: QuestionAnswer) => !!data;

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

export const getResponsesCountForPageData = (data?: SurveyPage['data']) =>
  sum(
    questionsOf(data)
      .filter(isShown)
      .map(({ responses = [] }) => responses.length),
  );

export const getDynamicContentWithMostResponsesFromDataResponsesCount = (
  contents: SurveyPage['dynamicContent'],
) => Math.max(0, ...Object.values(contents ?? {}).map(({ data }) => getResponsesCountForPageData(data)));

const isComplete = (page: SurveyPage) =>
  questionsOf(page.data).every(
    ({ hide, responses = [], answers = [] }) =>
      hide || (responses.length > 0 && responses.length === answers.length && answers.every(hasData)),
  );

/** A member goes on at the last page that they answered. */
export function processResumeSurveyInitialPosition(pages: readonly SurveyPage[]) {
  const open = pages.slice(0, -1).findIndex((page) => !isComplete(page));
  return Math.max(0, open < 0 ? pages.length - 1 : open - 1);
}

export function calculateCurrentSection({ sections }: Survey, pageIndex: number) {
  let pagesSoFar = 0;
  const at = sections.findIndex(({ pages }) => (pagesSoFar += pages?.length ?? 0) > pageIndex);
  return Math.max(0, at);
}

/** How many answers each section asks for. */
const sectionTotals = ({ sections }: Survey) =>
  sections.map(({ pages }) =>
    sum(
      (pages ?? []).map(({ data, dynamicContent }) => {
        if (!questionsOf(data).length) return 0;
        return (
          getResponsesCountForPageData(data) ||
          getDynamicContentWithMostResponsesFromDataResponsesCount(dynamicContent)
        );
      }),
    ),
  );

/** What the head of the survey shows. */
export function surveyProgress(survey: Survey, pageIndex: number) {
  const totals = sectionTotals(survey);
  const section = calculateCurrentSection(survey, pageIndex);
  const seen = processSurveyIntoPages(survey).slice(0, pageIndex + 1);
  const answered = sum(
    seen.flatMap(({ data }) =>
      questionsOf(data)
        .filter(isShown)
        .map(({ answers = [] }) => answers.filter(hasData).length),
    ),
  );
  const all = sum(totals);
  return {
    totals,
    percent: all ? Math.round((answered / all) * 100) : 0,
    answeredInSection: answered - sum(totals.slice(0, section)),
  };
}

/** The answer takes the place of the one to the same response. */
export const getUpdatedQuestionAnswers = (answer: QuestionAnswer, answers: QuestionAnswer[] = []) =>
  answers.some(({ responseKey }) => responseKey === answer.responseKey)
    ? answers.map((each) => (each.responseKey === answer.responseKey ? { ...each, ...answer } : each))
    : [...answers, answer];

const changePages = (survey: Survey, change: (page: SurveyPage, section: number) => SurveyPage): Survey => ({
  ...survey,
  sections: survey.sections.map((section, index) => ({
    ...section,
    pages: section.pages?.map((page) => change(page, index)),
  })),
});

/** The first page with the question, looked for where the member is and then everywhere. */
function placeOf(survey: Survey, key: string, section: number) {
  const asks = (page: SurveyPage) => questionsOf(page.data).some((question) => question.key === key);
  return survey.sections[section]?.pages?.find(asks) ?? processSurveyIntoPages(survey).find(asks);
}

/** The survey with this answer, and with the pages that depend on it. Pages that don't change stay the same records. */
export function processSurveyWithNewAnswer(
  survey: Survey,
  section: number,
  { key }: Pick<FormQuestion, 'key'>,
  answer: QuestionAnswer,
): Survey {
  const place = placeOf(survey, key, section);
  const held = questionsOf(place?.data)
    .find((question) => question.key === key)
    ?.answers?.find(({ responseKey }) => responseKey === answer.responseKey);
  const follows = hasData(answer) && answer.data !== held?.data;
  return changePages(survey, (page) => {
    if (page === place && page.type === 'question') {
      const questions = page.data.questions.map((question) =>
        question.key === key
          ? { ...question, answers: getUpdatedQuestionAnswers(answer, question.answers) }
          : question,
      );
      return { ...page, data: { ...page.data, questions } };
    }
    // A page is made anew only when the choice has changed: otherwise the answers on it would be lost.
    return follows && page.dynamicContentKey && page.dynamicContentKey === answer.responseKey
      ? resolveDynamicPage(page, { [key]: { [page.dynamicContentKey]: answer } })
      : page;
  });
}
