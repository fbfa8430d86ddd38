import { deviceEvent } from '@/utils/deviceEvent';

/*
 * From a sign-in to the first drawing of the screen behind it. On a slow device that takes seconds, and whatever covers
 * the sign-in stays for as long.
 */

const LONGEST_MS = 15_000;
const ARRIVED_EVENT = deviceEvent('arrived');
let isUnderWay = false;

export function setOut() {
  isUnderWay = true;
}

/** The screen is drawn, or it is known that it can't be. */
export function arrive() {
  isUnderWay = false;
  ARRIVED_EVENT.emit();
}

/** Ends at once when nobody is under way. */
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
