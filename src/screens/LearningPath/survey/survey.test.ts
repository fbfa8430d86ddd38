/*
 * Checks the survey's pure functions: where it opens, how progress is counted, how an answer
 * changes dependent pages, what counts as an answer, how units and texts are replaced, and when
 * progress is reported. The small builders at the top make questions, pages and surveys with just
 * the fields these functions read, hence the casts. The tests call the functions directly, without
 * rendering a screen.
 */
import type { QuestionAnswer, Survey, SurveyPage } from '@/api/surveys/types';
import { clock } from '@/utils/clock';
import { isContinueDisabled, processPageQuestionsWithUniformMeasurementUnitAnswers } from './pageAnswers';
import { processReplaceKeysFromText } from './questionText';
import {
  calculateCurrentSection,
  processResumeSurveyInitialPosition,
  processSurveyIntoPages,
  processSurveyWithNewAnswer,
  questionsOf,
  surveyProgress,
} from './surveyPages';
import { createProgressReports } from './useSurveyProgressAnalytics';

/**
 * Leaving data out gives a question without answers, while null gives an answer that was taken
 * back. Fields in more come last and replace the defaults, such as the type of the response.
 */
const question = (key: string, data?: string | null, more: object = {}) => ({
  key,
  type: 'pillarSurvey',
  text: key,
  responses: [{ key: `${key}-response`, type: 'radio' }],
  answers: data === undefined ? undefined : [{ responseKey: `${key}-response`, data }],
  ...more,
});
const asks = (...questions: ReturnType<typeof question>[]) =>
  ({ type: 'question', data: { questions } }) as SurveyPage;
/**
 * A page without questions, which counts as complete when the opening page is looked for.
 */
const says = { type: 'breakScreen', data: { key: 'b', type: 'breakScreen', text: 'Hello' } } as SurveyPage;
/**
 * Each argument is the list of pages of one section.
 */
const surveyOf = (...sections: SurveyPage[][]) =>
  ({ id: 's', sections: sections.map((pages) => ({ type: 't', pages })) }) as unknown as Survey;

// The search goes for the first incomplete page and opens the one before it. In the second case
// that is index 3, so 2 is expected. The last page is left out of the search: if all before it are
// complete, the survey opens there, as in the third case. A result below 0 becomes 0, and hidden
// questions don't hold anything up.
it.each([
  ['nothing is answered', [asks(question('a')), asks(question('b'))], 0],
  [
    'the fourth page is open',
    [says, asks(question('a', '1')), asks(question('b', '1')), asks(question('c')), says],
    2,
  ],
  ['all but the last page is answered', [asks(question('a', '1')), asks(question('b'))], 1],
  ['an answer was taken back', [says, asks(question('a', null)), says], 0],
  ['a question without answers is hidden', [asks(question('a', undefined, { hide: true })), says], 1],
])('opens at the last page that was answered when %s', (_, pages, expected) => {
  expect(processResumeSurveyInitialPosition(pages)).toBe(expected);
});

// The sections ask for 4 and 6 answers. Up to page 2 three of these ten are given, which makes 30
// percent. The first section has three pages, so index 2 still belongs to it and index 3 opens the
// second.
it('counts what is answered, by section', () => {
  const survey = surveyOf(
    [says, asks(question('a', '1'), question('b', '1')), asks(question('c', '1'), question('d'))],
    [asks(...['e', 'f', 'g', 'h', 'i', 'j'].map((key) => question(key)))],
  );
  expect(surveyProgress(survey, 2)).toEqual({ totals: [4, 6], percent: 30, answeredInSection: 3 });
  expect([0, 2, 3].map((page) => calculateCurrentSection(survey, page))).toEqual([0, 0, 1]);
});

