import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { useLastData } from './useLastData';
import { useLoad } from './useLoad';

type Linked = { linkedContentId?: string; linkedContentType?: string };

const byId = (lessons: readonly Lesson[]) => new Map(lessons.map((lesson) => [lesson.id, lesson]));

/** The sessions on which notes were taken, for their covers. Those that are known already are not asked for. */
export function useNoteLessons(notes: readonly Linked[], known: readonly Lesson[]) {
  const held = byId(known);
  const missing = new Set(
    notes.flatMap(({ linkedContentId: id, linkedContentType }) =>
      linkedContentType !== 'collection' && id && !held.has(id) ? id : [],
    ),
  );
  const ids = [...missing].sort();
  const { data } = useLoad(ids.join() || undefined, getLessonsByIds, ids);
  const read = useLastData(data, 'notes');
  return byId([...known, ...(read ?? [])]);
}
