import { useStore } from '@/utils/createStore';
import { miniAutoplayStore } from '@/v2/miniPlayer/miniAutoplayStore';
import { MiniPlayerBar } from '@/v2/miniPlayer/MiniPlayerBar';
import { useMiniPlayerLesson } from '@/v2/miniPlayer/useMiniPlayerLesson';
import type { ShellPlayer } from './createShellPlayer';

/** Shown while the full player is closed. A press opens that one again, with the lesson as it stands. */
export function ShellMiniPlayer({ player }: { player: ShellPlayer }) {
  const held = useMiniPlayerLesson();
  const isPlayerOpen = useStore(player.store, ({ card }) => !!card);

  function reopen() {
    const pending = miniAutoplayStore.get();
    player.reopen(held, !!pending && !pending.endsAt);
  }

  return !isPlayerOpen && <MiniPlayerBar onPress={reopen} />;
}
