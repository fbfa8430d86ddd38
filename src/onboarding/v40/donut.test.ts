import { donutPieces } from './donut';

it('leaves gaps between the pieces, and figures out where they don’t fit', () => {
  const pieces = donutPieces([5, 20, 75].map((value) => ({ label: `${value}`, value, color: '' })));
  expect(pieces.map(({ start, end, figure }) => [start, end, !!figure])).toEqual([
    [1, 17, false],
    [19, 89, true],
    [91, 359, true],
  ]);
  // The figure stands in the middle of its piece, also when that is more than half of the ring.
  expect(pieces[2].figure).toEqual({ x: expect.closeTo(33.33), y: expect.closeTo(126.67) });
  expect(pieces.map(({ path }) => path.includes('A80 80 0 1 1'))).toEqual([false, false, true]);
});
