/*
 * Lays a shimmer under a picture until the picture reports that it has loaded.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import type { PictureProps } from '@/device/pictures/types';
import { Shimmer } from '@/device/shimmer/Shimmer';

const SHIMMER_COLORS = ['#0E2030', '#1a3a52', '#0E2030'] as const;

type Props = Omit<PictureProps, 'source' | 'onLoad'> & { url?: string };

/** A picture that the member waits for: its place shimmers until it is there. */
export function ShimmeringImage({ style, ...picture }: Props) {
  // Only onLoad ends the shimmer, so it goes on for as long as that call doesn't come.
  const [isLoaded, setLoaded] = useState(false);
  return (
    <View style={style}>
      {!isLoaded && <Shimmer colors={SHIMMER_COLORS} style={styles.fill} />}
      <CustomImage {...picture} onLoad={() => setLoaded(true)} style={styles.fill} />
    </View>
  );
}

/**
 * Both layers are positioned absolutely and add no size, so the style given by the caller must
 * determine the box's dimensions.
 */
const styles = StyleSheet.create({ fill: StyleSheet.absoluteFill });
