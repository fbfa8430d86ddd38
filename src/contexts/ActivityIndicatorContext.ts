import { createContext } from 'react';

import { nothing } from './defaults';

/** The overlay that keeps the screen from being used. One flag for all: hide it in a `finally`. */
export type ActivityIndicatorContextValue = {
  isLoading: boolean;
  setIsLoading: (isLoading: boolean) => void;
};

export const activityIndicatorDefaults: ActivityIndicatorContextValue = {
  isLoading: false,
  setIsLoading: nothing,
};

export const ActivityIndicatorContext = createContext(activityIndicatorDefaults);
