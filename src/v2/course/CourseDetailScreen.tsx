import { Suspense } from 'react';
import { lazy } from '@/device/waiting/lazy';

import { MentorCourse } from './MentorCourse';
import type { CourseDetailScreenProps } from './types';

const SeedCourse = lazy(() => import('./seed/SeedCourse'));

/** A mentor's course. Only sample mentors have no `authorId`. */
export default function CourseDetailScreen(props: CourseDetailScreenProps) {
  const { authorId } = props.mentor;
  if (authorId) return <MentorCourse {...props} authorId={authorId} />;
  return (
    <Suspense fallback={null}>
      <SeedCourse {...props} />
    </Suspense>
  );
}
