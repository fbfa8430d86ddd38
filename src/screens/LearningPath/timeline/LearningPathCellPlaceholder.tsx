/*
 * Draws a shimmering block with a card's rounded corners, fixed at 4 points above the medium
 * content card's height, fading from dark grey to blue and back.
 */
import { StyleSheet } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { COLORS } from '@/theme/colors';
import { CONTENT_CARD_HEIGHT, RADIUS } from '@/theme/layout';

const COLOURS = [COLORS.greys.veryDark, COLORS.blues.dark2, COLORS.greys.veryDark] as const;

export const LearningPathCellPlaceholder = () => <Shimmer colors={COLOURS} style={styles.card} />;

const styles = StyleSheet.create({
  card: { height: CONTENT_CARD_HEIGHT.medium + 4, borderRadius: RADIUS.big },
});
