/*
 * Checks which stored entries survive a new version, a member's leaving and a deleted account. The
 * mocked `auth` only collects the listeners, and `leave` calls them as a sign-out would.
 */
import { fastStore, ProjectStorage } from '@/device/storage';

const mockListeners: ((memberId: string) => void)[] = [];
jest.mock('./auth', () => ({
  onMemberChange: (forget: (memberId: string) => void) => mockListeners.push(forget),
}));
/**
 * Loaded here because `memberStores` registers its listener while it loads: an import would run
 * before `mockListeners` exists.
 */
const { forgetAccount, memberCache, memberStore } =
  jest.requireActual<typeof import('./memberStores')>('./memberStores');
const leave = (memberId: string) => mockListeners.forEach((forget) => forget(memberId));

it('goes on with what an earlier release kept, unless its form has changed since', () => {
  // Written past `memberCache`, so no version is noted. That counts as version 1, and opening with
  // 2 clears the store.
  fastStore('feed').set('nora', 'kept before there were versions');
  expect(memberCache('feed', 1).keys()).toEqual(['nora']);
  expect(memberCache('feed', 2).keys()).toEqual([]);
  memberCache('feed', 2).set('nora', 'new');
  expect(memberCache('feed', 2).keys()).toEqual(['nora']);
});

it('keeps nothing of who has left but what nobody else knows, and of a deleted account not even that', async () => {
  const [cache, unsent] = [memberCache('answers'), memberStore('unsent')];
  for (const store of [cache, unsent]) for (const id of ['nora', 'iris']) store.set(`${id}/1`, 'text');
  const joined = (id: string) => `auto_joined_community_ids_${id}`;
  for (const id of ['nora', 'iris']) await ProjectStorage.setObject(joined(id), ['clear-mind']);
  leave('nora');
  expect([cache.keys(), unsent.keys()]).toEqual([['iris/1'], ['nora/1', 'iris/1']]);

  forgetAccount('iris');
  expect([cache.keys(), unsent.keys()]).toEqual([[], ['nora/1']]);
  expect(await ProjectStorage.getItem(joined('iris'))).toBeUndefined();
  expect(await ProjectStorage.getItem(joined('nora'))).toBeDefined();
  // The deleted id is remembered, so leaving empties even the `memberStore`, which it would
  // otherwise spare.
  unsent.set('iris/2', 'written before she was signed out');
  leave('iris');
  expect(unsent.keys()).toEqual(['nora/1']);
});

it('hands no flag of one member to the next', async () => {
  // This key holds no member's id, so searching keys for the id would not find it.
  await ProjectStorage.setItem('LIMITED_HOME_ACTIVATED', 'false');
  leave('nora');
  expect(await ProjectStorage.getItem('LIMITED_HOME_ACTIVATED')).toBeUndefined();
});
