import { useEffect } from 'react';

import { getPillarDiagnosticTakenCount } from '@/api/diagnostic';
import { createStore, useStore } from '@/utils/createStore';

const taken = createStore<{ count: number | null }>({ count: null });
let asked: Promise<void> | undefined;

function ask() {
  asked ??= getPillarDiagnosticTakenCount().then((count) => {
    taken.set({ count });
    if (count === null) asked = undefined;
  });
}

/** How many members took the diagnostic. Asked until it is known, however many cards show it. */
export function useDiagnosticTakenCount() {
  useEffect(ask, []);
  return useStore(taken, ({ count }) => count);
}
