/*
 * Returns the function to call when a lesson is over; it replaces the screen by the completion or
 * goes back.
 */
import { use } from 'react';
import { StackActions, useNavigation } from '@react-navigation/native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { navigationRef } from '@/navigation/navigationRef';
import { progressStateOf } from './progressStateOf';

/** After a lesson: the week's progress, or back for a member who has none yet. */
export function useSessionCompletion(content: Lesson, contentGroup: ContentGroup) {
  const { weeklyReps } = use(ProfileContext);
  const navigation = useNavigation();
  return () => {
    // Uses the week as of the latest render, so a callback kept from an earlier one sees the older
    // count. Without a loaded week the count is 0, which leads back.
    const progressState = progressStateOf(weeklyReps);
    if (!progressState) navigation.goBack();
    else
      navigationRef.dispatch(
        StackActions.replace('SessionCompletion', {
          progressState,
          contentId: content.id,
          contentGroupId: contentGroup.id,
        }),
      );
  };
}
