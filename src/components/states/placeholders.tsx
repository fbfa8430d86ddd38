/** Shimmering shapes in the place of cards that are on their way. They are as wide as the space they stand in. */
import { StyleSheet } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { COLORS } from '@/theme/colors';
import { CONTENT_CARD_HEIGHT, RADIUS } from '@/theme/layout';

const SHIMMER_COLORS = [COLORS.blues.veryDark, COLORS.blues.dark, COLORS.blues.veryDark] as const;

/** A title. */
export const TitleCardPlaceholder = () => <Shimmer colors={SHIMMER_COLORS} style={styles.title} />;

/** A lesson's row inside something that has space of its own. */
export const DailyLessonCardPlaceholder = () => <Shimmer colors={SHIMMER_COLORS} style={styles.lesson} />;

export const SmallContentCardPlaceholder = () => (
  <Shimmer colors={SHIMMER_COLORS} style={[styles.card, { height: CONTENT_CARD_HEIGHT.medium }]} />
);

export const BigContentCardPlaceholder = () => (
  <Shimmer colors={SHIMMER_COLORS} style={[styles.card, { height: CONTENT_CARD_HEIGHT.big }]} />
);

const styles = StyleSheet.create({
  title: { height: CONTENT_CARD_HEIGHT.smallest, borderRadius: RADIUS.big },
  lesson: { height: CONTENT_CARD_HEIGHT.small, borderRadius: RADIUS.big },
  card: { marginVertical: 12, marginHorizontal: 16, borderRadius: RADIUS.big },
});
