/*
 * Pairs each note with the lesson it was written about and lists them, or shows the empty state
 * when there are no notes.
 */
import { StyleSheet, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import { notesEmptyStateData } from '@/components/states/emptyStates';
import { NoteCell } from './NoteCell';

/**
 * The lessons may be incomplete or empty: a note without a match is still listed, just without its
 * lesson.
 */
type Props = { notes: readonly Note[]; lessons: readonly Lesson[] };

/** The member's notes on a collection's lessons. */
export const NotesTab = ({ notes, lessons }: Props) =>
  notes.length ? (
    <View style={styles.notes}>
      {notes.map((note) => (
        <NoteCell key={note.id} note={note} lesson={lessons.find(({ id }) => id === note.linkedContentId)} />
      ))}
    </View>
  ) : (
    <EmptyStateCell emptyStateItem={notesEmptyStateData} />
  );

const styles = StyleSheet.create({ notes: { gap: 16, paddingTop: 8 } });
