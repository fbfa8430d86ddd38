/*
 * Keeps one store of view counts per mounted caller, and answers from the current counts what a
 * lesson's card should do.
 */
import { useState } from 'react';

import { useStore } from '@/utils/createStore';
import { createLessonViews, forcedFaceFor, isSeenEnough } from './createLessonViews';

/** Counts the days on which the member went past each session's card. */
export function useHomeFeedViewTracking() {
  const [{ store, recordView, clearViews }] = useState(createLessonViews);
  const counts = useStore(store, (state) => state.counts);
  // A lesson without an entry counts as 0, so both decisions below get a number.
  const getViewCount = (lessonId: string) => counts[lessonId]?.count ?? 0;
  return {
    recordView,
    clearViews,
    getViewCount,
    shouldReplace: (lessonId: string) => isSeenEnough(getViewCount(lessonId)),
    getForcedFace: (lessonId: string) => forcedFaceFor(getViewCount(lessonId)),
  };
}
