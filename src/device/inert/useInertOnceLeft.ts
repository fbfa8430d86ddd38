import type { UseInertOnceLeft } from './types';

/** Phones tell nobody of a view that has left. */
export const useInertOnceLeft: UseInertOnceLeft = () => {};
