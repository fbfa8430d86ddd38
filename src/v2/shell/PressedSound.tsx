import { useEffect } from 'react';

import { useStable } from '@/hooks/useStable';
import { useAudioStart } from '@/playback/useAudioStart';
import type { ShellPlayer } from './createShellPlayer';

/** Draws nothing: a lesson begins to sound with the press that opens it, while its player is still being drawn. */
export function PressedSound({ player: { store } }: { player: ShellPlayer }) {
  const start = useStable(useAudioStart());
  useEffect(() => {
    let openedId = store.get().realLesson?.id;
    let abandon: (() => void) | undefined;
    return store.subscribe(() => {
      const { realLesson, playContext, isReopened } = store.get();
      if (realLesson?.id === openedId) return;
      openedId = realLesson?.id;
      abandon?.();
      abandon = realLesson && !isReopened ? start(realLesson, playContext?.contentGroup) : undefined;
    });
  }, [store, start]);
  return null;
}
