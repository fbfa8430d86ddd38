/*
 * Checks when an answer that was waited for may still open something. `ask` starts a wait, lets a
 * row of the table do something meanwhile, then resolves the answer and returns what was opened;
 * `waits` counts the waiting signs on show.
 */
import { act, renderHook } from '@testing-library/react-native';

import { ActivityIndicatorContext, activityIndicatorDefaults } from '@/contexts/ActivityIndicatorContext';
import { followShell } from '@/navigation/whereabouts';
import { useWhileHere } from './useWhileHere';

let waits = 0;
const showWaiting = () => {
  waits += 1;
  let isShown = true;
  // The hook may hide the same sign twice, from its interval and again when the answer arrives.
  // `isShown` lets only the first call count, or `waits` would fall below 0.
  return () => {
    if (isShown) waits -= 1;
    isShown = false;
  };
};

const open = () =>
  renderHook(({ page }: { page: string }) => useWhileHere(page), {
    initialProps: { page: 'board' },
    wrapper: ({ children }) => (
      <ActivityIndicatorContext value={{ ...activityIndicatorDefaults, showWaiting }}>
        {children}
      </ActivityIndicatorContext>
    ),
  });

/** The member asks for something, does something else, and then it is there. */
async function ask(meanwhile: (view: ReturnType<typeof open>, then: (answer: string) => void) => void) {
  const view = open();
  const opened: string[] = [];
  const then = (answer: string) => void opened.push(answer);
  let answer = (_: string) => {};
  const asked = view.result.current(new Promise<string>((resolve) => (answer = resolve)), then);
  expect(waits).toBe(1);
  act(() => meanwhile(view, then));
  answer('first');
  await act(() => asked);
  expect(waits).toBe(0);
  return opened;
}
// Each row holds what the member did, what opens, and the act itself, done before 'first' is
// resolved. In the last row the second request replaces the first, so only 'second' opens.
test.each<[string, string[], Parameters<typeof ask>[0]]>([
  ['waited', ['first'], () => {}],
  ['left the screen', [], ({ unmount }) => unmount()],
  ['turned to another of its pages', [], ({ rerender }) => rerender({ page: 'mentor' })],
  ['opened something over it', [], () => void followShell(() => 'player')],
  [
    'asked for something else',
    ['second'],
    ({ result }, then) => void result.current(Promise.resolve('second'), then),
  ],
])('to a member who %s, %j opens', async (_, opened, meanwhile) => {
  // Sets the place again for every row, since one of them moves it to 'player'.
  followShell(() => 'mentors');
  expect(await ask(meanwhile)).toEqual(opened);
});
