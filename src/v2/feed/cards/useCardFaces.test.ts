/*
 * Renders the hook for a card that has both a poll and takeaways, then moves it between places and
 * rounds. A new index alone changes nothing; a new round resets the card, unless a call to show or
 * close has marked it as touched.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { SessionCardModel } from '@/v2/lib/sessionCards';
import { useCardFaces } from './useCardFaces';

const card = { poll: { opts: [{ label: 'Yes' }] }, takes: ['One'] } as unknown as SessionCardModel;

/**
 * No forcedFace is passed, so the index alone picks the first face: 1 the poll, 2 the takeaways,
 * others the front.
 */
const drawn = (index: number) =>
  renderHook((place: { index: number; round: number }) => useCardFaces(card, place.index, place), {
    initialProps: { index, round: 0 },
  });

test('in a new round an untouched card takes the face of its new place', () => {
  const { result, rerender } = drawn(1);
  expect(result.current.open).toBe('poll');
  // An earlier card has left. Within the same round this card keeps its face, because it may be in view.
  rerender({ index: 0, round: 0 });
  expect(result.current.open).toBe('poll');
  rerender({ index: 2, round: 1 });
  expect(result.current.open).toBe('takes');
  rerender({ index: 3, round: 2 });
  expect(result.current.open).toBeUndefined();
});

test('the front of a card that opens on another face is drawn once that face closes', () => {
  const { result } = drawn(1);
  expect(result.current.hasFront).toBe(false);
  act(() => result.current.close());
  // Opening a face again must not clear hasFront, which close has set.
  act(() => result.current.show('poll'));
  expect(result.current.hasFront).toBe(true);
});

test('a card that somebody used keeps its face', () => {
  const { result, rerender } = drawn(1);
  // Closing counts as a touch, so the next round is only noted. Otherwise index 2 would open the
  // takeaways.
  act(() => result.current.close());
  rerender({ index: 2, round: 1 });
  expect(result.current.open).toBeUndefined();
  act(() => result.current.show('comments'));
  rerender({ index: 1, round: 2 });
  expect(result.current.open).toBe('comments');
});
