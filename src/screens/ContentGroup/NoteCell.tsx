/*
 * Shows one note as a card with its text, the lesson's title and a line of details, and opens the
 * note's editor on a tap. The editor needs the whole lesson, so one that wasn't passed in is read
 * at that moment.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useWhileHere } from '@/hooks/useWhileHere';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';

type Props = {
  note: Note;
  /** The lesson that the note is about, where it is known. */
  lesson?: Lesson;
};

/** A note in a collection's list. A tap goes on writing. */
export function NoteCell({ note, lesson }: Props) {
  const navigation = useNavigation();
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const whileHere = useWhileHere();
  // The category is missing when the lesson isn't known. Empty parts are filtered out before
  // joining, so the date then stands alone without a bullet.
  const details = [
    lesson?.category,
    parseDateToStringWithFormat(note.createdAtDate, format.shortMonthDayYear),
  ];

  // A read may come back without a lesson, and then the tap leads nowhere.
  const open = (content?: Lesson) => content && navigation.navigate('AddNote', { content });

  // A known lesson opens at once. Otherwise the promise goes to whileHere with open as the step
  // that follows, and the note's linkedContentId says which lesson to read.
  function edit() {
    if (lesson) open(lesson);
    else void whileHere(getLessonById(note.linkedContentId, fetchAndUpdateSignedUrls), open);
  }

  return (
    <Pressable role="button" onPress={edit} style={({ pressed }) => [styles.card, pressed && styles.pressed]}>
      <Text numberOfLines={3} style={styles.text}>
        {note.text}
      </Text>
      <Text style={styles.title}>{note.linkedContentTitle}</Text>
      <Text style={styles.details}>{details.filter(Boolean).join('  •  ')}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: RADIUS.default, backgroundColor: COLORS.greys.veryDark },
  text: { ...font.paragraphItalic, color: COLORS.greys.medium },
  title: { ...font.paragraphMedium, color: COLORS.white },
  details: { ...font.smallBold, color: COLORS.greys.medium },
  pressed: { opacity: 0.7 },
});
