/*
 * Opens what a saved group stands for, trying the most specific destination first. A bundle is
 * matched with the outcomes, or else replaced by its first featured collection. The collection
 * then leads to its mentor's course, or to a path built from it. Whatever can't be opened ends in
 * a message to the member.
 */
import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useRealMentorDirectory } from '@/v2/catalogue/mentorDirectory';
import { findOutcomeGoal } from '@/v2/catalogue/outcomeGoals';
import { applyPathProgress, buildPathFromCollection } from '@/v2/catalogue/paths';
import { realMentorToMock } from '@/v2/catalogue/realMentorAdapters';
import { realPathToMock } from '@/v2/catalogue/realPathAdapters';
import type { Shell } from '@/v2/shell/useShell';

/** Where a saved group leads: to an outcome's paths, to its mentor's course, or to its own path. */
export function useOpenSavedGroup({ places, tabs, say }: Shell) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const { mentors } = useRealMentorDirectory();

  return async (group: ContentGroup) => {
    let collection: ContentGroup | undefined = group;
    if (group.type === 'bundle') {
      const outcome = await findOutcomeGoal(group.id);
      if (outcome) return tabs.showOutcome(outcome);
      collection = group.featuredCollection?.[0];
      // A bundle without a collection, or with another bundle inside, stops here: only one level
      // is unwrapped.
      if (!collection || collection.type === 'bundle')
        return say("This bundle isn't available in the new app yet");
    }
    const { authorId } = collection;
    // A collection without an author skips the search and goes on to the path.
    const mentor = authorId && mentors.find((candidate) => candidate.authorId === authorId);
    if (mentor) return places.open({ at: 'course', mentor: realMentorToMock(mentor) });

    const path = await buildPathFromCollection(collection);
    if (!path) return say("This course isn't available right now");
    // `applyPathProgress` works on lists, so the path goes in as a list of one and is taken out
    // again. Without a profile, no lesson counts as finished.
    const [current] = applyPathProgress([path], currentProfile?.finishedLessons ?? [], playbackStates);
    return tabs.showPath(realPathToMock(current));
  };
}
