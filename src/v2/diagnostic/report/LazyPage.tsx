import { useState, type ReactNode } from 'react';

/** Drawn once it comes near, and from then on kept. */
export function LazyPage({ isNear, children }: { isNear: boolean; children: ReactNode }) {
  const [isDrawn, setDrawn] = useState(isNear);
  if (isNear && !isDrawn) setDrawn(true);
  return isDrawn ? children : null;
}
