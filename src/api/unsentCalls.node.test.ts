/*
 * Runs the queue of unsent calls against a started backend and checks that a call made offline,
 * refused or replaced on its way still arrives, for the right member and on the right day. Every
 * test gets a reset backend and a new device. A second `start` within a test uses the same device,
 * so it finds the calls that the first one left in the store. Sign out before starting again,
 * since that also stops the sending of the earlier start.
 */
import { createDevice, launch } from '@/services/testing/nodeServices';
import type { ActivityRecord } from '../../backend/records';
import { startBackend, type Backend } from '../../backend/startBackend';

const nora = { id: 'member-established', email: 'nora.ellenby@example.com' };
const iris = { id: 'member-new', email: 'iris.tavenor@example.com' };
const friday = Date.parse('2027-03-19T10:00:00Z');
const day = 86_400_000;
const scores = { financial: 0.31, intellectual: 0.42, emotional: 0.53, physical: 0.64, relationship: 0.75 };

let backend: Backend;
let device: ReturnType<typeof createDevice>;

async function start({ email } = nora) {
  const services = launch(backend.url, device);
  const { clock } = jest.requireActual<typeof import('@/utils/clock')>('@/utils/clock');
  clock.set(backend.clock.now());
  jest.requireActual<typeof import('@/utils/log')>('@/utils/log').captureLog(() => {});
  const { GoogleAuthProvider, signInWithCredential, auth, makeUpToken } = services;
  await signInWithCredential(auth(), GoogleAuthProvider.credential(makeUpToken('google', email)));
  const { startSendingCalls } = jest.requireActual<typeof import('./unsentCalls')>('./unsentCalls');
  const stopSending = startSendingCalls();
  return {
    ...jest.requireActual<typeof import('./unsentCalls')>('./unsentCalls'),
    ...jest.requireActual<typeof import('./diagnostic')>('./diagnostic'),
    ...jest.requireActual<typeof import('./profile')>('./profile'),
    ...jest.requireActual<typeof import('./profile/playbackStates')>('./profile/playbackStates'),
    clock,
    async signOut() {
      // Comes before the sign-out: it releases the watchers of this start and clears the pause
      // before a retry, so that neither begins a run later.
      stopSending();
      await auth().signOut();
    },
  };
}
/**
 * Looks every 20 ms, up to 200 times, so about four seconds pass before the last check fails the
 * test.
 */
async function until(test: () => unknown) {
  for (let tries = 0; tries < 200 && !test(); tries += 1)
    await new Promise((resolve) => setTimeout(resolve, 20));
  expect(test()).toBeTruthy();
}
/**
 * Counts by the relationship score of 0.75, so a member's diagnostics with other scores are left
 * out.
 */
const diagnostics = ({ id }: typeof nora) =>
  backend.store
    .list<{ userId: string; scores: object }>('diagnostics')
    .filter(({ data }) => data.userId === id && JSON.stringify(data.scores).includes('0.75')).length;

beforeAll(async () => {
  backend = await startBackend();
});
beforeEach(() => {
  backend.reset({ scenario: 'established', now: friday });
  device = createDevice();
});
afterAll(() => backend.close());

it('counts a session that was finished without a connection on the day on which it was heard', async () => {
  const finishedOn = (date: string) =>
    backend.store.get<ActivityRecord>(`activity/${nora.id}_${date}`)?.finished.map((each) => each.lessonId);
  let app = await start();
  const now = new Date(friday);
  const state = {
    createdAtDate: now,
    updatedAtDate: now,
    linkedContentId: 'lesson-small-steps',
    linkedContentType: 'lesson',
    linkedContentTitle: 'Small Steps, Long Roads',
    progress: 300,
    totalLength: 300,
    isFinished: true,
    isDailyLesson: true,
  };
  // Has to be fetched while the backend can still be reached.
  await app.getProfileByUserId(nora.id);
  backend.switches.set('offline', true);
  const profile = { id: nora.id, lessonPlaybackStates: [] };
  // The finish is reported twice, yet the record expected below names the lesson once.
  for (let time = 0; time < 2; time += 1)
    await app.updateLessonsPlaybackState(profile, [state], state, state.linkedContentId);
  // It was at four on Thursday.
  const streakOn = (time: number) => {
    app.clock.set(time);
    return app.getKeptProfile(nora.id)?.stats.dailyStreak;
  };
  // Friday's finish carries the streak through Saturday; on Sunday, after a day without a session,
  // it is zero.
  expect([0, 1, 2].map((days) => streakOn(friday + days * day))).toEqual([4, 4, 0]);
  await app.signOut();

  backend.switches.set('offline', false);
  // The call is delivered on Saturday the 20th but has to count for the 19th, when it was made. No
  // record may exist for the 20th.
  backend.clock.set(friday + day);
  app = await start();
  await until(() => finishedOn('2027-03-19')?.length);
  expect([finishedOn('2027-03-19'), finishedOn('2027-03-20')]).toEqual([['lesson-small-steps'], undefined]);
  await app.signOut();
});

it('sends a refused call again at the next start of the same member, once', async () => {
  let app = await start();
  backend.switches.set('fail:submitPillarDiagnostic', true);
  expect(await app.submitPillarDiagnostic(scores)).toBe(false);
  await app.signOut();
  backend.switches.set('fail:submitPillarDiagnostic', false);

  // A run sends only the calls under the current member's id, so Nora's has to stay in the store
  // while Iris is signed in.
  app = await start(iris);
  expect(app.unsentDiagnosticText(iris.id)).toBeUndefined();
  expect(app.parseUnsentDiagnostic(app.unsentDiagnosticText(nora.id))).toMatchObject({ scores });
  await app.signOut();

  app = await start(nora);
  await until(() => !app.unsentDiagnosticText(nora.id));
  expect([diagnostics(nora), diagnostics(iris)]).toEqual([1, 0]);
  await app.signOut();
});

it('sends the newer of two calls with one id, also when the first is on its way', async () => {
  const app = await start();
  // Both calls share the id `same` and so one key in the store.
  const submit = (financial: number) =>
    app.callForSure('submitPillarDiagnostic', { scores: { ...scores, financial } }, 'same');
  backend.switches.set('slow:100', true);
  const first = submit(0.11);
  // Lets the first call leave before the second takes its place.
  await new Promise((resolve) => setTimeout(resolve, 30));
  // Joins the run that is under way. That run keeps the newer text when the first answer comes,
  // finds that it hasn't tried it yet, and sends it too.
  await submit(0.22);
  await first;
  const stored = backend.store.list<{ scores: typeof scores }>('diagnostics');
  expect(stored.map(({ data }) => data.scores.financial)).toEqual(expect.arrayContaining([0.11, 0.22]));
  await app.signOut();
});
