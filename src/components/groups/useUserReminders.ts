import { use } from 'react';

import type { ContentReminder } from '@/api/profile/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';

/**
 * The mentors of whose release the member wants to hear. They are only noted in the profile: the application itself
 * sends no reminder.
 */
export function useUserReminders() {
  const { currentProfile, currentProfileRef, updateContentReminders } = use(ProfileContext);
  const { sendEvent } = use(AnalyticsContext);

  // Reads the latest profile from the ref: a second bell may be pressed before React has drawn the first change.
  const others = (contentId: string) =>
    (currentProfileRef.current?.contentReminders ?? []).filter((held) => held.contentId !== contentId);

  return {
    getContentReminder: (contentId: string) =>
      currentProfile?.contentReminders?.find((reminder) => reminder.contentId === contentId),

    /** True once it is noted. */
    async addProfileContentReminder({
      contentTitle,
      ...reminder
    }: ContentReminder & { contentTitle: string }) {
      if (!currentProfileRef.current) return false;
      if (await updateContentReminders([...others(reminder.contentId), reminder])) return false;
      void sendEvent(EVENTS.content_group_reminder_set({ ...reminder, contentTitle }));
      return true;
    },

    async removeProfileContentReminder(contentId: string) {
      if (!currentProfileRef.current) return false;
      if (await updateContentReminders(others(contentId))) return false;
      void sendEvent(EVENTS.content_group_reminder_removed({ contentId }));
      return true;
    },
  };
}
