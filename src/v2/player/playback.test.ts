import type { RealPlayback } from '@/playback/types';
import { stateOf } from './playback';

test.each([
  [true, ['seek 30', 'seek 20', 'seek 10', 'seek 0', 'speed']],
  [false, []],
])('the controls move a lesson that is loaded (%s), and no other', (isLoaded, moves) => {
  const done: string[] = [];
  let place = 20;
  const engine = {
    isLoaded,
    getPosition: () => place,
    duration: 60,
    seekTo(seconds: number) {
      place = seconds;
      done.push(`seek ${seconds}`);
    },
    cycleRate: () => done.push('speed'),
  } as unknown as RealPlayback & { isWaiting: boolean };
  const { controls } = stateOf('a', engine);
  controls.seekTo(0.5);
  // Quicker than the screen is drawn anew.
  controls.skip(-1);
  controls.skip(-1);
  controls.restart();
  controls.cycleRate();
  expect(done).toEqual(moves);
});
