import type { InertOnceLeft } from './types';

/** Phones tell nobody of a view that has left. */
export const inertOnceLeft = (() => undefined) satisfies InertOnceLeft;
