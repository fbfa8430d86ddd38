import { use } from 'react';
import { Keyboard } from 'react-native';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { arrival } from '@/device/waiting/arrival';

/** Closes the keyboard and covers the screen while a sign-in call runs, and until the screen that follows is drawn. */
export function useWhileLoading() {
  const { setIsLoading } = use(ActivityIndicatorContext);
  return async <T>(run: () => Promise<T>): Promise<T> => {
    Keyboard.dismiss();
    setIsLoading(true);
    try {
      const result = await run();
      await arrival();
      return result;
    } finally {
      setIsLoading(false);
    }
  };
}
