import { useState } from 'react';

/** Grows each time the value becomes true; one that is true from the start does not count. */
export function useRises(isTrue: boolean) {
  const [state, setState] = useState({ wasTrue: isTrue, count: 0 });
  if (state.wasTrue !== isTrue) setState({ wasTrue: isTrue, count: isTrue ? state.count + 1 : state.count });
  return state.count;
}
