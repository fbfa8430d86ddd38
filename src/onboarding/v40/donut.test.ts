import { donutPieces } from './donut';
import { PROOF_SLIDES } from './proofSlides';

it('leaves gaps between the pieces, and figures out where they don’t fit', () => {
  const slide = PROOF_SLIDES.find(({ type }) => type === 'donut');
  const pieces = donutPieces(slide && 'segments' in slide ? slide.segments : []);
  expect(pieces.map(({ start, end, figure }) => [start, end, !!figure])).toEqual([
    [1, 17, false],
    [19, 143, true],
    [145, 323, true],
    [325, 359, true],
  ]);
});
