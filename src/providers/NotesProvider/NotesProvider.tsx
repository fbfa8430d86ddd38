/*
 * Connects the member's notes to the contexts they depend on and offers their operations to the
 * screens. The notes are created once and then follow the profile: a new id clears what was held
 * and sends texts left unsaved. Refused writes come in as events and go back to the unsaved texts.
 */
import { use, useEffect, useState, type PropsWithChildren } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { JournalingContext } from '@/contexts/JournalingContext';
import { NotesContext } from '@/contexts/NotesContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { useLessonScoring } from '@/hooks/useLessonScoring';
import { useStable } from '@/hooks/useStable';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import { useStore } from '@/utils/createStore';
import { createNotes } from './createNotes';

export function NotesProvider({ children }: PropsWithChildren) {
  const profileId = use(ProfileContext).currentProfile?.id;
  const { showNote } = use(JournalingContext);
  // createNotes gets only the helpers of the first render and keeps them, hence useStable around
  // each.
  const helpers = {
    sendEvent: useStable(use(AnalyticsContext).sendEvent),
    showToast: useStable(use(ToastContext).showToast),
    contentGroupIsInAnyLearningPath: useStable(use(TabsDataContext).contentGroupIsInAnyLearningPath),
    saveLessonActionScore: useStable(useLessonScoring().saveLessonActionScore),
    showNote: useStable(showNote),
  };
  const [notes] = useState(() => createNotes(helpers));
  const lastSavedNote = useStore(notes.store, (state) => state.lastSavedNote);

  useEffect(() => notes.setMember(profileId), [notes, profileId]);
  useEffect(
    () =>
      WRITE_REFUSED_EVENT.listen(({ write }) => {
        // Writes of other kinds are refused through the same event, so the path decides.
        if (write.path.startsWith('notes/')) notes.takeBack(write);
      }),
    [notes],
  );

  return <NotesContext value={{ ...notes.operations, lastSavedNote }}>{children}</NotesContext>;
}
