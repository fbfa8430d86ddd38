import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import type { Note } from '@/api/notes/types';
import { NotesCard } from '@/components/notes/NotesCard';
import { NotesContext } from '@/contexts/NotesContext';

/**
 * A note in a long list. The list isn't read again when the member changes a note, so the new text comes from
 * `NotesContext`.
 */
export function SeeAllNote({ note: read }: { note: Note }) {
  const navigation = useNavigation();
  const { lastSavedNote } = use(NotesContext);
  const [note, setNote] = useState(read);
  if (lastSavedNote?.id === note.id && lastSavedNote !== note) setNote(lastSavedNote);
  return (
    <View style={styles.note}>
      <NotesCard note={note} onNotePress={(content) => navigation.navigate('AddNote', { content })} />
    </View>
  );
}

const styles = StyleSheet.create({ note: { marginTop: 8, marginHorizontal: 16 } });
