import { useEffect, useRef, useState, type RefObject } from 'react';
import { Keyboard, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { useStable } from '@/hooks/useStable';

/**
 * When the keyboard closes, the list goes back to where it was, unless the member has scrolled on by more than this.
 */
const SLACK = 24;

/**
 * Lets a list bring its fields above the keyboard: it gets room at its end while the keyboard shows, and goes back to
 * where it was afterwards. An owner that knows the list's offset already hands it in.
 */
export function useKeyboardReveal(scrollTo: (offset: number) => void, scrollOffset?: RefObject<number>) {
  const [keyboardPad, setKeyboardPad] = useState(0);
  const ownOffset = useRef(0);
  const offset = scrollOffset ?? ownOffset;
  const pending = useRef<{ from: number; to: number }>(undefined);
  const scroll = useStable(scrollTo);

  const revealInput = useStable((distance: number) => {
    // The room at the end is there only once the list has been laid out with it.
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        const from = pending.current?.from ?? offset.current;
        const to = offset.current + distance;
        pending.current = { from, to };
        scroll(to);
      }),
    );
  });

  const hidden = useStable(() => {
    const revealed = pending.current;
    pending.current = undefined;
    if (revealed && Math.abs(offset.current - revealed.to) < SLACK) scroll(revealed.from);
    setKeyboardPad(0);
  });

  useEffect(() => {
    const makeRoom = ({ endCoordinates }: { endCoordinates: { height: number } }) =>
      setKeyboardPad(endCoordinates.height);
    const listeners = [
      Keyboard.addListener('keyboardWillShow', makeRoom),
      Keyboard.addListener('keyboardDidShow', makeRoom),
      Keyboard.addListener('keyboardDidHide', hidden),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [hidden]);

  return {
    keyboardPad,
    revealInput,
    /** For owners that hand in no offset. */
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      ownOffset.current = nativeEvent.contentOffset.y;
    },
  };
}
