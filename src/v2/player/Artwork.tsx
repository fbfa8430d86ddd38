/*
 * Shows a session's thumbnail as a square with rounded corners, scaled from `THUMB_SIZE` to the
 * side asked for. The corner radius grows along: a side of 300 gets 48.
 */
import { StyleSheet, View } from 'react-native';

import { SessionCardThumb, THUMB_SIZE } from '@/v2/components/SessionCardThumb';
import type { PillarColor } from '@/v2/theme/pillarColors';

type Props = { side: number; color: PillarColor; imageUrls: string[] };

export const Artwork = ({ side, color, imageUrls }: Props) => (
  <View style={[styles.box, { width: side, height: side, borderRadius: Math.round(side * 0.16) }]}>
    <SessionCardThumb color={color} scale={side / THUMB_SIZE} imageUrls={imageUrls} />
  </View>
);

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
