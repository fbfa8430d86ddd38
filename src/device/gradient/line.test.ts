import { gradientLine } from './line';

it.each([
  [180, 300, 600, [0.5, 0], [0.5, 1]],
  [90, 300, 600, [0, 0.5], [1, 0.5]],
  [135, 100, 100, [0, 0], [1, 1]],
  // In a tall box the line of 135° is longer than the box is wide, so that it still reaches both corners.
  [135, 100, 300, [-0.5, 1 / 6], [1.5, 5 / 6]],
])('runs at %i° through a box of %i × %i', (angle, width, height, start, end) => {
  const line = gradientLine(angle, width, height);
  const numbers = [line.start.x, line.start.y, line.end.x, line.end.y];
  [...start, ...end].forEach((share, index) => expect(numbers[index]).toBeCloseTo(share));
});
