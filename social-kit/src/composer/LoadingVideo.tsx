/*
 * Shows a video as a MediaTile with a still picture and a play button, which opens it over the
 * whole screen.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { Picture } from '@/device/pictures/Picture';
import { FullScreenVideo } from '@/device/video/FullScreenVideo';
import { useUpload } from '../data/uploads';
import { PlayIcon } from '../elements/icons';
import { MediaTile, type TileProps } from './MediaTile';

/** Plays over the whole screen, also before it is uploaded. */
export function LoadingVideo({ item, ...tile }: TileProps) {
  const { url, thumbNail } = item;
  // The still from the upload state is used only for an item that has no thumbnail of its own.
  const { still } = useUpload(item);
  // The player stays mounted and is given the url only while this is true. Closing it takes the
  // url away again.
  const [isPlaying, setPlaying] = useState(false);

  return (
    <>
      <MediaTile item={item} {...tile}>
        <Picture source={thumbNail ?? still} color="#bcbcbc" style={StyleSheet.absoluteFill} />
        <Pressable
          role="button"
          aria-label="Play video"
          onPress={() => setPlaying(true)}
          style={({ pressed }) => [styles.play, pressed && styles.pressed]}
        >
          <PlayIcon width={50} height={50} />
        </Pressable>
      </MediaTile>
      <FullScreenVideo uri={isPlaying ? url : undefined} onClose={() => setPlaying(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  play: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
