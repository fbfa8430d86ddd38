import { use } from 'react';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { ToastContext } from '@/contexts/ToastContext';
import { getProjectErrorForCode } from '@/utils/errors';

/** Runs a deletion of downloads behind the overlay, and says how it went. True when the files are gone. */
export function useDeletion() {
  const { setIsLoading } = use(ActivityIndicatorContext);
  const { showToast } = use(ToastContext);
  return async (remove: () => Promise<boolean | undefined>) => {
    setIsLoading(true);
    try {
      const isGone = (await remove()) !== false;
      showToast(isGone ? 'Download removed' : getProjectErrorForCode('genericTryAgain').getUserMessage());
      return isGone;
    } finally {
      setIsLoading(false);
    }
  };
}
