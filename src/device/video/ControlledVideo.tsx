/*
 * Plays one address in the native player and shares the sound with the rest of the application. On
 * mount it registers a way to be paused, claims the sound and plays; on leaving it gives up the
 * listener and the registration.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useVideoPlayer, VideoView } from 'expo-video';

import { registerSound } from '@/device/audio/arbiter';
import { mayKeep } from './mayKeep';
import type { ControlledVideoComponent } from './types';

/** Plays at once, with the system's own controls. */
export const ControlledVideo: ControlledVideoComponent = ({ uri, onError }) => {
  const player = useVideoPlayer({ uri, useCaching: mayKeep(uri) });
  // Keeps `onError` out of the effect's dependencies, so a new callback doesn't start playing
  // again.
  const fail = useEffectEvent(onError);

  useEffect(() => {
    const sound = registerSound(() => player.pause());
    const subscription = player.addListener('statusChange', ({ status }) => status === 'error' && fail());
    sound.begin();
    player.play();
    return () => {
      subscription.remove();
      sound.release();
    };
  }, [player]);

  return <VideoView player={player} nativeControls contentFit="contain" style={styles.video} />;
};

const styles = StyleSheet.create({ video: { flex: 1 } });
