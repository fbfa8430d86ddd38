import { STORAGE_KEYS } from '@/defines';
import { fastStore, ProjectStorage } from '@/device/storage';
import type { FastStore } from '@/device/storage/types';
import { onMemberChange } from './auth';

/** The name of every store that was ever opened, with its version. The version of a `memberStore` is negative. */
const versions = fastStore('member-stores');
const isCache = (version = 1) => version > 0;

/** Every key holds its member's id. So this also empties stores that were not opened since the application started. */
function forget(memberId: string, isMeant: (version?: number) => boolean) {
  for (const name of versions.keys()) {
    if (!isMeant(versions.getNumber(name))) continue;
    const store = fastStore(name);
    store
      .keys()
      .filter((key) => key.includes(memberId))
      .forEach(store.delete);
  }
}

/**
 * For what the backend can give again. It goes when its member leaves, and when a release changes its form: then
 * raise `version`. The member's id must be part of every key.
 */
export function memberCache(name: string, version = 1): FastStore {
  const store = fastStore(name);
  if ((versions.getNumber(name) ?? 1) !== version) store.clear();
  versions.set(name, version);
  return store;
}

/**
 * For what only the device knows. It is kept when its member signs out, and removed only with their account. `version`
 * tells a later release in which form it was kept: that release must still understand it.
 */
export function memberStore(name: string, version = 1): FastStore {
  versions.set(name, -version);
  return fastStore(name);
}

let deleted: string | undefined;

function forgetAll(memberId: string) {
  forget(memberId, () => true);
  void ProjectStorage.setItem(STORAGE_KEYS.autoJoinedCommunityIds + memberId);
}

/**
 * Called when an account was deleted: removes everything of its member from the device. Until they are signed out
 * screens may still write something, so it is all removed again then.
 */
export function forgetAccount(memberId: string) {
  deleted = memberId;
  forgetAll(memberId);
}

/** Stored without the member's id, so it has to go when they leave: the next member would get it. */
const OF_THE_PRESENT_MEMBER = [
  STORAGE_KEYS.limitedHomeActivated,
  STORAGE_KEYS.onboardingChecklistCompletedStep,
  STORAGE_KEYS.homeFeedLessonViewCounts,
];

onMemberChange((memberId) => {
  if (memberId === deleted) forgetAll(memberId);
  else forget(memberId, isCache);
  for (const key of OF_THE_PRESENT_MEMBER) void ProjectStorage.setItem(key);
});
