import { centerSnapOffsets, nearestStop } from './snapOffsets';

test('cards rest in the middle of the page, the outer ones at its ends', () => {
  expect(centerSnapOffsets(3, 306, 14, 20, 390)).toEqual([0, 298, 596]);
  expect(centerSnapOffsets(5, 306, 14, 20, 390)).toEqual([0, 298, 618, 938, 1236]);
  expect(centerSnapOffsets(1, 306, 14, 20, 390)).toEqual([0]);
  expect(centerSnapOffsets(0, 306, 14, 20, 390)).toEqual([]);
  // A narrow last card: the way ends earlier, and the card before it still stands in the middle.
  expect(centerSnapOffsets(3, 306, 14, 20, 390, 120)).toEqual([0, 298, 410]);
});

test('the item at the front is the one that rests nearest', () => {
  const stops = [0, 298, 596];
  expect([0, 148, 150, 596].map((offset) => nearestStop(stops, offset))).toEqual([0, 0, 1, 2]);
  expect(nearestStop([0, 0, 0], 0)).toBe(0);
  expect(nearestStop([0, 200, 200], 200)).toBe(2);
});
