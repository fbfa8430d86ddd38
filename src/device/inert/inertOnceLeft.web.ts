import type { InertOnceLeft } from './types';

export const inertOnceLeft = ((view) => {
  const element = view as HTMLElement;
  return () => {
    element.inert = true;
    element.ariaHidden = 'true';
  };
}) satisfies InertOnceLeft;
