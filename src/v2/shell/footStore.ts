import { createStore, useStore } from '@/utils/createStore';

/** Whether the bars at the lower edge have given way to who reads on. */
export const footStore = createStore({ isAway: false });

export const useIsFootAway = () => useStore(footStore, ({ isAway }) => isAway);
