/*
 * Checks which lessons are offered and when one counts as heard.
 */
import { isHeard, selectedLessonIds, thresholdOf } from './limitedHomeRules';

const [first, second, third] = ['KeloLimitedLesson001', 'KeloLimitedLesson002', 'KeloLimitedLesson003'];
const yes = (...ids: string[]) => ids.map((lessonId) => ({ lessonId, answer: 'yes' }));

// The second 'a' is dropped and the order of the answers kept, so 'd' comes fourth and is cut.
test.each([
  ['nothing was answered', undefined, [first, second, third]],
  ['only a no was given', [{ lessonId: 'a', answer: 'no' }], [first, second, third]],
  ['one of ours was wanted', yes(second), [second, first, third]],
  ['more were wanted than fit', yes('a', 'b', 'a', 'c', 'd'), ['a', 'b', 'c']],
  ['the answers are unreadable', 'yes', [first, second, third]],
])('the selection when %s', (_, answers, ids) => {
  expect(selectedLessonIds({ 'lesson-interest': answers })).toEqual(ids);
});

// 139 of 200 is 69.5 percent and rounds to 70; '85.5' is read as 85, and 'soon' falls back to 70.
test.each([
  [139, 200, '70', true],
  [138, 200, '70', false],
  [160, 200, '85.5', false],
  [140, 200, 'soon', true],
  [140, 0, '0', false],
])('%i of %i seconds at a threshold of %s: %s', (progress, totalLength, value, heard) => {
  expect(isHeard({ progress, totalLength }, thresholdOf(value))).toBe(heard);
});
