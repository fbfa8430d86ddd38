import type { UseGivesWay } from './types';

/** Phones' windows are never so low. */
export const useGivesWay: UseGivesWay = () => false;
