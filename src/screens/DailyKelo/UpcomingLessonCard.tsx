/*
 * Draws one upcoming session as a square picture, a title beside a lock, and a line of details.
 * Nothing here reacts to a press; the lock tells that the session is closed, and its label says so
 * to screen readers.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { CustomImage } from '@/components/CustomImage';
import { LockIcon } from '@/components/icons';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { CAROUSEL_CARD_WIDTH, RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { parseDateFromISOString, parseTimeFromNumber } from '@/utils/dateFormat';

/** A session that can't be played before its day. */
export function UpcomingLessonCard({ lesson }: { lesson: Lesson }) {
  // A daily session is told apart by its day, another lesson by its category. If this comes out
  // empty, the filter below drops it, so the details show the length alone without a stray dot.
  const kind = lesson.isDailyLesson ? parseDateFromISOString(lesson.publishedAtDate) : lesson.category;
  return (
    <View style={styles.card}>
      <CustomImage url={lesson.thumbImageUrl} color={COLORS.black} style={styles.picture} />
      <View style={styles.titleLine}>
        <View accessible role="img" aria-label="Locked" style={styles.lock}>
          <LockIcon size={14} color={COLORS.greys.medium} />
        </View>
        <BalancedText numberOfLines={2} style={styles.title}>
          {lesson.title}
        </BalancedText>
      </View>
      <Text style={styles.details}>
        {[kind, parseTimeFromNumber(lesson.totalLength)].filter(Boolean).join(' • ')}
      </Text>
    </View>
  );
}

/**
 * The margin of 8 on both sides puts 16 between two neighbouring cards. `flex: 1` on the title
 * gives it the width the lock leaves, so that a long one wraps to its second line within the card.
 */
const styles = StyleSheet.create({
  card: { width: CAROUSEL_CARD_WIDTH.carouselLessons, marginHorizontal: 8 },
  picture: { width: '100%', aspectRatio: 1, marginBottom: 8, borderRadius: RADIUS.default },
  titleLine: { flexDirection: 'row', gap: 4 },
  lock: { marginTop: 3 },
  title: { ...font.paragraphMedium, flex: 1, color: COLORS.white },
  details: {
    ...font.small,
    letterSpacing: 0.2,
    marginTop: 4,
    textTransform: 'capitalize',
    color: COLORS.greys.medium,
  },
});
