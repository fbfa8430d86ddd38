/*
 * Records how a member arrived, both in the stored profile and in analytics, and clears fields
 * that are no longer used. The update operations write to the profile first and await it, so a
 * failed write rejects before analytics hears of the facts. Each takes the profile as an argument
 * and keeps nothing between calls.
 */
import {
  deleteOldProfileFields,
  OLD_PROFILE_FIELDS,
  updateFirstInteractionData,
  updateInteractionData,
} from '@/api/profile';
import { SHORT_VERSION } from '@/constants';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { ProfileContextValue } from '@/contexts/ProfileContext';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { clock } from '@/utils/clock';
import { log } from '@/utils/log';

type Operations = Pick<
  ProfileContextValue,
  'onUpdateFirstInteractionInfo' | 'onUpdateInteractionInfo' | 'deleteOldProfileData'
>;

/** When and by which campaign the member came, and what earlier versions left in their profile. */
export const createInteractionInfo = ({
  updateFirstInteractionProperties,
}: Pick<AnalyticsContextValue, 'updateFirstInteractionProperties'>): Operations => ({
  async onUpdateFirstInteractionInfo(profile, campaign, contextTag) {
    if (campaign) {
      log('[CAMPAIGN] Profile is being updated with campaign:', campaign, 'from context:', contextTag);
      await updateFirstInteractionData({ userId: profile.id, lastCampaign: campaign });
    }
    await updateFirstInteractionProperties({ ...profile, lastCampaign: campaign }, campaign);
  },
  async onUpdateInteractionInfo(profile, contextTag) {
    const { signUpDate, signUpCampaign, firstOpenedDate } = profile;
    // Read once, so a sign-up date and a first opening that are both missing get the very same
    // moment.
    const now = clock.date().toISOString();
    // An empty text counts as missing, just like null. The date kept on the device is looked up
    // only when the profile has none, and the present moment is the last resort.
    const facts = {
      signUpDate: signUpDate || now,
      signUpCampaign: signUpCampaign || SHORT_VERSION,
      firstOpenedDate: firstOpenedDate || (await ProjectStorage.getItem(STORAGE_KEYS.firstOpenedDate)) || now,
    };
    // One missing fact is enough to write all three, those already known going back with their own
    // values. A complete profile causes no write.
    if (!signUpDate || !signUpCampaign || !firstOpenedDate) {
      log('[CAMPAIGN]', `Filling in from ${contextTag}:`, signUpDate, signUpCampaign, firstOpenedDate);
      await updateInteractionData({ userId: profile.id, ...facts });
    }
    // Runs even when nothing was written.
    await updateFirstInteractionProperties({ ...profile, ...facts });
  },
  async deleteOldProfileData(profile) {
    // Looks for the name, not the value, so a field holding null still triggers the deletion.
    if (!OLD_PROFILE_FIELDS.some((name) => name in profile)) return;
    log('[PROFILE]', 'Deleting old profile data (likes, stories, etc.)');
    await deleteOldProfileFields(profile.id);
  },
});
