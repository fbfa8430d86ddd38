/*
 * Checks `stay` against a fake navigation state: each row names the screens open before and after,
 * and whether the member still counts as being there.
 */
import { stay } from './whereabouts';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outside variables only if
 * their names begin with `mock`. The value is read at each call, so a test can change it midway.
 */
let mockOpen: string[] = [];
type Open = { index: number; routes: { key: string; state?: Open }[] };
/**
 * Nests the keys from the outside in: `['tabs', 'home']` becomes a route `tabs` whose own state
 * holds the route `home`.
 */
const mockState = ([key, ...inner]: string[]): Open => ({
  index: 0,
  routes: [{ key, state: inner.length ? mockState(inner) : undefined }],
});
jest.mock('./navigationRef', () => ({
  navigationRef: { isReady: () => true, getRootState: () => mockState(mockOpen) },
}));

test.each([
  ['stays', ['tabs', 'home'], ['tabs', 'home'], true],
  ['waits in a screen that has only just opened', ['tabs'], ['tabs', 'home'], true],
  ['goes to another tab', ['tabs', 'home'], ['tabs', 'library'], false],
  ['goes back', ['player', 'audio'], ['tabs', 'home'], false],
])('who %s is here: %j, then %j', (_, before, after, isThere) => {
  mockOpen = before;
  const isHere = stay();
  mockOpen = after;
  expect(isHere()).toBe(isThere);
});
