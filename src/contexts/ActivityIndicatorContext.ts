import { createContext } from 'react';

import { nothing } from './defaults';

export type ActivityIndicatorContextValue = {
  isLoading: boolean;
  /** The overlay that keeps the screen from being used. One flag for all: hide it in a `finally`. */
  setIsLoading: (isLoading: boolean) => void;
  /** A sign that something is on its way, while everything can be used. What it gives takes it away again. */
  showWaiting: () => () => void;
};

export const activityIndicatorDefaults: ActivityIndicatorContextValue = {
  isLoading: false,
  setIsLoading: nothing,
  showWaiting: () => nothing,
};

export const ActivityIndicatorContext = createContext(activityIndicatorDefaults);
