import { useState } from 'react';
import { useFavorites } from '@/hooks/useFavorites';
import { clock } from '@/utils/clock';
import { useStore } from '@/utils/createStore';
import { useMyList } from '@/v2/profile/useMyList';
import { createShellPlayer } from './createShellPlayer';
import { TAB } from './tabs';
import { useBookmarks } from './useBookmarks';
import { useHomeSweep } from './useHomeSweep';
import { useShellDiagnostic } from './useShellDiagnostic';
import { useShellOverlays } from './useShellOverlays';
import { useShellTabs } from './useShellTabs';
import { useShellToast } from './useShellToast';

/** The whole state of the redesigned interface: one owner, whose branches read and change it. */
export function useShell() {
  const toast = useShellToast();
  const { onToast } = toast;
  const [player] = useState(() => createShellPlayer(onToast));
  const session = useStore(player.store, (state) => state);
  const tabs = useShellTabs();
  const diagnostic = useShellDiagnostic(onToast);
  const overlays = useShellOverlays(tabs, diagnostic, onToast);
  const bookmarks = useBookmarks();
  const { removeFromFavorites } = useFavorites();
  const { myList, myListLoad, removeFromList } = useMyList(overlays.mentorAuthorIds);
  const [youtubeId, setYoutubeId] = useState<string>();
  const [avatarPulseKey, setAvatarPulseKey] = useState<number>();

  /** The results need scores to show. */
  const resultsScores = diagnostic.areResultsOpen ? diagnostic.scores : undefined;
  const isCovered = overlays.profile || diagnostic.isSurveyOpen || resultsScores || session.card || youtubeId;
  const homeSweepKey = useHomeSweep(tabs.activeIndex === TAB.forYou && !isCovered);

  const pressTab = (index: number) => {
    overlays.closeProfile();
    tabs.pressTab(index);
  };

  return {
    toast,
    onToast,
    player,
    session,
    tabs,
    diagnostic,
    resultsScores,
    overlays,
    bookmarks,
    myList,
    myListLoad,
    removeFromList,
    removeFromFavorites,
    youtubeId,
    setYoutubeId,
    avatarPulseKey,
    pulseAvatar: () => setAvatarPulseKey(clock.now()),
    homeSweepKey,
    pressTab,
    openDiscussion: (postId?: string) => {
      player.close();
      tabs.openNetworkPost(postId ? { postId, openedAt: clock.now() } : undefined);
      overlays.setResultsMentor(undefined);
      diagnostic.closeResults();
      pressTab(TAB.network);
    },
  };
}

export type Shell = ReturnType<typeof useShell>;
