/*
 * Takes a pending request out of the deep links context, loads the mentor directory and then
 * decides. A mentor who is found has the course opened; otherwise the request's own callback runs,
 * or a message is shown if it has none.
 */
import { use, useEffect, useEffectEvent } from 'react';
import { StackActions, useNavigation } from '@react-navigation/native';

import { DeepLinksContext, type ExpertMediaRequest } from '@/contexts/DeepLinksContext';
import { useWhileHere } from '@/hooks/useWhileHere';
import { getMentorDirectory, type Mentor } from '@/v2/catalogue/mentorDirectory';
import { realMentorToMock } from '@/v2/catalogue/realMentorAdapters';
import { findExpert } from './findExpert';
import type { Shell } from './useShell';

/** Opens the course that a link asks for, over whatever is open. */
export function useExpertLinks({ places, player, say }: Shell) {
  const { pendingExpertMedia, clearPendingExpertMedia } = use(DeepLinksContext);
  const screen = useNavigation();
  const whileHere = useWhileHere();

  function open(request: ExpertMediaRequest, mentors?: readonly Mentor[]) {
    // Without a directory `mentors` is undefined, and so is `mentor`; the last branch tells this
    // case from a mentor who is missing in a loaded list.
    const mentor = mentors && findExpert(mentors, request);
    if (mentor) {
      player.close();
      places.open({ at: 'course', mentor: realMentorToMock(mentor), initialMediaId: request.mediaId });
      // An older screen may cover the shell: it closes, so that the course can be seen.
      if (!screen.isFocused()) screen.dispatch(StackActions.popTo('RedesignPreview'));
    } else if (request.onNoMatch) request.onNoMatch();
    else say(mentors ? "That video isn't available anymore" : "Couldn't load that video. Please try again.");
  }
  // As an effect event it reads the latest values without being a dependency, so a mere re-render
  // doesn't follow the same link again.
  const follow = useEffectEvent((request: ExpertMediaRequest) => {
    clearPendingExpertMedia();
    void whileHere(getMentorDirectory(), (directory) => open(request, directory?.mentors));
  });
  useEffect(() => {
    if (pendingExpertMedia) follow(pendingExpertMedia);
  }, [pendingExpertMedia]);
}
