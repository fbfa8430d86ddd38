import { useEffect, useState, type PropsWithChildren } from 'react';

import { ToastContext } from '@/contexts/ToastContext';
import { lazyScreen } from '@/device/waiting/lazyScreen';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import { useStore } from '@/utils/createStore';
import { getProjectErrorForCode } from '@/utils/errors';
import { createToasts } from './createToasts';
import { ToastHost } from './ToastHost';

// Few members ever see the dialog, so its code comes with the first one.
const ToastModal = lazyScreen(
  () => import('./ToastModal'),
  () => null,
);

export function ToastProvider({ children }: PropsWithChildren) {
  const [toasts] = useState(createToasts);
  const isVisible = useStore(toasts.modal, (state) => state.isVisible);
  // Once it was shown the dialog stays in place, so that it can fade away.
  const [isNeeded, setNeeded] = useState(false);
  if (isVisible && !isNeeded) setNeeded(true);
  // This change waited for a connection and was shown as saved. Now it was refused.
  useEffect(
    () =>
      WRITE_REFUSED_EVENT.listen(({ write, isAwaited }) => {
        if (!write.quiet && !isAwaited)
          toasts.value.showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());
      }),
    [toasts],
  );
  return (
    <ToastContext value={toasts.value}>
      {children}
      {isNeeded && <ToastModal toasts={toasts} />}
      <ToastHost toasts={toasts} />
    </ToastContext>
  );
}
