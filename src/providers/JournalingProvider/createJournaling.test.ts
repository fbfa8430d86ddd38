/*
 * Drives the journaling store through its public calls and checks the state it exposes, with
 * server reads mocked and the clock set by hand. A fresh store is built before each test and
 * subscribed to the shared journal record, which is how a save comes back into the shown day.
 * Tests usually give home data first, then a member, then act, and call settle so that pending
 * loads finish before the state is read. Answers that must arrive late are held open through a
 * captured resolve function.
 */
import { getJournalCalendarOverview, getJournalTabData } from '@/api/journal';
import { readWritten } from '@/api/journal/days';
import { journalRecord } from '@/api/journal/journalRecord';
import type { JournalCalendarDay, JournalQuestion, JournalTabData } from '@/api/journal/types';
import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import { clock } from '@/utils/clock';
import { addDaysToDate } from '@/utils/dateFormat';
import { getProjectErrorForCode } from '@/utils/errors';
import { createJournaling } from './createJournaling';

/** How much later the days begin than at home. */
let mockLater = 0;
// Shifts just the two functions that tell when a day starts. checkIsSameDay stays real, so the
// start of today can move while the calendar day remains the same, as after a change of time zone.
// The variable needs its mock prefix, because Jest hoists this call above the declarations and
// refuses other outside names in the factory.
jest.mock('@/utils/dateFormat', () => {
  const actual = jest.requireActual<typeof import('@/utils/dateFormat')>('@/utils/dateFormat');
  const getStartOfLocalDay = (value: number) => actual.getStartOfLocalDay(value) + mockLater;
  return { ...actual, getStartOfLocalDay, getStartOfToday: () => actual.getStartOfToday() + mockLater };
});
jest.mock('@/api/journal', () => {
  const reader = () => Object.assign(jest.fn(), { orError: jest.fn() });
  return { getJournalTabData: reader(), getJournalCalendarOverview: reader() };
});
jest.mock('@/api/journal/days', () => ({
  ...jest.requireActual('@/api/journal/days'),
  readWritten: jest.fn(),
  hearKeptNotes: jest.fn(),
  lastStoredText: () => '',
  markReflectionQuestionsAsSeen: jest.fn(),
  saveAnswer: jest.fn(async () => undefined),
}));

const question = (key: string, ...texts: string[]): JournalQuestion => ({
  key,
  type: 'journal',
  text: key,
  extraData: {},
  responses: [{ key: 'line', type: 'numberedText' }],
  answers: texts.map((data) => ({ responseKey: 'line', data })),
});
const dayWith = (text: string): JournalTabData => ({
  journalQuestions: [question('thankful', text)],
  reflectionQuestions: [question('quote')],
  notes: [],
});
/**
 * Month 2 is March. Local noon keeps the UTC date in toISOString equal to the local one for
 * offsets from -11 to +12 hours, which the expected "fetched 2027-03-19" relies on.
 */
