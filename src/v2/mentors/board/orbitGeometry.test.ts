/*
 * Checks the geometry of a board with known numbers, with the crowded layout of five, and with
 * input at its limits.
 */
import { computeGeom, hubTitleSize } from './orbitGeometry';

test.each([
  [3, { R: 109.7, cy: 117, hubR: 36, nodeSize: 60, labelW: 108, labelH: 32 }],
  [1, { R: 116.99, hubR: 46.5 }],
])('%i members in a square map', (count, expected) => {
  const geometry: Record<string, unknown> = computeGeom(count, 300, 300);
  for (const [name, value] of Object.entries(expected)) expect(geometry[name]).toBeCloseTo(value, 1);
});

test('five members leave room for the name in their middle', () => {
  for (const [width, height] of [
    [300, 300],
    [272, 270],
    [250, 330],
  ]) {
    // A label is clear of the hub if it lies wholly beside, below or above it. The 0.1 allows for
    // rounding in the positions.
    const { R, cy, hubR, labelW, labelH, nodes } = computeGeom(5, width, height);
    expect(hubR).toBeGreaterThan(28);
    for (const { dx, labelTop } of nodes) {
      const isBeside = Math.abs(dx) - labelW / 2 >= hubR;
      expect(isBeside || labelTop >= hubR || labelTop + labelH <= -hubR).toBe(true);
      expect(cy + labelTop).toBeGreaterThanOrEqual(-0.1);
      expect(cy + labelTop + labelH).toBeLessThanOrEqual(height + 0.1);
    }
    expect(cy + R).toBeLessThan(height);
  }
});

// Even with R 0 a node and its label need 30 + 30 + 36 = 96 in height, more than 60, so R never
// leaves 0. A count without a layout of its own gets the one for three.
test('a map too low for anybody keeps everybody in the middle', () => {
  expect(computeGeom(3, 300, 60)).toMatchObject({ R: 0, hubR: 24 });
  expect(computeGeom(0, 300, 300).nodes).toHaveLength(3);
});

// 12 letters start from 18; times 36 / 46.5 that is 13.9, rounded to the nearest half: 14.
test('a short name on a middle hub is 14 high', () =>
  expect(hubTitleSize('Calm Company', 36).fontSize).toBe(14));
