/*
 * Checks the texts, rows and states of the timeline with the clock held at one moment. The
 * progress texts read that clock themselves, while the time-left text is given its "now", so only
 * the former depend on the clock being set first.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { RawLearningPath } from '@/api/learningPath/types';
import { clock } from '@/utils/clock';
import { getLearningPathProgressCardDateTexts, getLearningPathTimeLeftText } from './pathTimes';
import { collectionState, timelineRows } from './timelineRows';

/**
 * Months count from 0, so this is 19 March 2027 at 10:00 local time.
 */
const NOW = new Date(2027, 2, 19, 10).getTime();
const HOUR = 3_600_000;
beforeAll(() => clock.set(NOW));
afterAll(clock.reset);

// Part days are rounded: 30 hours are 1.25 days and read as 1, 36 hours are 1.5 and read as 2.
it.each([
  [24, 'in 1 day'],
  [30, 'in 1 day'],
  [36, 'in 2 days'],
])('%d hours ahead reads "%s"', (hours, text) => {
  expect(getLearningPathTimeLeftText(NOW + hours * HOUR, NOW)).toBe(text);
});

// A path with the reference's id 'now' is the current one; 'then' makes it an earlier one, which
// is judged by its progress instead.
it.each([
  ['the current path without a date', { id: 'now' }, 'Next survey unlocks in 91 days'],
  [
    'one whose survey is open',
    { id: 'now', nextSurveyDate: NOW - HOUR, nextSurveyId: 's', nextSurveyType: 's' },
    'New survey is available',
  ],
  [
    'one without a survey to come',
    { id: 'now', nextSurveyDate: NOW - HOUR },
    'Next survey will be available soon',
  ],
  ['an earlier path', { id: 'then', progress: 7, progressTotal: 8 }, '1 collections to go!'],
  [
    'a finished one',
    { id: 'then', progress: 8, progressTotal: 8, endDate: new Date(2026, 2, 5).getTime() },
    'Completed on 5 Mar 2026',
  ],
])('says where %s stands', (_, path, text) => {
  expect(getLearningPathProgressCardDateTexts(path as RawLearningPath, { id: 'now' })).toBe(text);
});

// An empty first list stands for collections not read yet and gives five places; an empty list
// after a filled one is dropped.
it('shows places for collections on their way, by survey, until they are read', () => {
  const path = { availableCollections: { first: ['a', 'b'], second: ['c'] } };
  const group = { id: 'a' } as ContentGroup;
  const lengths = (...args: Parameters<typeof timelineRows>) =>
    timelineRows(...args).map(({ length }) => length);
  expect(lengths(path)).toEqual([2, 1]);
  expect(lengths(path, undefined, true)).toEqual([2]);
  expect(lengths(path, [[]])).toEqual([5]);
  expect(timelineRows(path, [[group], []])).toEqual([[group]]);
});

// The foreign 'c' doesn't count, so two of two are done.
it.each([
  [['a', 'b'], [], 'notStarted'],
  [['a', 'b'], ['b'], 'inProgress'],
  [['a', 'b'], ['b', 'c', 'a'], 'completed'],
  [[], ['a'], 'notStarted'],
])('%j of which %j is finished is %s', (ids, finished, state) => {
  expect(collectionState(ids, finished)).toBe(state);
});
