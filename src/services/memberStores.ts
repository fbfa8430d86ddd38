import { STORAGE_KEYS } from '@/defines';
import { fastStore, ProjectStorage } from '@/device/storage';
import type { FastStore } from '@/device/storage/types';
import { onMemberChange } from './auth';

/** By name, the version of every store that was ever opened; below zero for what is no cache. */
const versions = fastStore('member-stores');
const isCache = (version = 1) => version > 0;

/** Their keys name the member, so also a store that this run has not opened can be emptied. */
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
 * For what only the device knows. It waits until its member is back, and goes with their account alone. `version`
 * tells a later release in which form it was kept: that one must still understand it.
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

/** The account is gone: nothing of its member stays on the device, nor what may still be written until they leave. */
export function forgetAccount(memberId: string) {
  deleted = memberId;
  forgetAll(memberId);
}

/** Of whoever is signed in, under no name of theirs: the next one on this device must not go on with it. */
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
