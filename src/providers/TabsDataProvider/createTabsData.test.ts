/*
 * Checks when `refreshData` fetches, what it keeps after a failure, and how it deals with
 * midnight, a change of account and requests that overlap. `getAppData.orError` is mocked, so its
 * call count shows how many fetches went out, and the clock is set by hand before or during an
 * answer. A last group checks when a survey is offered.
 */
import { getAppData } from '@/api/appData';
import type { AppConfiguration } from '@/api/appData/types';
import { clock } from '@/utils/clock';
import { getProjectErrorForCode } from '@/utils/errors';
import { captureLog } from '@/utils/log';
import { createTabsData } from './createTabsData';

jest.mock('@/api/appData', () => ({ getAppData: { orError: jest.fn() } }));
const answer = jest.mocked(getAppData.orError);
const failure = getProjectErrorForCode('cloudFunction');

const tabs = { home: { sortIndex: 0, sections: [] } };
const withSurvey = (nextSurveyDate?: number | null): AppConfiguration => ({
  tabs,
  learningPath: { type: 'learningPath', key: 'l', data: { survey: { id: 's' } as never, nextSurveyDate } },
});

/**
 * Read through a closure, so a test can change the account while a request is under way.
 */
let userId: string | undefined;
const setUp = () => createTabsData({ userId: () => userId, saveSignedUrls: () => {} });

beforeAll(() => captureLog(() => {}));
beforeEach(() => {
  answer.mockReset().mockResolvedValue({ tabs });
  clock.set(new Date(2027, 2, 19, 23, 50).getTime());
  userId = 'nora';
});
afterAll(clock.reset);

it('fetches again on another day, after half an hour, or when told to', async () => {
  const { operations } = setUp();
  const fetchedAfter = async (forced?: boolean) => {
    await operations.refreshData('test', forced);
    return answer.mock.calls.length;
  };
  // The first call finds no tabs, the second finds fresh ones, and the third is forced.
  expect([await fetchedAfter(), await fetchedAfter(), await fetchedAfter(true)]).toEqual([1, 1, 2]);
  clock.set(new Date(2027, 2, 20, 0, 0).getTime());
  expect([await fetchedAfter(), await fetchedAfter()]).toEqual([3, 3]);
  // Same day, but 31 minutes after the last fetch.
  clock.set(new Date(2027, 2, 20, 0, 31).getTime());
  expect(await fetchedAfter()).toBe(4);
});

it('takes what was asked for before midnight for the old day', async () => {
  const { operations } = setUp();
  clock.set(new Date(2027, 2, 19, 23, 59, 59).getTime());
  answer.mockImplementationOnce(async () => {
    // The answer arrives two seconds later, on the new day, while `fetchedAt` keeps 23:59:59; that
    // is why the second refresh fetches.
    clock.set(new Date(2027, 2, 20, 0, 0, 1).getTime());
    return { tabs };
  });
  await operations.refreshData('test');
  await operations.refreshData('onNewDay');
  expect(answer).toHaveBeenCalledTimes(2);
});

it('keeps the held tabs when a fetch fails, and says that it failed', async () => {
  const { operations, store } = setUp();
  await operations.refreshData('test');
  answer.mockResolvedValueOnce(failure);
  await operations.refreshData('test', true);
  expect(store.get()).toMatchObject({ tabsData: { tabs }, isFetching: false, hasFailed: true });
});

it('drops the answer for a member who is gone, and asks for the next one', async () => {
  const { operations, store } = setUp();
  answer.mockImplementationOnce(async () => {
    userId = 'felix';
    // This unforced call returns at once because a request is under way. The second fetch comes
    // from the account check after the answer.
    void operations.refreshData('newMember');
    return { tabs: { ofNora: tabs.home } };
  });
  await operations.refreshData('test');
  expect(store.get().tabsData.tabs).toEqual(tabs);
  expect(answer).toHaveBeenCalledTimes(2);
});

it('asks once more when something changed while an answer was on its way', async () => {
  const { operations } = setUp();
  // The first call runs up to its request before the second starts; the second only leaves its
  // reason behind, and the first then fetches again.
  await Promise.all([operations.refreshData('first'), operations.refreshData('closeSurvey', true)]);
  expect(answer).toHaveBeenCalledTimes(2);
});

describe('the survey on offer', () => {
  const hour = 3_600_000;
  it.each([
    ['no date', undefined, 's'],
    ['a date that has passed', -hour, 's'],
    ['a date to come', hour, undefined],
  ])('depends on %s', async (_, offset, id) => {
    const { operations } = setUp();
    answer.mockResolvedValue(withSurvey(offset === undefined ? offset : clock.now() + offset));
    expect((await operations.getLatestAvailableSurveyData())?.id).toBe(id);
  });
});
