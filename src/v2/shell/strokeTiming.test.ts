import { startDelays, strokeDuration } from './strokeTiming';
import { TAB_ICONS_V2 } from './tabIcons';

test.each([
  [10, 0.1],
  [50, 0.3],
  [1000, 0.42],
])('a line %d long draws in %d s', (length, seconds) => {
  expect(strokeDuration(length)).toBeCloseTo(seconds);
});

test('the shapes of an icon draw one after another', () => {
  const paths = TAB_ICONS_V2.find(({ label }) => label === 'Paths')!;
  const [, second, third] = startDelays(paths.shapes);
  expect(second).toBeCloseTo(0.1);
  expect(third).toBeCloseTo(0.3091);
});
