import { StyleSheet, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { pillarColors } from '@/v2/theme/pillarColors';

/** The side of the square at scale 1. */
export const THUMB_SIZE = 158;

const RADIUS = 26;

type Props = {
  /** A pillar colour's name. */
  color: string;
  scale?: number;
  /** Tried in their order; without one that loads the drawn scene stays. */
  imageUrls?: string[];
};

/**
 * A session's square artwork. Its place in the layout stays 158 × 158 whatever the scale: it is drawn from the
 * top-left corner, and callers make up the difference.
 */
export function SessionCardThumb({ color, scale = 1, imageUrls }: Props) {
  const { c } = pillarColors(color);
  const size = THUMB_SIZE * scale;
  return (
    <View style={styles.place}>
      <View style={[styles.square, { width: size, height: size, borderRadius: RADIUS * scale }]}>
        <View style={[styles.canvas, { transform: [{ scale }] }]}>
          <Gradient colors={['#0D2135', '#081422']} angle={180} style={StyleSheet.absoluteFill} />
          <View style={[styles.glow, { backgroundColor: `${c}33` }]} />
          <View style={[styles.screen, { borderColor: `${c}59`, backgroundColor: `${c}24` }]} />
          <View style={[styles.frame, { borderColor: `${c}8C` }]} />
          <View style={styles.body} />
          <View style={styles.head} />
        </View>
        <Picture source={imageUrls} style={StyleSheet.absoluteFill} />
      </View>
    </View>
  );
}

const FIGURE = '#0B1826';

const styles = StyleSheet.create({
  place: { width: THUMB_SIZE, height: THUMB_SIZE, pointerEvents: 'none' },
  square: { overflow: 'hidden' },
  canvas: { width: THUMB_SIZE, height: THUMB_SIZE, transformOrigin: 'top left' },
  glow: { position: 'absolute', top: -20, left: -20, right: -20, height: 140, borderRadius: 100 },
  screen: {
    position: 'absolute',
    top: 20,
    left: 22,
    right: 22,
    height: 80,
    borderWidth: 1,
    borderRadius: 6,
  },
  frame: {
    position: 'absolute',
    top: 32,
    left: 54,
    width: 50,
    height: 58,
    borderWidth: 2,
    borderRadius: 24,
  },
  body: {
    position: 'absolute',
    bottom: 0,
    left: 60.5,
    width: 37,
    height: 64,
    borderRadius: 10,
    backgroundColor: FIGURE,
  },
  head: {
    position: 'absolute',
    bottom: 56,
    left: 71.5,
    width: 15,
    height: 15,
    borderRadius: 7.5,
    backgroundColor: FIGURE,
  },
});
