import { useState } from 'react';

import { useIsKeyboardOpen } from '@/device/scrolling/useIsKeyboardOpen';
import type { InputRef } from './ProjectTextInput';

/**
 * Ties a screen's text fields to the bar above its keyboard. The record goes onto every field and, with the bar's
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
    /** False while the keyboard is open: footers make room then. */
    showFooterButtons: !isKeyboardOpen,
    onFocus: (input?: InputRef) => setFocused(input),
    // The next field takes over before this one has told that it was left.
    onBlur: () => setFocused((current) => (current?.current?.isFocused() ? current : undefined)),
  };
}

export type AccessoryRecord = ReturnType<typeof useProjectAccessoryView>;
