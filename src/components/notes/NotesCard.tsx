/*
 * Shows a member's note with its lesson below, starting from either half of the pair. Given a
 * lesson, it reads the note linked to that lesson for the current profile; given a note, it reads
 * the lesson that the note's linkedContentId names. The two results meet in `lesson` and `text`,
 * from which the card is drawn. A press passes on the lesson, not the note, so the card stays
 * disabled until a lesson is there.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { getNoteLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { getNoteForLinkedContent } from '@/api/notes';
import type { Note } from '@/api/notes/types';
import { LessonRow } from '@/components/lessons/LessonRow';
import { DailyLessonCardPlaceholder, TitleCardPlaceholder } from '@/components/states/placeholders';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { LESSON_CELL_DAILY_KELO_FIRST_TEXT } from '@/defines';
import { useLoad } from '@/hooks/useLoad';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

/**
 * The `undefined` members make the two forms exclude each other: a caller passes `lesson` or
 * `note`, and the compiler rejects both together.
 */
type Props = { onNotePress: (lesson: Lesson) => void } & (
  | {
      /** The session of a day. The member's note on it is read here. */
      lesson: Lesson;
      note?: undefined;
    }
  | { note: Note; lesson?: undefined }
);

/** A note above the lesson that it is about. */
export function NotesCard({ lesson: given, note: own, onNotePress }: Props) {
  const { currentProfile } = use(ProfileContext);
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  // Hooks have to run in the same order on every render, so both reads are called whichever prop
  // came in. The first argument here is undefined without a given lesson or a profile id, and the
  // one below is undefined without a given note.
  const noteRead = useLoad(
    given && currentProfile?.id,
    getNoteForLinkedContent,
    given?.id ?? '',
    currentProfile?.id ?? '',
  );
  const lessonRead = useLoad(
    own?.linkedContentId,
    getNoteLessonById,
    own?.linkedContentId,
    own?.createdAtDate.getTime() ?? 0,
    fetchAndUpdateSignedUrls,
  );

  const lesson = given ?? lessonRead.data;
  // An empty text counts as no note, since `||` further down replaces it with "No notes".
  const text = (own ?? noteRead.data)?.text;
  return (
    <Pressable
      role="button"
      disabled={!lesson}
      onPress={() => lesson && onNotePress(lesson)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      {given && noteRead.state === 'loading' ? (
        <TitleCardPlaceholder />
      ) : (
        <Text numberOfLines={4} style={styles.note}>
          {text || (noteRead.state === 'failed' ? "Couldn't load your note. Tap to try again." : 'No notes')}
        </Text>
      )}
      {lesson ? (
        <LessonRow lesson={lesson} firstText={given && LESSON_CELL_DAILY_KELO_FIRST_TEXT} />
      ) : (
        lessonRead.state === 'loading' && <DailyLessonCardPlaceholder />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, padding: 16, borderRadius: RADIUS.default, backgroundColor: COLORS.greys.veryDark },
  pressed: { opacity: 0.7 },
  note: { ...AppStylesCSS.font.paragraph, fontStyle: 'italic', color: COLORS.greys.medium },
});
