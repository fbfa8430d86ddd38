import { lazy, Suspense, useState, type PropsWithChildren } from 'react';

import { ToastContext } from '@/contexts/ToastContext';
import { createToasts } from './createToasts';
import { ToastHost } from './ToastHost';
import { useStore } from '@/utils/createStore';

// Few members ever see the dialog, so its code comes with the first one.
const ToastModal = lazy(() => import('./ToastModal'));

export function ToastProvider({ children }: PropsWithChildren) {
  const [toasts] = useState(createToasts);
  const isVisible = useStore(toasts.modal, (state) => state.isVisible);
  // Once shown it stays, so that it can fade away.
  const [isNeeded, setNeeded] = useState(false);
  if (isVisible && !isNeeded) setNeeded(true);
  return (
    <ToastContext value={toasts.value}>
      {children}
      <Suspense fallback={null}>{isNeeded && <ToastModal toasts={toasts} />}</Suspense>
      <ToastHost toasts={toasts} />
    </ToastContext>
  );
}
