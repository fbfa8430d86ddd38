import { useState } from 'react';

import { useIsKeyboardOpen } from '@/device/scrolling/useIsKeyboardOpen';
import type { InputRef } from './ProjectTextInput';

/**
 * Ties a screen's text fields to the bar above its keyboard. Spread the result onto every field and, with the bar's
 * action, onto one `ProjectAccessoryView`.
 */
export function useProjectAccessoryView(id: string, inputs: readonly InputRef[], isActionEnabled: boolean) {
  const [focused, setFocused] = useState<InputRef>();
  const isKeyboardOpen = useIsKeyboardOpen();
  const index = focused ? inputs.indexOf(focused) : -1;
  return {
    inputAccessoryViewID: id,
    leftInputRef: index > 0 ? inputs[index - 1] : undefined,
    rightInputRef: index >= 0 ? inputs[index + 1] : undefined,
    isActionEnabled,
    /** False while the keyboard is open: the fields need the footer's room then. */
    showFooterButtons: !isKeyboardOpen,
    onFocus: (input?: InputRef) => setFocused(input),
    // When the focus moves on, the next field may report `onFocus` before this one reports `onBlur`. Then the next one
    // stays the focused one.
    onBlur: () => setFocused((current) => (current?.current?.isFocused() ? current : undefined)),
  };
}

export type AccessoryRecord = ReturnType<typeof useProjectAccessoryView>;
