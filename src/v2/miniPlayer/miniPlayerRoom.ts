import { createStore, useStore } from '@/utils/createStore';

/**
 * Whether the mini player takes its room, as the bar itself says. While the full player lies over it that stays as it
 * was: nothing beneath moves when a lesson opens.
 */
export const miniPlayerRoom = createStore({ isTaken: false });

export const useHasMiniPlayer = () => useStore(miniPlayerRoom, ({ isTaken }) => isTaken);
