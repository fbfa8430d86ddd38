/*
 * Checks where rows are placed from their measured heights, which row counts as the top one, and
 * which video plays.
 */
import { rowAt, rowGeometry, videosInView } from './rowGeometry';

const keys = ['a', 'b', 'c', 'd', 'e'];
const heights = (entries: Record<string, number>) => new Map(Object.entries(entries));

test('the list rests at every row and where the last one ends', () => {
  const all = heights({ a: 100, b: 200, c: 300, d: 100, e: 50 });
  expect(rowGeometry(keys, all, 10).offsets).toEqual([10, 110, 310, 610, 710, 760]);
});

test('a row that was never drawn is taken as average, and the end stays open', () => {
  // Without c the measured rows end after b, at 300. The average of 100 and 200 puts d at 450, and
  // d's own 100 puts e at 550.
  const withoutC = heights({ a: 100, b: 200, d: 100, e: 50 });
  const { rows, offsets } = rowGeometry(keys, withoutC);
  expect(offsets).toEqual([0, 100, 300, 450, 550]);
  expect(rows).toHaveLength(2);
  expect(rowGeometry(keys, heights({ b: 200 })).offsets).toEqual([]);
});

test('the row at the top is the one that the list has come to rest at', () => {
  const { rows } = rowGeometry(keys, heights({ a: 100, b: 200 }));
  // Each row's range begins and ends one point early, so 99 already belongs to b and 299 is past
  // it.
  expect([0, 98, 99, 299].map((offset) => rowAt(rows, offset))).toEqual([0, 0, 1, -1]);
});

test.each([
  ['the nearer of two visible videos plays', 250, 2],
  ['one that is less than two thirds in view does not', 620, 3],
  ['none far away', 5000, undefined],
])('%s', (_, offset, focused) => {
  // At 250 the window's middle is 650, which is 100 from the centre of row 2.
  const rows = Array.from({ length: 5 }, (_row, index) => ({ y: index * 300, height: 300 }));
  expect(videosInView([2, 3], rows, offset, 800).focused).toBe(focused);
});
