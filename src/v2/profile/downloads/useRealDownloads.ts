import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { useLoad } from '@/hooks/useLoad';
import { colorForPillarType } from '@/v2/theme/pillarColors';

type Downloaded = { group: ContentGroup; lessons: Lesson[] };

const pathEntry = ({ group, lessons }: Downloaded) => ({
  contentGroupId: group.id,
  name: group.title ?? '',
  category: group.category ?? undefined,
  color: colorForPillarType(group.pillarType),
  lessons,
});

const sessionEntry = ({ group, lessons: [lesson] }: Downloaded) => ({
  contentGroupId: group.id,
  lessonId: lesson.id,
  title: lesson.title,
  meta: `Session · ${Math.round((lesson.totalLength || 0) / 60)} min`,
  color: colorForPillarType(group.pillarType),
  realLesson: lesson,
});

/** What is on the device: collections with several downloaded lessons are paths, those with one are sessions. */
export function useRealDownloads() {
  const { downloadedContent, getCollectionsWithDownloadedContent, getDownloadedLessonsFromCollection } =
    use(DownloadContentContext);
  const files = Object.entries(downloadedContent).flatMap(([groupId, lessons]) =>
    Object.keys(lessons).map((lessonId) => `${groupId}/${lessonId}`),
  );
  const { data, state } = useLoad(files.length ? files.sort().join(',') : undefined, async () =>
    Promise.all(
      (await getCollectionsWithDownloadedContent()).map(async (group) => ({
        group,
        lessons: await getDownloadedLessonsFromCollection(group.id),
      })),
    ),
  );

  const downloaded = data ?? [];
  return {
    paths: downloaded.filter(({ lessons }) => lessons.length > 1).map(pathEntry),
    sessions: downloaded.filter(({ lessons }) => lessons.length === 1).map(sessionEntry),
    isLoading: files.length > 0 && state === 'loading',
  };
}
