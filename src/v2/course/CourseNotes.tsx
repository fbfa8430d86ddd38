/*
 * Loads the notes for the given lessons and lists them as cards. Each note is matched to its
 * lesson by id, which decides whether its card can play and which number it shows.
 */
import { View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { useRealCourseNotes } from '@/v2/catalogue/useRealCourseNotes';
import { LoadState } from '@/v2/components/LoadState';
import { CourseNoteCard } from './CourseNoteCard';
import { PlaceholderPane } from './PlaceholderPane';
import { NO_NOTES } from './texts';

type Props = {
  lessons: readonly Lesson[];
  /** The lessons that have a number in the course. Those of the bonus have none. */
  main: readonly Lesson[];
  onPlay: (lesson: Lesson) => void;
};

/** What the member wrote on the course's lessons. */
export function CourseNotes({ lessons, main, onPlay }: Props) {
  const { notes, isLoading, hasFailed, retry } = useRealCourseNotes(
    lessons.map(({ id }) => id),
    true,
  );
  // Checked before the empty list, so that a failed load is not shown as having no notes.
  if (hasFailed) return <LoadState isLoading={false} hasFailed retry={retry} what="your notes" />;
  if (!notes.length) return <PlaceholderPane text={isLoading ? 'Loading your notes…' : NO_NOTES} />;
  return (
    <View style={{ gap: 14, paddingTop: 6 }}>
      {notes.map((note) => {
        const lesson = lessons.find(({ id }) => id === note.linkedContentId);
        // The index is -1 for a bonus lesson, which gets no number. The third main lesson has
        // index 2 and shows as Lesson 3.
        const place = main.findIndex(({ id }) => id === note.linkedContentId);
        return (
          <CourseNoteCard
            key={note.id}
            note={note}
            lessonNumber={place < 0 ? undefined : place + 1}
            onPlay={lesson && (() => onPlay(lesson))}
          />
        );
      })}
    </View>
  );
}
