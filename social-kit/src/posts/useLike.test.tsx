/*
 * Tests useLike with a write whose promises the test settles by hand, so it can look at the like
 * before and after each answer. Every press adds an entry to answers, and answer settles one by
 * its index. Calling rerender with another stored value plays the part of the live record.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useLike } from './useLike';

/** A cloud that answers when the test says so. */
function show() {
  const answers: { isLiked: boolean; accept: () => void; refuse: () => void }[] = [];
  const write = (isLiked: boolean) =>
    new Promise<void>((accept, refuse) => answers.push({ isLiked, accept, refuse }));
  const hook = renderHook(({ stored }: { stored: Parameters<typeof useLike>[0] }) => useLike(stored, write), {
    initialProps: { stored: { isLiked: false, count: 12 } },
  });
  const press = () => act(() => hook.result.current.toggle());
  const answer = (index: number, how: 'accept' | 'refuse') => act(async () => answers[index][how]());
  return { ...hook, press, answer, answers };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('counts at once, and only once when the stored record follows', async () => {
  const { result, press, answer, rerender } = show();
  press();
  expect(result.current).toMatchObject({ isLiked: true, count: 13 });
  await answer(0, 'accept');
  rerender({ stored: { isLiked: true, count: 13 } });
  // Press and record now agree, so nothing is added to the stored 13.
  expect(result.current).toMatchObject({ isLiked: true, count: 13 });
  // Runs the settling timer, which lets go of the press. If it were still held, the next record
  // would show 12 + 1 = 13.
  act(() => void jest.runAllTimers());
  // Another device takes it back.
  rerender({ stored: { isLiked: false, count: 12 } });
  expect(result.current).toMatchObject({ isLiked: false, count: 12 });
});

it('goes back to what is stored when it is refused, unless it was pressed again', async () => {
  const { result, press, answer, answers } = show();
  press();
  await answer(0, 'refuse');
  expect(result.current).toMatchObject({ isLiked: false, count: 12 });

  press();
  press();
  press();
  expect(answers.slice(1).map(({ isLiked }) => isLiked)).toEqual([true, false, true]);
  // Refuses the first of the three presses while the third is held, so the like stays.
  await answer(1, 'refuse');
  expect(result.current).toMatchObject({ isLiked: true, count: 13 });
});