describe('a page that follows an answer', () => {
  // Content for the follower: a page body with one question, whose key shows which content was
  // picked.
  const goal = (key: string) => ({ data: { questions: [question(key)] } });
  // The dynamicContentKey is the key of the response, not of the question. It has to equal the
  // responseKey in choose below, or the page wouldn't follow.
  const follower = {
    ...asks(),
    dynamicContentKey: 'pillar-response',
    dynamicContent: { physical: goal('run'), financial: goal('save') },
    defaultContent: goal('any'),
  } as SurveyPage;
  const start = surveyOf([asks(question('pillar'))], [follower]);
  // The 0 is the section in which the question is looked for first.
  const choose = (survey: Survey, data: string) =>
    processSurveyWithNewAnswer(survey, 0, { key: 'pillar' }, { responseKey: 'pillar-response', data });
  // Index 1 is the follower, the only page of the second section.
  const shown = (survey: Survey) => questionsOf(processSurveyIntoPages(survey)[1].data)[0];

  it('changes with it', () => {
    // 'else' has no entry in dynamicContent, so defaultContent is shown.
    const physical = choose(start, 'physical');
    expect(
      [physical, choose(physical, 'financial'), choose(physical, 'else')].map((each) => shown(each).key),
    ).toEqual(['run', 'save', 'any']);
  });

  it('keeps what was answered on it when the same choice is made again', () => {
    const answer = { responseKey: 'run-response', data: '10 km' };
    // The answer to 'run' is stored in section 1, on the page that the first choice has made.
    const answered = processSurveyWithNewAnswer(choose(start, 'physical'), 1, { key: 'run' }, answer);
    // Choosing 'physical' again leaves the data of the pillar answer as it was, so the follower
    // isn't resolved anew and '10 km' stays.
    expect(shown(choose(answered, 'physical')).answers).toEqual([answer]);
  });
});

// For numberedText a zero in any spelling here and a blank count as no answer, while a comma as
// decimal sign is accepted.
it.each<[string | null, string, boolean]>([
  ['', 'radio', true],
  ['yes', 'radio', false],
  ['0.0', 'numberedText', true],
  [' ', 'numberedText', true],
  ['2,5', 'numberedText', false],
  [null, 'numberedText', true],
])('takes %j in a %s as no answer: %s', (data, type, expected) => {
  const page = asks(question('a', data, { responses: [{ key: 'a-response', type }] }));
  expect(isContinueDisabled(page)).toBe(expected);
});

it('switches the unit of every amount that is stored alike, and keeps the numbers', () => {
  // The unit sits on the response, and savedAs decides which amounts belong together.
  const amount = (key: string, savedAs: string, answers?: QuestionAnswer[]) =>
    question(key, undefined, {
      responses: [{ key, type: 'numberedText', measurementUnit: { units: [], savedAs } }],
      answers,
    });
  const pounds = { chosen: 'lbs', savedAs: 'kg', displayedAs: 'lbs' };
  const dollars = { responseKey: 'savings', data: '5', display: '5 $' };
  // The new unit is stored as 'kg', so both weights take it and the dollars stay the same. The
  // number isn't converted: '70 kg' becomes '70 lbs'. An amount not yet given gets an answer with
  // empty data, which holds the unit until a number is typed.
  const changed = processPageQuestionsWithUniformMeasurementUnitAnswers(
    [
      amount('weight', 'kg', [{ responseKey: 'weight', data: '70', display: '70 kg' }]),
      amount('goal', 'kg'),
      amount('savings', 'dollar', [dollars]),
    ] as never,
    pounds,
  );
  expect(changed.map(({ answers }) => answers)).toEqual([
    [{ responseKey: 'weight', data: '70', display: '70 lbs', measurementUnit: pounds }],
    [{ responseKey: 'goal', data: '', measurementUnit: pounds }],
    [dollars],
  ]);
});

it('fills texts with what is known of the member, whatever signs it holds', () => {
  // The name contains $& and $1, which String.replace would expand if it were passed as a plain
  // replacement string. It also wins over the 'you' in the last argument, which supplies the goal;
  // the unknown key 'gone' leaves nothing behind.
  const fill = (text: string) =>
    processReplaceKeysFromText(text, { firstName: 'Ka$& $1' } as never, { firstName: 'you', goal: 'rest' });
  expect(fill('{{{firstName}}}, {{{firstName}}}: {{{goal}}}{{{gone}}}')).toBe('Ka$& $1, Ka$& $1: rest');
});

it('reports new heights of the progress, at most every half minute', () => {
  const sent: number[] = [];
  const report = createProgressReports((percent) => sent.push(percent));
  // Pairs of seconds and percent. 20 goes out at once, 40 comes only 10 seconds later and is held
  // back, 30 is below the 40 already reached, and 50 comes 35 seconds after the last report.
  for (const [at, percent] of [
    [0, 20],
    [10, 40],
    [20, 30],
    [35, 50],
  ]) {
    clock.set(at * 1000);
    report(percent);
  }
  // The clock is shared, so it is reset before the check, which may throw.
  clock.reset();
  expect(sent).toEqual([20, 50]);
});
