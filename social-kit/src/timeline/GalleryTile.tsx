/*
 * Draws one square of the gallery, a picture that opens its post when pressed. Videos get a play
 * icon on top and another spoken label. The tile hands the whole post to `onPress` and leaves it
 * to the parent to find its place.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Post } from 'social-client/types';

import { Picture } from '@/device/pictures/Picture';
import { PlayIcon } from '../elements/icons';
import { useKitTheme } from '../theme/ThemeProvider';
import { galleryFile } from './galleryFile';

type Props = { post: Post; onPress: (post: Post) => void };

export const GalleryTile = memo(function GalleryTile({ post, onPress }: Props) {
  const { line } = useKitTheme();
  const isVideo = post.dataType === 'video';
  return (
    <View style={styles.cell}>
      <Pressable
        role="button"
        aria-label={isVideo ? 'Open video' : 'Open photo'}
        onPress={() => onPress(post)}
        style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
      >
        <Picture source={galleryFile(post, 'medium')} color={line} style={StyleSheet.absoluteFill} />
        {isVideo && (
          <View>
            <PlayIcon />
          </View>
        )}
      </Pressable>
    </View>
  );
});

/**
 * The padding lies inside the 50%, so two cells fill a row and their pictures stand 10 apart. The
 * picture is laid out absolutely and takes no room, which leaves the icon centred; `overflow` cuts
 * it to the round corners.
 */
const styles = StyleSheet.create({
  cell: { width: '50%', padding: 5 },
  tile: {
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.85 },
});