const noon = new Date(2027, 2, 19, 12).getTime();
const yesterday = addDaysToDate(noon, -1);
/**
 * A timer callback runs after the queued promise callbacks, so chains of already resolved mocks
 * are finished by then. Under fake timers this would not resolve by itself.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

const askDay = jest.mocked(getJournalTabData.orError);
const askOverview = jest.mocked(getJournalCalendarOverview.orError);
let journaling: ReturnType<typeof createJournaling>;
let release = () => {};
const state = () => journaling.store.get();
const line = () => state().journalTabData?.journalQuestions[0].answers?.[0]?.data;
const write = (questionKey: string, data: string) =>
  journaling.operations.saveJournalingAnswers({
    questionType: 'journal',
    questionKey,
    responseKey: 'line',
    data,
    shown: '',
    date: clock.date(),
  });

// clearAllMocks forgets calls but keeps implementations, so the defaults are set again here in
// case a test has replaced them.
beforeEach(() => {
  jest.clearAllMocks();
  clock.set(noon);
  // The answer carries the date asked for, so a test can tell which request filled the shown day.
  askDay.mockImplementation(async (date) => dayWith(`fetched ${date.slice(0, 10)}`));
  askOverview.mockResolvedValue([]);
  jest.mocked(readWritten).mockResolvedValue(true);
  journaling = createJournaling({
    sendEvent: jest.fn(),
    refreshData: jest.fn(),
    showToast: jest.fn(),
  });
  release = journalRecord.store.subscribe(journaling.followRecord);
});
afterEach(() => {
  release();
  clock.reset();
});

it("takes today's journal from home data of today only", async () => {
  // Home data are announced as coming, so selecting today leaves the loading flag on and sends no
  // request of its own.
  journaling.setHomeData(undefined, undefined, true);
  journaling.setMember('nora');
  expect(state().isSwitchingBetweenDatesAndDataIsLoading).toBe(true);
  journaling.setHomeData(dayWith('from home'), noon);
  expect(line()).toBe('from home');
  expect(state().isSwitchingBetweenDatesAndDataIsLoading).toBe(false);
  expect(askDay).not.toHaveBeenCalled();

  // The home data were fetched on the 19th and no longer count as today's on the 20th, so the day
  // has to be requested.
  clock.set(addDaysToDate(noon, 1).getTime());
  journaling.operations.setCurrentJournalingDate(clock.date());
  await settle();
  expect(line()).toBe('fetched 2027-03-20');
  expect(state().homeJournalData).toBeUndefined();
});

it('drops the answer to an earlier selection and to an earlier member', async () => {
  journaling.setHomeData(dayWith('from home'), noon);
  journaling.setMember('nora');
  journaling.operations.setCurrentJournalingDate(yesterday);
  // Today is shown from home at once. The request for yesterday belongs to the load before, so its
  // answer finds a newer load number and is dropped.
  journaling.operations.setCurrentJournalingDate(clock.date());
  await settle();
  expect(line()).toBe('from home');

  let answer: (day: JournalTabData) => void = () => {};
  askDay.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  journaling.operations.setCurrentJournalingDate(yesterday);
  // Changing from one member to another also discards the home data, so today is fetched for the
  // new member while the former member's request is still open.
  journaling.setMember('iris');
  await settle();
  answer(dayWith("nora's"));
  await settle();
  expect(line()).toBe('fetched 2027-03-19');
});

describe('over midnight', () => {
  const shownDay = () => state().currentJournalingDate.getDate();
  const sleep = () => clock.set(addDaysToDate(clock.now(), 1).getTime());

  it('follows today, but leaves a chosen day', () => {
    journaling.setMember('nora');
    sleep();
    journaling.followToday();
    expect(shownDay()).toBe(20);
    // Choosing the 18th while today is the 20th notes that the selection isn't today, so the next
    // midnight leaves it alone.
    journaling.operations.setCurrentJournalingDate(yesterday);
    sleep();
    journaling.followToday(true);
    expect(shownDay()).toBe(18);
  });

  it('stays while somebody writes, until they have gone or come back', () => {
    jest.useFakeTimers({ now: noon });
    clock.reset();
    // Hides the outer release within this test; afterEach still calls the outer one.
    const release = journaling.operations.stayOnDay();
    jest.setSystemTime(addDaysToDate(noon, 1));
    journaling.followToday();
    expect(shownDay()).toBe(19);
    release();
    // On to the next line.
    const releaseNext = journaling.operations.stayOnDay();
    // The first writer's delay runs out while the second is still counted: writers goes from 2 to
    // 1, so the day stays.
    jest.runAllTimers();
    expect(shownDay()).toBe(19);
    releaseNext();
    jest.runAllTimers();
    expect(shownDay()).toBe(20);

    journaling.operations.stayOnDay();
    jest.setSystemTime(addDaysToDate(noon, 2));
    // Coming back overrides the writer who is still counted, so the journal moves on without
    // waiting.
    journaling.followToday(true);
    expect(shownDay()).toBe(21);
    jest.useRealTimers();
  });
});

it('stands on today in another zone, too', () => {
  journaling.setMember('nora');
  mockLater = 8 * 3_600_000;
  clock.set(noon + 60_000);
  journaling.followToday(true);
  mockLater = 0;
  // The date selected before was exactly noon, so a later time proves that today was selected
  // anew, although the calendar day is the same.
  expect(state().currentJournalingDate.getTime()).toBeGreaterThan(noon + 50_000);
});

it('shows a save at once wherever its day is held, and changes only the mark of its kind', async () => {
  const marked = {
    date: '2027-03-19',
    hasJournal: false,
    hasReflection: true,
    hasNote: true,
    hasSession: true,
  };
  askOverview.mockResolvedValue([marked]);
  journaling.setHomeData(dayWith(''), noon);
  journaling.setMember('nora');
  await settle();
  const before = state().journalTabData;

  void write('thankful', 'The river');
  // Nothing is awaited after the write: the record and the marks change before the save first
  // waits.
  expect(line()).toBe('The river');
  expect(state().homeJournalData).toEqual(state().journalTabData);
  // The day object held from before must keep its old text, so a save has to build a new day
  // instead of changing the shown one.
  expect(before?.journalQuestions[0].answers?.[0]?.data).toBe('');
  expect(state().calendarOverview?.content).toEqual([{ ...marked, hasJournal: true }]);

  void write('thankful', '');
  expect(state().calendarOverview?.content).toEqual([marked]);
});

describe('the marks of the week', () => {
  const marks = () => state().calendarOverview?.content;

  it('keep what was written while they were asked for', async () => {
    let answer: (days: []) => void = () => {};
    askOverview.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
    journaling.setHomeData(dayWith(''), noon);
    journaling.setMember('nora');
    // The marks are requested after the day has loaded, so without this wait the write would come
    // before the request.
    await settle();
    void write('thankful', 'The river');
    answer([]);
    await settle();
    expect(marks()).toMatchObject([{ date: '2027-03-19', hasJournal: true }]);
  });

  it('are not those of an earlier member, however late they come', async () => {
    let answer: (days: JournalCalendarDay[]) => void = () => {};
    askOverview.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
    journaling.setMember('nora');
    await settle();
    journaling.setMember('iris');
    await settle();
    answer([{ date: '2027-03-19', hasJournal: true, hasReflection: true, hasNote: true }]);
    await settle();
    expect(marks()).toEqual([]);
  });

  it('keep what was written without a connection', async () => {
    // The error comes back as a value, not as a rejection. It applies to the first request; the
    // retry gets the default empty list and must still keep the mark.
    askOverview.mockResolvedValueOnce(getProjectErrorForCode());
    journaling.setHomeData(dayWith(''), noon);
    journaling.setMember('nora');
    await settle();
    void write('thankful', 'The river');
    await journaling.operations.retry();
    expect(marks()).toMatchObject([{ date: '2027-03-19', hasJournal: true }]);
  });
});

it('holds a note on the day on which it was begun', async () => {
  const session = { id: 'session' } as Lesson;
  journaling.setHomeData({ ...dayWith(''), dailyLesson: session }, noon);
  journaling.setMember('nora');
  await settle();
  const save = (id: string, linkedContentId: string, text: string, createdAtDate = clock.date()) =>
    journaling.operations.showNote({
      id,
      linkedContentId,
      text,
      createdAtDate,
      updatedAtDate: clock.date(),
      profileId: 'nora',
    } as Note);

  save('a', 'lesson', 'On a lesson');
  save('b', 'session', 'On the session');
  save('c', 'other', 'Of yesterday', yesterday);
  // The same id replaces the first note. Of the four saves, one stays in the list, "b" becomes the
  // session's note because it is linked to the session's id, and "c" belongs to the 18th.
  save('a', 'lesson', 'On a lesson, longer');
  expect(state().journalTabData?.notes.map(({ text }) => text)).toEqual(['On a lesson, longer']);
  expect(state().journalTabData?.dailyLessonNote?.text).toBe('On the session');
});

it('shows no empty lines for a past day whose answers nobody knows', async () => {
  journaling.setHomeData(dayWith('from home'), noon);
  journaling.setMember('nora');
  await settle();
  askDay.mockResolvedValue(getProjectErrorForCode());
  // With the answers unknown and the day not today, kept questions may not be shown, since their
  // lines would look empty and invite overwriting.
  jest.mocked(readWritten).mockResolvedValue(false);
  journaling.operations.setCurrentJournalingDate(yesterday);
  await settle();
  expect(state()).toMatchObject({ hasFailed: true, journalTabData: undefined });
});

it('calls a day that could not be read on a new device no day without questions', async () => {
  askDay.mockResolvedValue(getProjectErrorForCode());
  // No other test uses this member, so no questions have been kept under the name. Today would
  // otherwise be shown from kept questions even when the request fails.
  journaling.setMember('newcomer');
  await settle();
  expect(state()).toMatchObject({ hasFailed: true, journalTabData: undefined });
  askDay.mockResolvedValue(dayWith('there again'));
  void journaling.operations.retry();
  await settle();
  expect(line()).toBe('there again');
});
