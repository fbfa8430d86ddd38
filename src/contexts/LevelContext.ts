import { createContext, use } from 'react';

import type { LevelRequirement, LevelState } from '@/api/levels/types';
import { later, no, nothing } from './defaults';

export type LevelContextValue = {
  /** Absent until it was fetched. */
  state?: LevelState;
  /** 1 while there is no state. */
  currentLevel: number;
  requirements: LevelRequirement[];
  isReqDone: (key: string) => boolean;
  /** Tells the backend of a requirement that only the application can see met. It shows as done at once. */
  report: (key: string) => void;
  /** The first load has ended, whether or not it gave a state. */
  isLoaded: boolean;
  refresh: () => Promise<void>;
  /** Several calls lead to one fetch; `delay` in milliseconds. */
  refreshSoon: (delay?: number) => void;
  /** Grows with every gain that is to be seen. */
  pulseKey: number;
};

export const levelDefaults: LevelContextValue = {
  state: undefined,
  currentLevel: 1,
  requirements: [],
  isReqDone: no,
  report: nothing,
  isLoaded: false,
  refresh: later,
  refreshSoon: nothing,
  pulseKey: 0,
};

export const LevelContext = createContext(levelDefaults);

export const useLevel = () => use(LevelContext);
