/*
 * Passes one session by three times a day on three days, with a new createLessonViews each day as
 * after a restart, and expects isSeenEnough only on the third.
 */
import { clock } from '@/utils/clock';
import { createLessonViews, isSeenEnough } from './createLessonViews';

afterEach(() => clock.reset());

it('counts the days on which a session was passed by, not how often, also over restarts', async () => {
  const seenOn = async (day: number) => {
    clock.set(Date.UTC(2027, 2, day, 12));
    const views = createLessonViews();
    await Promise.all(['calm', 'calm', 'calm', `other-${day}`].map(views.recordView));
    return isSeenEnough(views.countOf('calm'));
  };
  expect([await seenOn(18), await seenOn(19), await seenOn(20)]).toEqual([false, false, true]);
});
