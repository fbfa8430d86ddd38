/*
 * Leaves playing to a `<video>` element and ties it to the sound arbiter. `onPlay` claims the
 * sound at each start, also when the member goes on after a pause.
 */
import { useEffect, useRef } from 'react';

import { registerSound } from '@/device/audio/arbiter';
import type { ControlledVideoComponent } from './types';

/** Plays at once, with the browser's own controls. */
export const ControlledVideo: ControlledVideoComponent = ({ uri, onError }) => {
  const video = useRef<HTMLVideoElement>(null);
  // Kept in a ref because the registration is made in the effect, after the first render.
  const sound = useRef<ReturnType<typeof registerSound>>(undefined);

  useEffect(() => {
    const registered = registerSound(() => video.current?.pause());
    sound.current = registered;
    return registered.release;
  }, []);

  return (
    <video
      ref={video}
      src={uri}
      controls
      autoPlay
      playsInline
      style={{ flex: 1, minHeight: 0, width: '100%', objectFit: 'contain' }}
      onPlay={() => sound.current?.begin()}
      onError={onError}
    />
  );
};
