/*
 * Checks that mixed picture sources become one ordered list without gaps or repeats.
 */
import { candidates } from './sources';

it('tries what is given in its order, each once', () => {
  expect(candidates([undefined, 'a.jpg', { uri: 'b.jpg' }, null, 'a.jpg', 7])).toEqual(['a.jpg', 'b.jpg', 7]);
  expect(candidates('')).toEqual([]);
});
