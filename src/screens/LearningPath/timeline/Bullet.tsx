/*
 * Draws the mark of a row on the timeline: an empty ring, a ring with a dot or a filled circle
 * with a tick, depending on the state. The dotted line itself isn't drawn here; the bullet lies
 * over it and hides parts of it with the background colour. The column is stretched over the full
 * height of its parent, and two equal fillers keep the mark in the middle.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import type { CollectionState } from './timelineRows';

/**
 * Equals the side of the viewBox, so the coordinates in the drawing are in real size. A different
 * SIZE scales the drawing along.
 */
const SIZE = 14;

type Props = {
  state: CollectionState;
  /** The line starts or ends here: what lies beyond is painted over. */
  isFirst?: boolean;
  /**
   * A row that is both first and last has its line covered above and below the mark.
   */
  isLast?: boolean;
};

/** A point of the dotted line, level with the middle of its row. */
export const Bullet = ({ state, isFirst, isLast }: Props) => (
  <View aria-hidden style={styles.column}>
    <View style={[styles.filler, isFirst && styles.opaque]} />
    <View style={[styles.opaque, styles.backdrop]}>
      <Svg width={SIZE} height={SIZE} viewBox="0 0 14 14" fill="none">
        <Circle
          cx={7}
          cy={7}
          r={5.5}
          stroke={state === 'notStarted' ? COLORS.greys.prettyDark : COLORS.blues.primary2}
          strokeWidth={1.8}
          fill={state === 'completed' ? COLORS.blues.primary2 : 'none'}
        />
        {state === 'inProgress' && <Circle cx={7} cy={7} r={2.6} fill={COLORS.blues.primary2} />}
        {state === 'completed' && (
          <Path d="M4.4 7.1l1.8 1.8 3.4-3.7" stroke={COLORS.white} strokeWidth={1.5} strokeLinecap="round" />
        )}
      </Svg>
    </View>
    <View style={[styles.filler, isLast && styles.opaque]} />
  </View>
);

/**
 * The backdrop is needed because the ring of an unfinished collection has no fill, and the line
 * would show through it.
 */
const styles = StyleSheet.create({
  column: { position: 'absolute', top: 0, bottom: 0, left: 0, width: SIZE },
  filler: { flex: 1 },
  opaque: { backgroundColor: COLORS.blues.veryDark },
  backdrop: { borderRadius: SIZE / 2 },
});
