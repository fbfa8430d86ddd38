import { CommunityRepository } from 'social-client/CommunityRepository';
import { firstDelivery } from 'social-client/firstDelivery';
import type { Community } from 'social-client/types';

import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { log } from '@/utils/log';

const keyOf = (userId: string) => STORAGE_KEYS.autoJoinedCommunityIds + userId;

async function joinedBefore(userId: string): Promise<string[]> {
  const ids = await ProjectStorage.getObject(keyOf(userId), (text) => JSON.parse(text));
  return Array.isArray(ids) ? ids : [];
}

/**
 * True once the member belongs to the community. If that can't be read, nothing is joined: somebody else may be signed
 * in by then.
 */
async function join(communityId: string) {
  try {
    const community = await firstDelivery<Community>((callback) =>
      CommunityRepository.getCommunity(communityId, callback),
    );
    return community.isJoined || (await CommunityRepository.joinCommunity(communityId)) === true;
  } catch (error) {
    log('[ROZAD] Failed to auto-join community', communityId, error);
    return false;
  }
}

/**
 * Joins the member to each community once: who leaves one later isn't brought back. What fails is tried again the
 * next time. Answers whether there was one to join.
 */
export async function autoJoinCommunities(userId: string, communityIds: readonly string[]): Promise<boolean> {
  const before = await joinedBefore(userId);
  const pending = communityIds.filter((id) => !before.includes(id));
  if (!pending.length) return false;
  const outcomes = await Promise.all(pending.map(join));
  const joined = pending.filter((_, index) => outcomes[index]);
  log(`[ROZAD] Auto-join: ${joined.length}/${pending.length} communities joined or already a member`);
  if (!joined.length) return false;
  // The network's home page joins communities too, and may have done so meanwhile: so the list is read again.
  const ids = new Set([...(await joinedBefore(userId)), ...joined]);
  await ProjectStorage.setObject(keyOf(userId), [...ids]);
  return true;
}
