/*
 * Fills a MediaTile with an item's picture: its thumbnail if there is one, otherwise the picture
 * at its url.
 */
import { StyleSheet } from 'react-native';

import { Picture } from '@/device/pictures/Picture';
import { MediaTile, type TileProps } from './MediaTile';

export function LoadingImage({ item, ...tile }: TileProps) {
  return (
    <MediaTile item={item} {...tile}>
      <Picture source={item.thumbNail ?? item.url} fit="contain" style={StyleSheet.absoluteFill} />
    </MediaTile>
  );
}
