/*
 * Puts one day of the journal together from the date and the data in JournalingContext. A new day
 * comes in through goToDate, either from the week strip or from a swipe; the context then changes
 * its date, and all the cards are drawn from that. Until the context's data belongs to the shown
 * date and the throwback is no longer awaited, the cards get no record. Writing in the day's card
 * turns swipes off and holds the day. The reflections lie outside DaySwipe but move with the same
 * slide.
 */
import { use, useEffect, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { JournalingContext } from '@/contexts/JournalingContext';
import { useToday } from '@/hooks/useToday';
import { clock } from '@/utils/clock';
import { addDaysToDate, checkIsSameDay, getStartOfLocalDay } from '@/utils/dateFormat';
import { aboveTabs, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { useKeyboardReveal } from '@/v2/components/useKeyboardReveal';
import { usePlayLesson } from '@/v2/lib/usePlayLesson';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { DailyJournal } from './DailyJournal';
import { DaySwipe } from './DaySwipe';
import { JournalHeader } from './JournalHeader';
import { JournalThrowback } from './JournalThrowback';
import { NotesCard } from './NotesCard';
import { ReflectionsRow } from './ReflectionsRow';
import type { JournalScreenProps } from './types';
import { useDaySlide } from './useDaySlide';
import { useThrowback } from './useThrowback';
import { WeekStrip } from './WeekStrip';

/** One day of the journal. Days are turned by a swipe, or chosen from the week. */
export default function JournalScreen({
  onPlaySession,
  onPressAvatar,
  onPressMonth,
  onPressMoreReflections,
}: JournalScreenProps) {
  const styles = useStyles();
  // A wide tablet held sideways gets two columns; everything else gets one.
  const { sizeClass } = useV2Theme();
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const journal = use(JournalingContext);
  const { slide, play } = useDaySlide();
  const { playLesson, playById } = usePlayLesson(onPlaySession);
  // Set by DailyJournal as its fields gain and lose focus.
  const [isWriting, setWriting] = useState(false);
  const scroller = useRef<ScrollView>(null);
  // The hook works out where to scroll, and this callback does it. Its keyboardPad is added to the
  // bottom padding, so that the last fields have room to scroll up above the keyboard.
  const { keyboardPad, revealInput, onScroll } = useKeyboardReveal((y) =>
    scroller.current?.scrollTo({ y, animated: true }),
  );

  const { currentJournalingDate: date, hasFailed, retry } = journal;
  // Compared with ===, so both sides must be plain values and not Date objects, which would differ
  // even for the same day.
  const isToday = getStartOfLocalDay(date) === useToday();
  // Used in three ways: isAwaited holds back the whole day, entry is the card itself, and isLate
  // puts that card below the day's card in the single column, where it doesn't push down what is
  // already being read.
  const throwback = useThrowback(date);
  // After a change of date the context can still hold the data of the day before. Without this
  // check that day's questions and notes would show under the new date.
  const isThere = checkIsSameDay(journal.journalTabDataDate, date) && !throwback.isAwaited;
  const record = isThere ? journal.journalTabData : undefined;
  const isLoading = journal.isSwitchingBetweenDatesAndDataIsLoading || throwback.isAwaited;
  const load = { isLoading, hasFailed, retry };

  const { stayOnDay } = journal;
  // Whatever stayOnDay returns becomes the effect's cleanup, so it runs when writing ends or the
  // screen goes away.
  useEffect(() => (isWriting ? stayOnDay() : undefined), [isWriting, stayOnDay]);

  // A swipe passes its direction, 1 or -1, which is also the number of days to add, and the slide
  // is played. The week strip passes none, so the day changes without a slide.
  function goToDate(day: Date, direction?: 1 | -1) {
    const now = clock.date();
    // Ignores the day already shown and days to come. The second test for the same day matters
    // because dates carry a time: at 15:00, today at 23:00 is later than now but still allowed,
    // while tomorrow is not.
    if (checkIsSameDay(day, date) || (day > now && !checkIsSameDay(day, now))) return;
    journal.setCurrentJournalingDate(day);
    if (direction) play(direction);
  }

  // The key makes a new card for another entry, so it starts folded even if the last one was open.
  const past = throwback.entry && <JournalThrowback key={throwback.entry.date} entry={throwback.entry} />;
  // The key is the start of the day, so each day gets a fresh card and no state of its fields is
  // carried over to another date.
  const daily = (
    <DailyJournal
      key={getStartOfLocalDay(date)}
      date={date}
      isToday={isToday}
      questions={record?.journalQuestions}
      isLoading={isLoading}
      retry={retry}
      onFocusChange={setWriting}
      onRevealInput={revealInput}
    />
  );
  // The empty object stands in while there is no record. Below, the note on the day's lesson goes
  // before the other notes and is left out if it is missing.
  const { dailyLessonNote } = record ?? {};
  const notes = (
    <NotesCard
      {...load}
      notes={[...(dailyLessonNote ? [dailyLessonNote] : []), ...(record?.notes ?? [])]}
      session={record?.dailyLesson}
      date={date}
      isToday={isToday}
      onPlayLesson={playLesson}
      onPlayById={playById}
    />
  );

  return (
    <ScrollView
      ref={scroller}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onScroll={onScroll}
      scrollEventThrottle={100}
      style={[styles.page, aboveTabs]}
      contentContainerStyle={{ paddingTop: top + 22, paddingBottom: TAB_PAGE_END + keyboardPad }}
    >
      <View style={styles.side}>
        <JournalHeader
          date={date}
          isToday={isToday}
          onPressMonth={onPressMonth}
          onPressAvatar={onPressAvatar}
        />
        <View style={styles.week}>
          <WeekStrip selectedDate={date} onSelectDate={(day) => goToDate(day)} />
        </View>
      </View>
      <DaySwipe
        enabled={!isWriting}
        onSwipe={(direction) => goToDate(addDaysToDate(date, direction), direction)}
      >
        <Animated.View style={[styles.side, slide]}>
          {sizeClass === 'tabletWide' && width > height ? (
            <View style={styles.columns}>
              <View style={styles.left}>{daily}</View>
              <View style={[styles.right, past && styles.lower]}>
                {past}
                {notes}
              </View>
            </View>
          ) : (
            <View style={styles.column}>
              {!throwback.isLate && past}
              {daily}
              {throwback.isLate && past}
              {notes}
            </View>
          )}
        </Animated.View>
      </DaySwipe>
      <Animated.View style={[styles.reflections, slide]}>
        <ReflectionsRow
          question={record?.reflectionQuestions[0]}
          date={date}
          onPressMore={onPressMoreReflections}
          onRevealInput={revealInput}
        />
      </Animated.View>
    </ScrollView>
  );
}

/**
 * In two columns the right one keeps 360 and the left one takes the rest.
 */
const useStyles = themed(({ palette }) => ({
  page: { flex: 1, backgroundColor: palette.journalBg },
  side: { paddingHorizontal: 22 },
  week: {
    marginTop: 22,
    marginBottom: 24,
    paddingBottom: 18,
    borderBottomWidth: 1,
    borderBottomColor: palette.journalDivider,
  },
  column: { gap: 30 },
  columns: { flexDirection: 'row', gap: 32 },
  left: { flex: 1 },
  right: { width: 360, gap: 30 },
  // The card of last year begins beside the journal's card, not beside the title above that.
  lower: { paddingTop: 26 },
  reflections: { marginTop: 34 },
}));
