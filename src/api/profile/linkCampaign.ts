import { SEPARATOR, STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';

/** The campaign of the last link that carried one, until a new profile takes it over. */
export async function getLastBranchCampaign() {
  const stored = await ProjectStorage.getItem(STORAGE_KEYS.deepLinkCampaign);
  return stored?.split(SEPARATOR)[0] || undefined;
}

export const resetDeepLinkCampaignFromStorage = () => ProjectStorage.setItem(STORAGE_KEYS.deepLinkCampaign);
