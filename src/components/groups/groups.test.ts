/*
 * Checks the helpers behind the cards: the information line, the list layout and the countdown.
 * The cases for the line build partial groups through the group helper and compare text and icon
 * together, while the others call their helpers directly.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import { timeLeft, untilNextMinute } from './countdown';
import { getContentGroupStyle } from './getContentGroupStyle';
import { groupInfo } from './groupInfo';

/**
 * The given fields come last and override the defaults, so a case states only what matters to it.
 */
const group = (fields: object) =>
  ({ type: 'collection', itemIds: [], data: [], ...fields }) as unknown as ContentGroup;
const lesson = (totalLength: number) => ({ id: 'l', totalLength });
/**
 * Only the length counts here, since groupInfo never reads the ids themselves.
 */
const eight = Array.from({ length: 8 }, String);

// toEqual treats an undefined icon like a missing one. 754 seconds round down to 12 minutes, and a
// highlightItemId that is not in data leaves the group counted as '2 Lessons'.
it.each([
  [{ pillarType: 'financial', itemIds: eight }, 'financial • 8 Lessons', 'group'],
  [
    { pillarType: 'financial', pillarExpertise: 'beginner', itemIds: ['1'] },
    '• financial • 1 Lesson',
    'beginner',
  ],
  [{ highlightItemId: 'l', data: [lesson(600)] }, 'Lesson • 10 Min', undefined],
  [{ highlightItemId: 'other', data: [lesson(600)], itemIds: ['l', 'm'] }, '2 Lessons', 'group'],
  [{ subType: 'dailyKelo', category: 'Money', data: [lesson(754)] }, 'Money • 12 Min', undefined],
  [
    { type: 'bundle', pillarType: 'emotional', pillarExpertise: 'expert', itemIds: ['1'] },
    'Bundle • emotional',
    undefined,
  ],
  [{ forceInfoLabel: 'Two sessions' }, 'Two sessions', 'group'],
  [{}, '', 'group'],
])('says of %j: %s', (fields, text, icon) => expect(groupInfo(group(fields))).toEqual({ text, icon }));

it('says nothing of a bundle without anything to say', () => {
  expect(groupInfo(group({ type: 'bundle' }))).toBeUndefined();
});

it('lays out what it does not know as a carousel', () => {
  for (const style of [undefined, {}, { cellType: 'simpleCard2' }])
    expect(getContentGroupStyle(style)).toMatchObject({
      cellType: 'defaultCarousel',
      addSeparator: true,
      list: { horizontal: true },
    });
});

it('counts down in whole minutes of the clock', () => {
  // Months count from 0, so this is 22 March. From 10:15:42.3 on the 19th there remain 2 days, 13
  // hours, 44 minutes and 17.7 seconds, and the seconds are dropped.
  const target = Date.UTC(2027, 2, 22, 0, 0);
  expect(timeLeft(target, Date.UTC(2027, 2, 19, 10, 15, 42, 300))).toEqual({
    days: 2,
    hours: 13,
    minutes: 44,
  });
  expect(timeLeft(target, target)).toBeUndefined();
  // 42,300 ms into the minute leave 17,700 of its 60,000.
  expect(untilNextMinute(Date.UTC(2027, 2, 19, 10, 15, 42, 300))).toBe(17_700);
});
