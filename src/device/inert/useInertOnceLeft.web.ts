import { useLayoutEffect } from 'react';

import type { UseInertOnceLeft } from './types';

export const useInertOnceLeft = ((view) =>
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    return () => {
      element.inert = true;
      element.ariaHidden = 'true';
      element.classList.add('left');
    };
  }, [view])) satisfies UseInertOnceLeft;
