/*
 * Reads what a mentor has published and loads the lessons of one main course. The course is shown
 * without waiting for its plays: the figure is written into the held answer when it arrives. The
 * hook and the prefetch both go through `getMentorCourse` with the same two arguments, the author
 * and the receiver of media paths, and the later change has to name that pair as well.
 */
import { use } from 'react';

import { change, held, share } from '@/api/answers';
import { getContentGroupTotalPlays } from '@/api/catalogueStats';
import { getContentGroupsByAuthorId } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { reader } from '@/api/reader';
import type { MediaPathReceiver } from '@/api/signedUrls/types';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { mainGroupOf, MENTORS_FRESH_MS } from './mentorDirectory';

export type MentorCourse = { contentGroup: ContentGroup; lessons: Lesson[]; totalPlays?: number };

export type MentorCourseState = {
  /** All that the mentor has published. */
  courses: ContentGroup[];
  /**
   * Absent when the mentor has published nothing. Its `totalPlays` is undefined until counted.
   */
  primaryCourse?: MentorCourse;
};

async function readCourse(
  authorId: string,
  receivePaths: MediaPathReceiver,
): Promise<MentorCourseState | ProjectError> {
  const courses = await getContentGroupsByAuthorId.orError(authorId);
  if (isProjectError(courses)) return courses;
  const contentGroup = mainGroupOf(courses);
  if (!contentGroup) return { courses };

  // Started before the lessons are awaited, so that both requests run side by side.
  const counting = getContentGroupTotalPlays(contentGroup.itemIds);
  const lessons = await getLessonsByIds.orError(contentGroup.itemIds, async (paths) => {
    // Not awaited: the signed addresses may come later than the course.
    void receivePaths(paths);
  });
  if (isProjectError(lessons)) return lessons;
  // A count that fails to come keeps the earlier figure, or becomes 0 if there was none. An answer
  // without a main course is left without one.
  void counting.then((count) =>
    change(getMentorCourse, [authorId, receivePaths], ({ primaryCourse: course, ...rest }) => ({
      ...rest,
      primaryCourse: course && { ...course, totalPlays: count ?? course.totalPlays ?? 0 },
    })),
  );
  // On a second reading, the figure already held stays in sight until the new count is in.
  const totalPlays = held(getMentorCourse, authorId, receivePaths)?.primaryCourse?.totalPlays;
  return { courses, primaryCourse: { contentGroup, lessons, totalPlays } };
}

export const getMentorCourse = reader('[MENTORS] A course failed', undefined, readCourse, {
  keptFor: MENTORS_FRESH_MS,
  // A course that lists lessons but got none of them is not whole. One that lists none is, and a
  // mentor without a main course is not.
  isWhole: ({ primaryCourse }) =>
    !!primaryCourse && (!primaryCourse.contentGroup.itemIds.length || primaryCourse.lessons.length > 0),
});

/** A mentor's main course with its lessons. */
export function useRealMentorCourse(authorId?: string) {
  // Without an author there is nothing to load: `useLoad` gets undefined as its key, the empty
  // string merely fills the argument, and `isLoading` stays false.
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { data, state, retry } = useLoad(
    authorId || undefined,
    getMentorCourse,
    authorId ?? '',
    fetchAndUpdateSignedUrls,
  );
  return {
    courses: data?.courses ?? [],
    primaryCourse: data?.primaryCourse,
    isLoading: !!authorId && state === 'loading',
    hasFailed: state === 'failed',
    retry,
  };
}

export function prefetchMentorCourse(
  authorId: string | undefined,
  fetchAndUpdateSignedUrls: MediaPathReceiver,
) {
  if (authorId) void share(getMentorCourse, [authorId, fetchAndUpdateSignedUrls]);
}
