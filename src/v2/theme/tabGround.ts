import { useLayoutEffect } from 'react';

import { createStore, useStore } from '@/utils/createStore';

const ground = createStore<{ color?: string }>({});

/** For a page inside a tab that has another ground than the tab: the tab bar's surroundings take it on. */
export const useTabGround = (color?: string) =>
  useLayoutEffect(() => {
    ground.set({ color });
    return () => ground.set({ color: undefined });
  }, [color]);

export const useShownTabGround = () => useStore(ground, ({ color }) => color);
