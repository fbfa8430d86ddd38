import { getOwnLessons } from '@/api/lessons/ownLessons';
import type { Lesson } from '@/api/lessons/types';
import { useRecords } from './useRecords';

type Linked = { linkedContentId?: string; linkedContentType?: string };

/** The sessions on which notes were taken, for their covers. Those that are `known` already are not asked for. */
export function useNoteLessons(notes: readonly Linked[], known: readonly Lesson[]) {
  const held = new Map(known.map((lesson) => [lesson.id, lesson]));
  const missing = new Set(
    notes.flatMap(({ linkedContentId: id, linkedContentType }) =>
      linkedContentType !== 'collection' && id && !held.has(id) ? id : [],
    ),
  );
  const { records } = useRecords(getOwnLessons, [...missing].sort());
  return new Map([...held, ...records]);
}
