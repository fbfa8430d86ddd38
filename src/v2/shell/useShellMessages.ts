import { use, useEffect, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { ToastContext } from '@/contexts/ToastContext';
import { ShellMessage } from './ShellMessage';

const look = { Message: ShellMessage, shownMs: 2600 };

/** Messages have the shell's look for as long as the shell is in front. Returns a function that shows one. */
export function useShellMessages() {
  const { showToast, lendLook } = use(ToastContext);
  const isInFront = useIsFocused();
  useEffect(() => (isInFront ? lendLook(look) : undefined), [isInFront, lendLook]);
  const [say] = useState(() => (message: string) => showToast(message));
  return say;
}
