import type { WaitingMarkComponent } from './types';

/** Phones hold all code from the start: it is there before a mark could show. */
export const WaitingMark: WaitingMarkComponent = () => null;
