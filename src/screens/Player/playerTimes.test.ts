/*
 * Pins where a position snaps to the lesson's end, and the texts for a zero duration.
 */
import { playerTimes } from './playerTimes';

test.each([
  [119, 120, '02:00', '-00:00'],
  [118, 120, '01:58', '-00:02'],
  [0, 0, '00:00', '-00:00'],
])('%i of %i s', (position, duration, elapsed, remaining) =>
  expect(playerTimes(position, duration)).toMatchObject({ elapsed, remaining }),
);
