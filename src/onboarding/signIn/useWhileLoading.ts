import { use } from 'react';
import { Keyboard } from 'react-native';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';

/** Closes the keyboard and covers the screen while a sign-in call runs. */
export function useWhileLoading() {
  const { setIsLoading } = use(ActivityIndicatorContext);
  return async <T>(run: () => Promise<T>): Promise<T> => {
    Keyboard.dismiss();
    setIsLoading(true);
    try {
      return await run();
    } finally {
      setIsLoading(false);
    }
  };
}
