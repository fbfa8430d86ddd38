/*
 * Arranges a post's pictures and videos in a wrapping grid, each in the tile for its kind.
 */
import { StyleSheet, View } from 'react-native';

import type { ComposerMediaItem } from '../data/uploads';
import { LoadingImage } from './LoadingImage';
import { LoadingVideo } from './LoadingVideo';
import type { TileProps } from './MediaTile';

type Props = Omit<TileProps, 'item'> & { items: readonly ComposerMediaItem[] };

/** Up to two large ones share the row; more stand three in a row. */
export function MediaTiles({ items, ...tile }: Props) {
  // Two items are each 50% wide and taller than wide; five are squares of a third, in rows of
  // three and two. An empty list would divide by zero, but then no tile uses the size.
  const inRow = Math.min(items.length, 3);
  const size = { width: `${100 / inRow}%`, aspectRatio: inRow === 2 ? 0.75 : 1 } as const;
  return (
    <View style={styles.grid}>
      {items.map((item) => {
        const Tile = item.kind === 'image' ? LoadingImage : LoadingVideo;
        return (
          <View key={item.url} style={[styles.tile, size]}>
            <Tile item={item} {...tile} />
          </View>
        );
      })}
    </View>
  );
}

/**
 * The margin of -3 cancels the padding at the outer edges, which leaves 6 between neighbours.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -3 },
  tile: { padding: 3 },
});
