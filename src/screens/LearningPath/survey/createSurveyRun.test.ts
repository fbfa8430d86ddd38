/*
 * Checks a survey run with a mocked save and a clock set by hand: what each answer sends, what a
 * press does, and what a second run of the same survey starts with. `setUp` builds a run over two
 * pages with one radio question each. The run's module keeps given answers in a map that outlives
 * a test, so each test uses a survey id of its own.
 */
import { saveResultForQuestion, SURVEY_READ_EVENT } from '@/api/surveys/surveyAnswers';
import type { Survey } from '@/api/surveys/types';
import { clock } from '@/utils/clock';
import { getProjectErrorForCode } from '@/utils/errors';
import { createSurveyRun } from './createSurveyRun';
import { processSurveyIntoPages, questionsOf } from './surveyPages';

// Only the saving is replaced. `SURVEY_READ_EVENT` has to stay real, since the run's module
// listens to it and the last test emits it.
jest.mock('@/api/surveys/surveyAnswers', () => ({
  ...jest.requireActual('@/api/surveys/surveyAnswers'),
  saveResultForQuestion: jest.fn(),
}));
jest.mock('@/api/profile', () => ({ updateProfileDemographics: jest.fn() }));
const save = jest.mocked(saveResultForQuestion);

const page = (key: string) => ({
  type: 'question',
  data: { questions: [{ key, type: 't', text: key, responses: [{ key: `${key}-1`, type: 'radio' }] }] },
});
const survey = (id: string) =>
  ({ id, sections: [{ type: 's', pages: [page('a'), page('b')] }] }) as unknown as Survey;

function setUp(id = 'survey') {
  const onRefused = jest.fn();
  const onCompleted = jest.fn();
  const run = createSurveyRun(survey(id), { profileId: 'iris', onRefused, onCompleted });
  // Read from the store at each call, because every answer puts a new survey there.
  const questions = () =>
    processSurveyIntoPages(run.store.get().survey).flatMap(({ data }) => questionsOf(data));
  const answer = (index: number, data: string) => {
    const question = questions()[index];
    run.answer({ question, answer: { responseKey: `${question.key}-1`, data, display: data } });
  };
  return { run, answer, questions, onRefused, onCompleted };
}

// A save that resolves to undefined counts as accepted. The reset also drops the calls of the test
// before.
beforeEach(() => {
  clock.set(1_000_000);
  save.mockReset().mockResolvedValue(undefined);
});
afterAll(clock.reset);

it('stores each answer at once, the start with the first one', () => {
  const { answer } = setUp('stores');
  answer(0, 'yes');
  answer(1, 'no');
  const stored = (data: string) => ({ data, display: data, measurementUnit: null });
  expect(save.mock.calls.map(([, fields]) => fields)).toEqual([
    { id: 'stores', answers: { a: { 'a-1': stored('yes') } }, startedAt: expect.any(Number) },
    { id: 'stores', answers: { b: { 'b-1': stored('no') } } },
  ]);
});

// The run doesn't wait for its save, so the test lets the pending promises settle before it looks
// at `onRefused`.
it('says that an answer was refused', async () => {
  save.mockResolvedValueOnce(getProjectErrorForCode('generic'));
  const { answer, onRefused } = setUp('refused');
  answer(0, 'yes');
  await new Promise(setImmediate);
  expect(onRefused).toHaveBeenCalledTimes(1);
});

it('moves one page a press, and ends after the last one as often as it takes', () => {
  const { run, onCompleted } = setUp('moves');
  // With 1500 ms between presses that count, the one at 0 moves to page 1, the one at 500 is
  // ignored, and those at 1600 and 3200 each complete the survey, as page 1 is the last.
  const press = (at: number) => {
    clock.set(1_000_000 + at);
    run.goOn();
    return run.store.get().pageIndex;
  };
  expect([press(0), press(500), press(1600)]).toEqual([1, 1, 1]);
  press(3200);
  expect(onCompleted).toHaveBeenCalledTimes(2);
  expect([run.goBack(), run.goBack()]).toEqual([true, false]);
});

it('goes on with what was answered before, though the backend’s survey is older', () => {
  setUp('again').answer(0, 'yes');
  const { questions, answer } = setUp('again');
  expect(questions()[0].answers).toMatchObject([{ data: 'yes' }]);
  answer(1, 'no');
  expect(save.mock.lastCall![1]).not.toHaveProperty('startedAt');
});

// The event drops the "yes" given before it, but "mine" comes later and is kept. The new run
// therefore lays only "mine" over the record it opens, whose "no" stands.
it('leaves a newer answer from another device alone once the survey was read again', () => {
  const first = setUp('elsewhere');
  first.answer(0, 'yes');
  SURVEY_READ_EVENT.emit('elsewhere');
  first.answer(1, 'mine');
  const read = survey('elsewhere');
  const answers = [{ responseKey: 'a-1', data: 'no' }];
  questionsOf(processSurveyIntoPages(read)[0].data)[0].answers = answers;
  const { store } = createSurveyRun(read, {
    profileId: 'iris',
    onRefused: jest.fn(),
    onCompleted: jest.fn(),
  });
  const shown = processSurveyIntoPages(store.get().survey).flatMap(({ data }) => questionsOf(data));
  expect(shown.map((each) => each.answers?.map(({ data }) => data))).toEqual([['no'], ['mine']]);
});
