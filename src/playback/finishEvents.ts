/*
 * Builds the analytics events for a finished lesson and returns them as a list, without sending
 * them. The playback event is always there and comes first. A collection event follows only when
 * the lesson is finished for the first time, within a collection that isn't the daily one.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { RawLearningPath } from '@/api/learningPath/types';
import type { Lesson } from '@/api/lessons/types';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';

type Finish = {
  content: Lesson;
  collection?: ContentGroup;
  learningPath?: RawLearningPath;
  /**
   * These two measure the lesson. The collection event counts lessons instead: 3 finished out of 8
   * item ids gives a progress of 3 and a total of 8.
   */
  progress: number;
  totalLength: number;
  /** How many lessons of the collection are finished now. */
  finishedItems: number;
  /**
   * Means finished before this time. If it were already true for a first finish, the collection
   * event would be lost.
   */
  wasLessonFinished: boolean;
  /**
   * Unlike the flag above, this is only passed on and holds nothing back.
   */
  wasCollectionFinished: boolean;
};

/** What analytics hears of a finished lesson, and of its collection's progress when the lesson is new to it. */
export function finishEvents(finish: Finish) {
  const { content, collection, learningPath, wasLessonFinished } = finish;
  const playback = EVENTS.content_playback({
    action: 'finish',
    category: content.category,
    contentGroupId: collection?.id ?? '',
    contentGroupSubtype: collection?.subType ?? '',
    contentGroupTitle: collection?.title ?? '',
    contentGroupType: collection?.type ?? '',
    expertise: content.pillarExpertise,
    everFinishedBefore: wasLessonFinished,
    id: content.id,
    inALearningPath: !!learningPath,
    mediaType: content.mediaType || 'unknown',
    pillar: content.pillarType,
    progress: finish.progress,
    progressTotal: finish.totalLength,
    title: content.title,
  });
  if (!collection || collection.subType === 'dailyKelo' || wasLessonFinished) return [playback];
  // Without a learning path the `lp` fields are undefined and `inALearningPath` is false; the
  // event is still built.
  const group = EVENTS.content_group_update({
    lpIdentifier: learningPath?.id,
    lpDisplayName: learningPath?.displayName,
    lpProgress: learningPath?.progress,
    lpProgressTotal: learningPath?.progressTotal,
    progress: finish.finishedItems,
    progressTotal: collection.itemIds?.length ?? 0,
    contentGroupPillar: collection.pillarType,
    contentGroupExpertise: collection.pillarExpertise,
    contentGroupCategory: collection.category,
    contentGroupTitle: collection.title,
    contentGroupId: collection.id,
    inALearningPath: !!learningPath,
    everFinishedBefore: finish.wasCollectionFinished,
  });
  return [playback, group];
}
