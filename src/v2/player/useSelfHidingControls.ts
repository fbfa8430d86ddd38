import { useEffect, useState } from 'react';

import { useStore } from '@/utils/createStore';
import type { Playback } from './playback';

const HIDE_MS = 2500;

/** Over a playing video the controls go away by themselves. A video that stands still always shows them. */
export function useSelfHidingControls(playback: Playback, isVideo: boolean, lessonId?: string) {
  const [wanted, setWanted] = useState({ lessonId, show: true, touches: 0 });
  const { show, touches } = wanted.lessonId === lessonId ? wanted : { show: true, touches: 0 };
  const isIdle = useStore(playback, ({ isPlaying, isWaiting }) => !isPlaying || isWaiting);
  const isShown = !isVideo || show || isIdle;

  useEffect(() => {
    if (!isVideo || !show || isIdle) return undefined;
    const timer = setTimeout(() => setWanted({ lessonId, show: false, touches: 0 }), HIDE_MS);
    return () => clearTimeout(timer);
  }, [isVideo, show, isIdle, touches, lessonId]);

  return {
    isShown,
    toggle: () => setWanted({ lessonId, show: !isShown, touches: 0 }),
    /** Call it when the member uses the controls: they stay a little longer. */
    keep: () => setWanted({ lessonId, show: true, touches: touches + 1 }),
  };
}
