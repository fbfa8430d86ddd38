import { use } from 'react';

import { getContentGroupTotalPlays } from '@/api/catalogueStats';
import { getContentGroupsByAuthorId } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import type { MediaPathReceiver } from '@/api/signedUrls/types';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { createShared, type SharedAnswer } from '@/hooks/createShared';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { mainGroupOf, MENTORS_FRESH_MS } from './mentorDirectory';

export type MentorCourse = { contentGroup: ContentGroup; lessons: Lesson[]; totalPlays?: number };

export type MentorCourseState = {
  /** All that the mentor has published. */
  courses: ContentGroup[];
  primaryCourse?: MentorCourse;
};

type Answer = SharedAnswer<MentorCourseState> | ProjectError;

async function readCourse(authorId: string, receivePaths: MediaPathReceiver): Promise<Answer> {
  const courses = await getContentGroupsByAuthorId.orError(authorId);
  if (isProjectError(courses)) return courses;
  const contentGroup = mainGroupOf(courses);
  if (!contentGroup) return { data: { courses } };

  const counting = getContentGroupTotalPlays(contentGroup.itemIds);
  const lessons = await getLessonsByIds.orError(contentGroup.itemIds, async (paths) => {
    // The addresses come while the course is read through; nobody waits for them.
    void receivePaths(paths);
  });
  if (isProjectError(lessons)) return lessons;
  const totalPlays = mentorCourses.get(authorId)?.primaryCourse?.totalPlays;
  const counted = counting.then((count) => (held: MentorCourseState) => {
    const { primaryCourse: course } = held;
    if (!course) return held;
    return { ...held, primaryCourse: { ...course, totalPlays: count ?? course.totalPlays ?? 0 } };
  });
  return {
    data: { courses, primaryCourse: { contentGroup, lessons, totalPlays } },
    later: [counted],
  };
}

export const mentorCourses = createShared<MentorCourseState, [receivePaths: MediaPathReceiver]>({
  read: readCourse,
  isEmpty: ({ primaryCourse }) =>
    !primaryCourse || (primaryCourse.contentGroup.itemIds.length > 0 && !primaryCourse.lessons.length),
  freshFor: () => MENTORS_FRESH_MS,
});

/** A mentor's main course with its lessons. */
export function useRealMentorCourse(authorId?: string) {
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { data, isLoading, hasFailed, retry } = mentorCourses.useShared(
    authorId || undefined,
    fetchAndUpdateSignedUrls,
  );
  return { courses: data?.courses ?? [], primaryCourse: data?.primaryCourse, isLoading, hasFailed, retry };
}

export function prefetchMentorCourse(
  authorId: string | undefined,
  fetchAndUpdateSignedUrls: MediaPathReceiver,
) {
  if (authorId) void mentorCourses.loadUnlessFresh(authorId, fetchAndUpdateSignedUrls);
}
