import { createStore, useStore } from '@/utils/createStore';

/** Whether the bars at the lower edge have given way because the member scrolls on. */
export const footStore = createStore({ isAway: false });

export const useIsFootAway = () => useStore(footStore, ({ isAway }) => isAway);
