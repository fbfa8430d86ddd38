/*
 * Builds the analytics event for a lesson that begins, from the lesson, the collection it plays in
 * and what is known of the member. Fields passed in `more` are spread last, so they replace the
 * ones worked out here.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState, Profile } from '@/api/profile/types';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';

type Play = {
  lesson: Lesson;
  collection: ContentGroup;
  /**
   * Without a profile the lesson is reported as not finished before.
   */
  profile?: Profile;
  /**
   * Without a saved state the event carries a progress of 0.
   */
  saved?: LessonPlaybackState;
  inALearningPath: boolean;
};

/** What analytics hears of a lesson that begins. */
export const playEvent = (
  { lesson, collection, profile, saved, inALearningPath }: Play,
  more: Partial<Parameters<typeof EVENTS.content_playback>[0]> = {},
) =>
  EVENTS.content_playback({
    action: 'play',
    category: lesson.category,
    contentGroupId: collection.id,
    contentGroupSubtype: collection.subType,
    contentGroupTitle: collection.title,
    contentGroupType: collection.type,
    expertise: lesson.pillarExpertise,
    everFinishedBefore: !!profile?.finishedLessons?.includes(lesson.id),
    id: lesson.id,
    inALearningPath,
    mediaType: lesson.mediaType || 'unknown',
    pillar: lesson.pillarType,
    progress: saved?.progress ?? 0,
    progressTotal: lesson.totalLength,
    title: lesson.title,
    ...more,
  });
