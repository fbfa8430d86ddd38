import { createDevice, launch } from '@/services/testing/nodeServices';
import { startBackend, type Backend } from '../../../backend/startBackend';

const load = () => ({
  ...jest.requireActual<typeof import('@/api/profileProgress')>('@/api/profileProgress'),
  ...jest.requireActual<typeof import('@/api/profileProgress/reportAppTime')>(
    '@/api/profileProgress/reportAppTime',
  ),
  ...jest.requireActual<typeof import('@/api/lessonPolls')>('@/api/lessonPolls'),
  log: jest.requireActual<typeof import('@/utils/log')>('@/utils/log'),
});

let backend: Backend;
let api: ReturnType<typeof load>;
let services: ReturnType<typeof launch>;

beforeAll(async () => {
  backend = await startBackend();
  backend.reset({ scenario: 'established' });
  services = launch(backend.url, createDevice());
  api = load();
  api.log.captureLog(() => {});
  const { auth, GoogleAuthProvider, makeUpToken, signInWithCredential } = services;
  const credential = GoogleAuthProvider.credential(makeUpToken('google', 'nora.ellenby@example.com'));
  await signInWithCredential(auth(), credential);
});
afterAll(async () => {
  await services.auth().signOut();
  await backend.close();
});

it('counts time in the application towards the member’s figures', async () => {
  const before = (await api.getProfileProgress())!;
  expect(before.weekActivity).toHaveLength(7);
  expect(before.missions[0]).toMatchObject({ title: expect.any(String), targetValue: expect.any(Number) });
  const credited = (await api.reportAppTime(300))!;
  const after = (await api.getProfileProgress())!;
  const minutes = after.allTime.minutesListened - before.allTime.minutesListened;
  expect(Math.abs(minutes - credited / 60)).toBeLessThan(1);

  backend.switches.set('fail:reportAppTime', true);
  expect(await api.reportAppTime(60)).toBeUndefined();
});

it('votes once', async () => {
  const before = (await api.getPollResults('lesson-small-steps'))!;
  const after = (await api.submitPollAnswer('lesson-small-steps', 1))!;
  expect(after).toMatchObject({ total: before.total + 1, myOptionIndex: 1 });
  expect(await api.submitPollAnswer('lesson-small-steps', 0)).toEqual(after);
  expect(await api.getPollResults('lesson-no-question')).toBeUndefined();
});
