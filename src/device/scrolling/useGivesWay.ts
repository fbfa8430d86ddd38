import type { UseGivesWay } from './types';

/** Not needed on phones: no screen of theirs is so low. */
export const useGivesWay: UseGivesWay = () => false;
