import { deviceEvent } from '@/utils/deviceEvent';

/*
 * The time between a sign-in and the first drawing of the screen that follows. On a slow device that takes seconds, and
 * the sign-in stays covered until then.
 */

const LONGEST_MS = 15_000;
const ARRIVED_EVENT = deviceEvent('arrived');
let isUnderWay = false;

export function setOut() {
  isUnderWay = true;
}

/** Call it when that screen is drawn, or has failed. */
export function arrive() {
  isUnderWay = false;
  ARRIVED_EVENT.emit();
}

/** Resolves when the screen is drawn, or at once when no sign-in is under way. */
export const arrival = () =>
  new Promise<void>((resolve) => {
    if (!isUnderWay) {
      resolve();
      return;
    }
    const end = () => {
      clearTimeout(timer);
      release();
      resolve();
    };
    const timer = setTimeout(end, LONGEST_MS);
    const release = ARRIVED_EVENT.listen(end);
  });
