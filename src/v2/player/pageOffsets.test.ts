/*
 * Checks where snapOffsets lets the column of pages rest. Each case gives the pages as top and
 * height, then the viewport, the content's height and the expected offsets.
 */
import { snapOffsets } from './pageOffsets';

test.each([
  [
    'every page has its start',
    [
      [712, 400],
      [1136, 500],
      [1660, 900],
    ],
    700,
    2600,
    [0, 700, 1124, 1648],
  ],
  [
    'a tall page has a stop at every screen',
    [
      [712, 2112],
      [2848, 300],
    ],
    700,
    4000,
    [0, 700, 1400, 2100, 2836],
  ],
  ['the last page has none', [[712, 3000]], 700, 3800, [0, 700]],
  [
    'nothing lies beyond the end',
    [
      [712, 300],
      [1036, 200],
      [1260, 200],
    ],
    700,
    1500,
    [0, 700, 800],
  ],
  [
    'a page that is not drawn yet has none',
    [
      [712, 0],
      [712, 500],
    ],
    700,
    0,
    [0, 700],
  ],
])('%s', (_, pages, viewport, content, expected) => {
  const layouts = (pages as number[][]).map(([top, height]) => ({ top, height }));
  expect(snapOffsets(layouts, viewport, content)).toEqual(expected);
});

test('pages rest below what floats over them, and none of their lines is skipped', () => {
  const layouts = [
    { top: 712, height: 2112 },
    { top: 2848, height: 300 },
  ];
  // A cover of 60 leaves screens of 640. The first page starts at 712 - 12 - 60 = 640; 1280 and
  // 1920 lie before 2824 - 700 = 2124, but 2560 does not.
  expect(snapOffsets(layouts, 700, 4000, 60)).toEqual([0, 640, 1280, 1920, 2776]);
});
