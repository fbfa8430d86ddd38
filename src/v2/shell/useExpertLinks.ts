import { use, useEffect, useEffectEvent } from 'react';

import { DeepLinksContext, type ExpertMediaRequest } from '@/contexts/DeepLinksContext';
import { getMentorDirectory, type Mentor } from '@/v2/catalogue/mentorDirectory';
import { realMentorToMock } from '@/v2/catalogue/realMentorAdapters';
import { findExpert } from './findExpert';
import type { Shell } from './useShell';

/** Opens the course that a link asks for, over whatever is open. */
export function useExpertLinks({ places, player, say }: Shell) {
  const { pendingExpertMedia, clearPendingExpertMedia } = use(DeepLinksContext);

  const openExpertMedia = useEffectEvent((request: ExpertMediaRequest, mentors: readonly Mentor[]) => {
    clearPendingExpertMedia();
    const mentor = findExpert(mentors, request);
    if (mentor) {
      player.close();
      places.open({ at: 'course', mentor: realMentorToMock(mentor), initialMediaId: request.mediaId });
    } else if (request.onNoMatch) request.onNoMatch();
    else say("That video isn't available anymore");
  });
  useEffect(() => {
    if (!pendingExpertMedia) return;
    void getMentorDirectory().then((directory) =>
      openExpertMedia(pendingExpertMedia, directory?.mentors ?? []),
    );
  }, [pendingExpertMedia]);
}
