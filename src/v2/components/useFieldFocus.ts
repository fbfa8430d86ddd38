import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Whether a field has the focus. A field that is removed while it has the focus gets no `onBlur`; `onLeft` is called
 * all the same.
 */
export function useFieldFocus(onEntered: () => void, onLeft: () => void) {
  const [isFocused, setFocused] = useState(false);
  const enter = useEffectEvent(onEntered);
  const leave = useEffectEvent(onLeft);
  useEffect(() => {
    if (!isFocused) return undefined;
    enter();
    return () => leave();
  }, [isFocused]);
  return [isFocused, setFocused] as const;
}
