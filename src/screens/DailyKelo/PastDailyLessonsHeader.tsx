/*
 * Stacks up to five blocks above the past sessions: placeholders, a failed cell, today's session,
 * a sideways row of upcoming ones, and the heading with the calendar button. The blocks are
 * switched on independently by the props, so the parent decides which of them appear together. The
 * last block is always there, whatever the reads brought.
 */
import { useRef } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { LessonRow } from '@/components/lessons/LessonRow';
import { FailedCell } from '@/components/states/FailedCell';
import { DailyLessonCardPlaceholder, SmallContentCardPlaceholder } from '@/components/states/placeholders';
import { LESSON_CELL_DAILY_KELO_FIRST_TEXT } from '@/defines';
import { useMouseDrag } from '@/device/scrolling/useMouseDrag';
import type { RootScreenProps } from '@/navigation/routes';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { asLoading } from '@/utils/asLoading';
import { UpcomingLessonCard } from './UpcomingLessonCard';

/**
 * The props are not exclusive states. For example, `isLoading` false with `onRetry` undefined and
 * no lessons leaves just the "Past Lessons" line.
 */
type Props = {
  /** Today's session and those to come are still being read. */
  isLoading: boolean;
  /** Given when they could not be read. */
  onRetry?: () => void;
  /**
   * Drawn only together with `collection`, which its row needs as its group.
   */
  dailyLesson?: Lesson;
  /**
   * Left out counts as empty: neither the heading nor the row is drawn then.
   */
  futureDailyLessons?: readonly Lesson[];
  collection?: ContentGroup;
};

/** Above the past sessions: today's, to be played, and those to come, to look forward to. */
export function PastDailyLessonsHeader({
  isLoading,
  onRetry,
  dailyLesson,
  futureDailyLessons = [],
  collection,
}: Props) {
  // Typed by the route so that `popTo` below is checked against the known screens. `popTo` goes
  // back to an `App` screen already in the stack instead of putting a second one on top.
  const navigation = useNavigation<RootScreenProps<'DailyKelo'>['navigation']>();
  // Null until the list of upcoming sessions is mounted, which happens only while `hasUpcoming` is
  // true. That is why the drag hook is given this flag too: a ref that fills does not cause a
  // render by itself.
  const row = useRef<FlatList>(null);
  const hasUpcoming = futureDailyLessons.length > 0;
  useMouseDrag(row, 1, hasUpcoming);

  return (
    <View style={styles.header}>
      {isLoading && (
        <View {...asLoading()}>
          <View style={styles.today}>
            <DailyLessonCardPlaceholder />
          </View>
          <SmallContentCardPlaceholder />
        </View>
      )}
      {onRetry && <FailedCell what="this week's sessions" onRetry={onRetry} />}
      {dailyLesson && collection && (
        <View style={styles.today}>
          <LessonRow
            lesson={dailyLesson}
            group={collection}
            context="past-daily-current-lesson"
            firstText={LESSON_CELL_DAILY_KELO_FIRST_TEXT}
            style={styles.card}
          />
        </View>
      )}
      {hasUpcoming && (
        <View>
          <Text role="heading" aria-level={2} style={[styles.title, styles.upcoming]}>
            Upcoming this week
          </Text>
          <FlatList
            ref={row}
            horizontal
            data={futureDailyLessons}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => <UpcomingLessonCard lesson={item} />}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.row}
          />
        </View>
      )}
      <View style={styles.past}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Past Lessons
        </Text>
        <Pressable
          role="button"
          onPress={() => navigation.popTo('App', { screen: 'Journal' })}
          style={({ pressed }) => [styles.calendar, pressed && styles.pressed]}
        >
          <Text style={styles.calendarText}>View calendar</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The header has no side padding, so that the upcoming row can scroll from edge to edge; the other
 * blocks bring their own margin of 16. The row reaches the same line by its padding of 8 plus the
 * margin of 8 on a card.
 */
const styles = StyleSheet.create({
  header: { gap: 36, paddingTop: 36, paddingBottom: 12 },
  today: { marginHorizontal: 16 },
  card: { padding: 12, borderRadius: RADIUS.big, backgroundColor: COLORS.greys.veryDark },
  title: { ...font.h3Bold, color: COLORS.white },
  upcoming: { marginBottom: 16, marginHorizontal: 16 },
  row: { paddingHorizontal: 8 },
  past: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
  },
  calendar: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 18,
    backgroundColor: COLORS.blues.dark,
  },
  calendarText: { ...font.smallBold, letterSpacing: 0.2, color: COLORS.white },
  pressed: { opacity: 0.6 },
});
