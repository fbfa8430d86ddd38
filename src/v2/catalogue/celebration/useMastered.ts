import { useEffect, useEffectEvent } from 'react';

import { hasCelebrated, markCelebrated, type Goal } from './flags';

/** Celebrates a goal the first time that it shows as reached on this device; `id` is undefined until then. */
export function useMastered(kind: Goal, id: string | undefined, celebrate: () => void) {
  const show = useEffectEvent((reached: string) => {
    if (hasCelebrated(kind, reached)) return;
    markCelebrated(kind, reached);
    celebrate();
  });
  useEffect(() => {
    if (id) show(id);
  }, [id]);
}
