/*
 * Checks how stored progress becomes a mask and how the next step is found.
 */
import { countOnboardSteps, firstUndoneStep, storedMask } from './steps';

// Two steps give binary 11, so 3; 12 keeps only its bit 4.
test.each([
  [undefined, 0],
  [{ doneSteps: 2 }, 3],
  [{ doneSteps: 5 }, 7],
  [{ doneMask: 12, doneSteps: 0 }, 4],
  [{ doneMask: 0, doneSteps: 2 }, 0],
])('a profile with %j has done %d', (stored, mask) => {
  expect(storedMask(stored)).toBe(mask);
});

test('the next step is the first that is missing', () => {
  expect([0, 1, 2, 3, 7].map(firstUndoneStep)).toEqual([0, 1, 0, 2, -1]);
  expect(countOnboardSteps(5)).toBe(2);
});
