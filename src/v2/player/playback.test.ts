/*
 * Calls the controls of stateOf on a fake engine that records each command, once loaded and once
 * not.
 */
import type { RealPlayback } from '@/playback/types';
import { stateOf } from './playback';

test.each([
  [true, ['seek 30', 'jump -10', 'seek 0', 'speed']],
  [false, []],
])('the controls move a lesson that is loaded (%s), and no other', (isLoaded, moves) => {
  const done: string[] = [];
  const engine = {
    isLoaded,
    duration: 60,
    seekTo: (seconds: number) => done.push(`seek ${seconds}`),
    jump: (seconds: number) => done.push(`jump ${seconds}`),
    cycleRate: () => done.push('speed'),
  } as unknown as RealPlayback & { isWaiting: boolean };
  const { controls } = stateOf('a', engine);
  // Half of the 60 seconds is 30, and a skip of -1 becomes a jump of -10.
  controls.seekTo(0.5);
  controls.skip(-1);
  controls.restart();
  controls.cycleRate();
  expect(done).toEqual(moves);
});
