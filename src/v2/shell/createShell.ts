import type { OnToast } from '@/contexts/ShellContext';
import type { TrackPlayerContextValue } from '@/contexts/TrackPlayerContext';
import { createPlaces } from './createPlaces';
import { createShellPlayer } from './createShellPlayer';
import { createShellTabs } from './createShellTabs';

/** The redesigned interface without its screens: what is open, what is selected, what plays. */
export function createShell(
  say: OnToast,
  sound: TrackPlayerContextValue,
  reportTab: (analyticsName: string) => void,
) {
  const places = createPlaces();
  const player = createShellPlayer(say, sound);
  const tabs = createShellTabs(places, reportTab);

  /** Changes with all that opens, closes or is gone to. */
  function whereabouts() {
    const { card, realLesson } = player.store.get();
    const open = places.store.get().open.map(({ at }) => at);
    return [tabs.store.get().activeIndex, ...open, card && (realLesson?.id ?? card.title)].join();
  }

  /** From the player to what members say of the lesson. */
  function openDiscussion(postId?: string) {
    player.close();
    places.closeAll();
    tabs.openNetwork(postId);
  }

  return { say, places, player, tabs, whereabouts, openDiscussion };
}
