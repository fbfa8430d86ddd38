/*
 * Ties one bundle to a mounted component: the bundle keeps its state in a store, the hook renders
 * again from that store, and the first read, changed filters and retries all go through `ask`.
 */
import { use, useEffect, useState } from 'react';

import type { ContentGroup, ContentGroupFilters } from '@/api/contentGroup/types';
import { ToastContext } from '@/contexts/ToastContext';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { getProjectErrorForCode } from '@/utils/errors';
import { createBundle } from './createBundle';

/** A bundle's collections, and the filters that narrow them down. */
export function useBundle(group: ContentGroup) {
  const { showToast } = use(ToastContext);
  const onRefused = useStable(() => showToast(getProjectErrorForCode('genericTryAgain').message));
  // State keeps the bundle of the first render, so another `group` passed later changes nothing
  // until the component is mounted anew.
  const [bundle] = useState(() => createBundle(group, onRefused));
  const state = useStore(bundle.store, (whole) => whole);
  useEffect(() => void bundle.ask(), [bundle]);
  return {
    ...state,
    updateFilters: (filters: ContentGroupFilters) => void bundle.ask(filters),
    retry: () => void bundle.ask(),
  };
}
