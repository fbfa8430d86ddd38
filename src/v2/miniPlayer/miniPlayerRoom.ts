import { createStore, useStore } from '@/utils/createStore';

/**
 * Whether pages leave room for the mini player. The bar sets this. The full player takes the bar's place, but leaves
 * this as it was, so that nothing beneath moves when a lesson opens.
 */
export const miniPlayerRoom = createStore({ isTaken: false });

export const useHasMiniPlayer = () => useStore(miniPlayerRoom, ({ isTaken }) => isTaken);
