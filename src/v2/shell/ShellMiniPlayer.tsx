import { use } from 'react';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useStore } from '@/utils/createStore';
import { miniAutoplayStore } from '@/v2/miniPlayer/miniAutoplayStore';
import { MiniPlayerBar } from '@/v2/miniPlayer/MiniPlayerBar';
import type { ShellPlayer } from './createShellPlayer';

/** It goes with the press that opens the full player, whose drawing follows a moment later. */
export function ShellMiniPlayer({ player }: { player: ShellPlayer }) {
  const { currentlyPlaying } = use(TrackPlayerContext);
  const isPlayerOpen = useStore(player.store, ({ card }) => !!card);

  function reopen() {
    const pending = miniAutoplayStore.get();
    player.reopen(currentlyPlaying, !!pending && !pending.endsAt);
  }

  return !isPlayerOpen && <MiniPlayerBar onPress={reopen} />;
}
