import type { UseInertOnceLeft } from './types';

/** Not needed on phones: screen readers there don't report a removed view. */
export const useInertOnceLeft: UseInertOnceLeft = () => {};
