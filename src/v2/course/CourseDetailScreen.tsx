/*
 * Chooses the page by `authorId`: with one, `MentorCourse` gets it as a prop that is surely set;
 * without one, or with an empty one, `SeedCourse` is loaded on demand.
 */
import { lazyScreen } from '@/device/waiting/lazyScreen';
import { MentorCourse } from './MentorCourse';
import type { CourseDetailScreenProps } from './types';

const SeedCourse = lazyScreen(() => import('@/v2/samples/course/SeedCourse'));

/** A mentor's course. Only sample mentors have no `authorId`. */
export default function CourseDetailScreen(props: CourseDetailScreenProps) {
  const { authorId } = props.mentor;
  if (authorId) return <MentorCourse {...props} authorId={authorId} />;
  return <SeedCourse {...props} />;
}
