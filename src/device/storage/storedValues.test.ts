/*
 * Pins down what the readers make of stored texts, including those that fit only in part.
 */
import {
  processArrayOfFloats,
  processArrayOfIntegers,
  processArrayOfStrings,
  processBoolean,
  processFloat,
  processInteger,
} from './storedValues';

// Zero reads as undefined, because `0 || undefined` does. A wrong item empties a list of strings,
// while in a list of numbers only 'x' drops out.
test.each([
  [processBoolean, 'true', true],
  [processBoolean, 'TRUE', false],
  [processBoolean, '1', false],
  [processInteger, '12.9 km', 12],
  [processInteger, '0', undefined],
  [processInteger, 'km', undefined],
  [processFloat, '12.9 km', 12.9],
  [processArrayOfStrings, '["a","b"]', ['a', 'b']],
  [processArrayOfStrings, '["a",1]', []],
  [processArrayOfStrings, '{"a":1}', []],
  [processArrayOfStrings, '', []],
  [processArrayOfIntegers, '["3.7","x","4"]', [3, 4]],
  [processArrayOfFloats, '["3.7","x","4"]', [3.7, 4]],
])('%p reads %p as %p', (read: (text: string) => unknown, text, value) => {
  expect(read(text)).toEqual(value);
});

it('leaves a broken list to whoever reads it', () => {
  expect(() => processArrayOfStrings('["a"')).toThrow();
});
