/*
 * Draws one search hit in two sibling parts: a pressable block with the heading and the written
 * text, which leads to the day, and next to it whatever can be played. Both parts pick their card
 * by the hit's kind, and a session shows up only in the second one. The row keeps no state of its
 * own; opening a day and playing go up through the callbacks.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { coverOf } from '@/v2/lib/coverOf';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { AnsweredReflectionCard } from './AnsweredReflectionCard';
import { DailySessionCard } from './DailySessionCard';
import { formatDayLabel, noonOf, type CalendarDay } from './days';
import { JournalCard } from './JournalCard';
import { NoteCard } from './NoteCard';
import type { NoteLessons, Playing } from './playing';
import { Relisten } from './Relisten';
import { useRowStyles } from './rowStyles';
import type { ActivitySearchHit } from './searchHits';

const kindWords = { session: 'Session', journal: 'Journal', reflection: 'Reflection', note: 'Note' };

/**
 * A journal of 13 August 2026 is headed "THU · AUG 13 · JOURNAL". Only when there is no date does
 * a note's linked title take the place of the day, with "Note" as the last resort.
 */
function headOf(hit: ActivitySearchHit) {
  const when = hit.date
    ? formatDayLabel(noonOf(hit.date))
    : (hit.kind === 'note' && hit.note.linkedContentTitle) || 'Note';
  return `${when} · ${kindWords[hit.kind]}`.toUpperCase();
}

/**
 * The early returns narrow the union, so what reaches the destructuring is a reflection. A new
 * kind needs its own return before that.
 */
function Written({ hit }: { hit: ActivitySearchHit }) {
  if (hit.kind === 'journal') return <JournalCard journal={hit.journal} />;
  if (hit.kind === 'note') return <NoteCard text={hit.note.text} />;
  // The session's card is itself playable, so Playable draws it outside the button.
  if (hit.kind === 'session') return null;
  const { question, answer, quote, quoteAuthor } = hit.reflection;
  return <AnsweredReflectionCard {...{ question, answer, quote, quoteAuthor }} />;
}

/**
 * What can be played of a hit. It stands beside the button that leads to the day, because no button may lie inside
 * another.
 */
function Playable({
  hit,
  lesson,
  noteLessons,
  playLesson,
  playById,
}: { hit: ActivitySearchHit; lesson?: Lesson; noteLessons: NoteLessons } & Playing) {
  if (hit.kind === 'session') return <DailySessionCard lesson={hit.lesson} onPlay={playLesson} />;
  if (hit.kind === 'note') {
    const { linkedContentId, linkedContentTitle } = hit.note;
    // The id is needed to play and the title to name the button, so one without the other gives
    // nothing.
    if (!linkedContentId || !linkedContentTitle) return null;
    // The map is asked for the cover alone. Title and id come from the note, so playing goes by id
    // and not by a lesson object.
    return (
      <Relisten
        title={linkedContentTitle}
        {...coverOf(noteLessons.get(linkedContentId))}
        onPress={() => playById(linkedContentId)}
      />
    );
  }
  // Journals and reflections get here. They carry no lesson themselves and rely on the one the
  // caller found for their day.
  if (!lesson) return null;
  return <Relisten title={lesson.title} {...coverOf(lesson)} onPress={() => playLesson(lesson)} />;
}

/**
 * The row is memoised on a shallow comparison, so the callbacks and the map must keep their
 * identity between renders for unchanged rows to be skipped.
 */
type Props = Playing & {
  hit: ActivitySearchHit;
  /** The session of that day. */
  lesson?: Lesson;
  noteLessons: NoteLessons;
  onOpenDay: (date: CalendarDay) => void;
};

/** Something that the search found. A press opens its day. */
export const HitRow = memo(function HitRow({ hit, lesson, onOpenDay, ...playing }: Props) {
  const styles = useRowStyles();
  const { palette } = useV2Theme();
  // Without a date there is no day to open: the button role, the press and the chevron all fall
  // away together.
  const { date } = hit;
  return (
    <View style={styles.row}>
      <Pressable
        role={date && 'button'}
        disabled={!date}
        hitSlop={{ top: 10, bottom: hit.kind === 'session' ? 8 : 0 }}
        onPress={() => date && onOpenDay(date)}
        style={({ pressed }) => [styles.found, pressed && styles.pressed]}
      >
        <View style={styles.head}>
          <Text style={styles.label}>{headOf(hit)}</Text>
          {date && <NavChevronIcon dir={1} size={14} color={palette.acGlabel} />}
        </View>
        <Written hit={hit} />
      </Pressable>
      <Playable hit={hit} lesson={lesson} {...playing} />
    </View>
  );
});
