import { useState } from 'react';
import { useStable } from '@/hooks/useStable';

/** The shell's message. The same text given twice shows twice: it goes away for a frame in between. */
export function useShellToast() {
  const [message, setMessage] = useState<string>();
  const hideToast = useStable(() => setMessage(undefined));
  const onToast = useStable((text: string) => {
    setMessage(undefined);
    requestAnimationFrame(() => setMessage(text));
  });
  return { message, onToast, hideToast };
}
