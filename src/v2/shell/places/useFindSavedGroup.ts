import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { isProjectError } from '@/utils/errors';
import { getMentorDirectory, useRealMentorDirectory } from '@/v2/catalogue/mentorDirectory';
import { getOutcomes } from '@/v2/catalogue/outcomeGoals';
import { applyPathProgress, buildPathFromCollection } from '@/v2/catalogue/paths';
import { realMentorToMock } from '@/v2/catalogue/realMentorAdapters';
import { realPathToMock } from '@/v2/catalogue/realPathAdapters';
import type { Shell } from '@/v2/shell/useShell';

/** Finds the way to a saved group: to an outcome's paths, to its mentor's course, or to its own path. */
export function useFindSavedGroup({ places, tabs, say }: Shell) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const { mentors } = useRealMentorDirectory();

  return async (group: ContentGroup) => {
    let collection: ContentGroup | undefined = group;
    if (group.type === 'bundle') {
      const outcomes = await getOutcomes.orError();
      // The bundle may belong to an outcome, but the outcomes could not be read.
      if (isProjectError(outcomes)) return () => say("This bundle isn't available right now");
      const outcome = outcomes.find(({ id }) => id === group.id);
      if (outcome) return () => tabs.showOutcome(outcome);
      collection = group.featuredCollection?.[0];
      if (!collection || collection.type === 'bundle')
        return () => say("This bundle isn't available in the new app yet");
    }
    const { authorId } = collection;
    const known = mentors.length ? mentors : (await getMentorDirectory())?.mentors;
    const mentor = authorId && known?.find((candidate) => candidate.authorId === authorId);
    if (mentor) return () => places.open({ at: 'course', mentor: realMentorToMock(mentor) });

    // If the mentors could not be read, a mentor's course would be taken for a path, and replace the one that the
    // member works on.
    const path = authorId && !known ? undefined : await buildPathFromCollection(collection);
    if (!path) return () => say("This course isn't available right now");
    const [current] = applyPathProgress([path], currentProfile?.finishedLessons ?? [], playbackStates);
    return () => tabs.showPath(realPathToMock(current));
  };
}
