/*
 * Runs the survey parser on small surveys built by helpers and checks three things: how stored
 * answers are attached and converted, how an answer picks a page's content, and which structures
 * get a survey marked as invalid.
 */
import { captureLog } from '@/utils/log';
import { parseSurvey } from './parser';
import type { QuestionAnswers, SurveyPage } from './types';

// Gives the log a receiver that does nothing, since several cases hand the parser data that it
// refuses.
beforeAll(() => captureLog(() => {}));

const weight = {
  key: 'weight',
  type: 'freeText',
  measurementUnit: {
    units: [
      { value: 'kg', displayedAs: 'kg' },
      { value: 'lbs', displayedAs: 'lbs' },
    ],
    savedAs: 'kg',
    conversionRatios: { kg: { lbs: 2.20462 } },
  },
};
const questionPage = {
  type: 'question',
  data: {
    questions: [{ key: 'q', type: 'userPersona', text: 'How heavy?', hide: null, responses: [weight] }],
  },
};
/**
 * Wraps the pages in a single section, with the members around them filled in, so that a failing
 * case is down to its pages.
 */
const survey = (pages: object[], answers: QuestionAnswers = {}) =>
  parseSurvey({ id: 's', name: 'First', type: 's', duration: 1, sections: [{ type: 'a', pages }], answers });
/**
 * Stores the answer under question `q` and response `weight`, the keys by which the parser matches
 * it to the question page.
 */
const answersOf = (answer: object) => {
  const [page] = survey([questionPage], { q: { weight: answer } }).sections[0].pages;
  return page.type === 'question' ? page.data.questions[0].answers : undefined;
};
const inPounds = { chosen: 'lbs', savedAs: 'kg', displayedAs: 'lbs' };

// 70 × 2.20462 is 154.32 and 72.5 × 2.20462 is 159.83, each expected with one decimal; a decimal
// comma is read as a point. Text that is no number keeps its data and its stored display.
it.each([
  ['70', { data: '154.3', display: '154.3 lbs' }],
  ['72,5', { data: '159.8', display: '159.8 lbs' }],
  ['about 70', { data: 'about 70', display: 'stored' }],
])('shows the stored amount "%s" in the unit that the member chose', (data, expected) => {
  expect(answersOf({ data, display: 'stored', measurementUnit: inPounds })).toMatchObject([
    { responseKey: 'weight', ...expected },
  ]);
});

it('leaves an amount alone that is stored as chosen, and drops answers to responses that are gone', () => {
  const [page] = survey([questionPage], {
    q: { weight: { data: '70', measurementUnit: { ...inPounds, chosen: 'kg' } }, gone: { data: 'x' } },
  }).sections[0].pages as Extract<SurveyPage, { type: 'question' }>[];
  // On a list `toMatchObject` compares the length too, so a surviving `gone` answer would fail
  // here.
  expect(page.data.questions[0].answers).toMatchObject([{ data: '70' }]);
});

describe('pages that follow an answer', () => {
  const page = {
    type: 'breakScreen',
    dynamicContentKey: 'weight',
    dynamicContent: { much: { data: { key: 'k', type: 'breakScreen', text: 'Much' } } },
    defaultContent: { data: { key: 'k', type: 'breakScreen', text: 'Any', imagePath: 'a/b.png' } },
  };
  // No page asks question `q`; the content is found all the same, because the parser looks for the
  // response key across the stored questions.
  const textFor = (data: string) => {
    const [shown] = survey([page], { q: { weight: { data } } }).sections[0].pages;
    return shown.type === 'breakScreen' && shown.data.text;
  };

  it('takes the content of the answer, else the default one', () => {
    expect([textFor('much'), textFor('little')]).toEqual(['Much', 'Any']);
  });

  // With neither an answer nor a default, the page's data becomes an empty record, which the check
  // of break screens refuses.
  it('can’t show a survey with a page that is left without content', () => {
    expect(survey([{ ...page, defaultContent: undefined }]).hasInvalidStructure).toBe(true);
  });
});

it.each([
  [[]],
  [[{ type: 'film', data: {} }]],
  [[{ type: 'question', data: { questions: [{ key: 'q' }] } }]],
])('marks a survey with the pages %j', (pages) => expect(survey(pages).hasInvalidStructure).toBe(true));

it('marks an answer without a survey', () =>
  expect(parseSurvey(undefined)).toEqual({ hasInvalidStructure: true }));
