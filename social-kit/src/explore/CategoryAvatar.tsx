/*
 * Draws a category's file cut to a circle of `size`, with the `categoryIcon` drawing at the same
 * size whenever `useFile` gives no picture, so the layout around it doesn't shift.
 */
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/device/pictures/Picture';
import { useFile } from '../data/files';
import { KitIcon } from '../elements/KitIcon';
import { useKitTheme } from '../theme/ThemeProvider';

/** A category's round picture, or the mark that stands for one. */
export function CategoryAvatar({ fileId, size }: { fileId?: string; size: number }) {
  const { line } = useKitTheme();
  const picture = useFile({ fileId, imageSize: 'small' });
  if (!picture) return <KitIcon name="categoryIcon" width={size} height={size} />;
  // A radius of half the size makes the square a circle, and the hidden overflow cuts the picture
  // to it.
  return (
    <View style={[styles.round, { width: size, height: size, borderRadius: size / 2 }]}>
      <Picture source={picture} color={line} style={StyleSheet.absoluteFill} />
    </View>
  );
}

const styles = StyleSheet.create({ round: { overflow: 'hidden' } });
