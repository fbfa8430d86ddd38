/*
 * Lays out one day as a heading and its cards in a fixed order: session, journal, reflections,
 * notes. Session and journal may be missing, but reflections and notes must be arrays, even if
 * empty. The session card plays through `playLesson` with its whole lesson, while a note knows
 * only an id and uses `playById`.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import { SessionButton } from '@/v2/components/SessionButton';
import { coverOf } from '@/v2/lib/coverOf';
import type { DayEntry } from './activityEntries';
import { AnsweredReflectionCard } from './AnsweredReflectionCard';
import { useCardStyles } from './cardStyles';
import { DailySessionCard } from './DailySessionCard';
import { JournalCard } from './JournalCard';
import { NoteCard } from './NoteCard';
import type { NoteLessons, Playing } from './playing';
import { useRowStyles } from './rowStyles';

/**
 * `lesson` serves only for the cover. The title comes from the note itself, so the link can be
 * shown without the lesson.
 */
function NoteSource({ note, lesson, onPlay }: { note: Note; lesson?: Lesson; onPlay: Playing['playById'] }) {
  const card = useCardStyles();
  const { linkedContentId, linkedContentTitle, linkedContentType } = note;
  // Other notes get no link, but their card and text still appear.
  if (linkedContentType !== 'lesson' || !linkedContentTitle) return null;
  return (
    <SessionButton
      label={`Play ${linkedContentTitle}`}
      thumbSize={38}
      {...coverOf(lesson)}
      disabled={!linkedContentId}
      onPress={() => onPlay(linkedContentId)}
      style={card.divided}
    >
      <Text numberOfLines={1} style={card.title}>
        {linkedContentTitle}
      </Text>
    </SessionButton>
  );
}

/** A day with its session and all that was written on it. */
export const DayRow = memo(function DayRow({
  entry,
  noteLessons,
  playLesson,
  playById,
}: { entry: DayEntry; noteLessons: NoteLessons } & Playing) {
  const styles = useRowStyles();
  const { label, lesson, journal, reflections, notes } = entry;
  // Reflections are keyed by their position, which suits cards without state of their own; notes
  // are keyed by their id.
  return (
    <View style={styles.row}>
      <Text role="heading" aria-level={2} style={styles.label}>
        {label}
      </Text>
      {lesson && <DailySessionCard lesson={lesson} onPlay={playLesson} />}
      {journal && <JournalCard journal={journal} />}
      {reflections.map((reflection, index) => (
        <AnsweredReflectionCard key={index} {...reflection} />
      ))}
      {notes.map((note) => (
        <NoteCard key={note.id} text={note.text}>
          <NoteSource note={note} lesson={noteLessons.get(note.linkedContentId)} onPlay={playById} />
        </NoteCard>
      ))}
    </View>
  );
});
