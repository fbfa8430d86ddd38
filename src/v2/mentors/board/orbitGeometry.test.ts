import { computeGeom, hubTitleSize } from './orbitGeometry';

test.each([
  [3, { R: 109.7, cy: 117, hubR: 36, nodeSize: 60, labelW: 108, labelH: 32 }],
  [1, { R: 116.99, hubR: 46.5 }],
  [5, { R: 99.89, cy: 122.46, hubR: 24 }],
])('%i members in a square map', (count, expected) => {
  const geometry: Record<string, unknown> = computeGeom(count, 300, 300);
  for (const [name, value] of Object.entries(expected)) expect(geometry[name]).toBeCloseTo(value, 1);
});

test('a map too low for anybody keeps everybody in the middle', () => {
  expect(computeGeom(3, 300, 60)).toMatchObject({ R: 0, hubR: 24 });
  expect(computeGeom(0, 300, 300).nodes).toHaveLength(3);
});

test('a short name on a middle hub is 14 high', () =>
  expect(hubTitleSize('Calm Company', 36).fontSize).toBe(14));
