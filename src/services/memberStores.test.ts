import { fastStore } from '@/device/storage';

const mockListeners: ((memberId: string) => void)[] = [];
jest.mock('./auth', () => ({
  onMemberChange: (forget: (memberId: string) => void) => mockListeners.push(forget),
}));
const { forgetAccount, memberCache, memberStore } =
  jest.requireActual<typeof import('./memberStores')>('./memberStores');
const leave = (memberId: string) => mockListeners.forEach((forget) => forget(memberId));

it('goes on with what an earlier release kept, unless its form has changed since', () => {
  fastStore('feed').set('nora', 'kept before there were versions');
  expect(memberCache('feed', 1).keys()).toEqual(['nora']);
  expect(memberCache('feed', 2).keys()).toEqual([]);
  memberCache('feed', 2).set('nora', 'new');
  expect(memberCache('feed', 2).keys()).toEqual(['nora']);
});

it('keeps nothing of who has left but what nobody else knows, and of a deleted account not even that', () => {
  const [cache, unsent] = [memberCache('answers'), memberStore('unsent')];
  for (const store of [cache, unsent]) for (const id of ['nora', 'iris']) store.set(`${id}/1`, 'text');
  leave('nora');
  expect([cache.keys(), unsent.keys()]).toEqual([['iris/1'], ['nora/1', 'iris/1']]);

  forgetAccount('iris');
  expect([cache.keys(), unsent.keys()]).toEqual([[], ['nora/1']]);
  unsent.set('iris/2', 'written before she was signed out');
  leave('iris');
  expect(unsent.keys()).toEqual(['nora/1']);
});
