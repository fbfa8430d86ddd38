/*
 * Checks the count on nested stacks, on a tab navigator's history and on a navigator that isn't
 * drawn yet.
 */
import { screenDepth } from './screenDepth';

const a = {};

it('counts what can be closed, in every navigator that is open', () => {
  expect(screenDepth(undefined)).toBe(0);
  const inner = { type: 'stack', index: 2, routes: [a, a, a] };
  expect(screenDepth({ type: 'stack', index: 1, routes: [a, { state: inner }] })).toBe(3);
  const tabs = { type: 'tab', index: 3, routes: [a, a, a, a], history: [{}, {}] };
  // The stack gives 0 and the two history entries give 2 - 1 = 1; the tab's index of 3 doesn't
  // count.
  expect(screenDepth({ type: 'stack', index: 0, routes: [{ state: tabs }] })).toBe(1);
  const loading = { params: { screen: 'LoginSignup', initial: false } };
  expect(screenDepth({ type: 'stack', index: 0, routes: [loading] })).toBe(1);
});
