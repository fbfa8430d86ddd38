import { useState, type PropsWithChildren } from 'react';

import { ToastContext } from '@/contexts/ToastContext';
import { createToasts } from '@/providers/ToastProvider/createToasts';
import { ToastHost } from '@/providers/ToastProvider/ToastHost';
import { ToastModal } from '@/providers/ToastProvider/ToastModal';

export function ToastProvider({ children }: PropsWithChildren) {
  const [toasts] = useState(createToasts);
  return (
    <ToastContext value={toasts.value}>
      {children}
      <ToastModal toasts={toasts} />
      <ToastHost toasts={toasts} />
    </ToastContext>
  );
}
