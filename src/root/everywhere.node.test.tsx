import type { Lesson } from '@/api/lessons/types';
import type { Profile } from '@/api/profile/types';
import { createDevice, launch } from '@/services/testing/nodeServices';
import { startBackend, type Backend } from '../../backend/startBackend';

const nora = 'member-established';
const friday = Date.parse('2027-03-19T10:00:00Z');
const monday = Date.parse('2027-03-15T00:00:00Z');
const MINUTE_MS = 60_000;
const DAY_MS = 1440 * MINUTE_MS;

// Without this react-test-renderer warns that it is out of date, which is meant for browsers.
Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

let backend: Backend;

const load = () => ({
  ...jest.requireActual<typeof import('react')>('react'),
  ...jest.requireActual<typeof import('@/providers/ProfileProvider/ProfileProvider')>(
    '@/providers/ProfileProvider/ProfileProvider',
  ),
  ...jest.requireActual<typeof import('@/contexts/ProfileContext')>('@/contexts/ProfileContext'),
  ...jest.requireActual<typeof import('@/hooks/useMemberDetails')>('@/hooks/useMemberDetails'),
  ...jest.requireActual<typeof import('@/v2/feed/tutorial/useOnboardTutorial')>(
    '@/v2/feed/tutorial/useOnboardTutorial',
  ),
  ...jest.requireActual<typeof import('@/v2/growth/useRealProfileProgress')>(
    '@/v2/growth/useRealProfileProgress',
  ),
  ...jest.requireActual<typeof import('@/providers/LevelProvider/LevelProvider')>(
    '@/providers/LevelProvider/LevelProvider',
  ),
  ...jest.requireActual<typeof import('@/contexts/LevelContext')>('@/contexts/LevelContext'),
  ...jest.requireActual<typeof import('@/hooks/useLoad')>('@/hooks/useLoad'),
  ...jest.requireActual<typeof import('@/playback/playbackStates')>('@/playback/playbackStates'),
  ...jest.requireActual<typeof import('@/api/diagnostic')>('@/api/diagnostic'),
  ...jest.requireActual<typeof import('@/api/lessonReactions')>('@/api/lessonReactions'),
  ...jest.requireActual<typeof import('@/api/notes')>('@/api/notes'),
  ...jest.requireActual<typeof import('@/api/profile')>('@/api/profile'),
  ...jest.requireActual<typeof import('@/utils/clock')>('@/utils/clock'),
  ...jest.requireActual<typeof import('@/utils/log')>('@/utils/log'),
  renderer: jest.requireActual<typeof import('react-test-renderer')>('react-test-renderer'),
});

async function until(test: () => unknown) {
  for (let tries = 0; tries < 200 && !test(); tries += 1)
    await new Promise((resolve) => setTimeout(resolve, 20));
}

/** The application on a device, with a screen that uses all that the table below looks at. */
async function open(device = createDevice()) {
  const services = launch(backend.url, device);
  const app = load();
  app.captureLog(() => {});
  app.clock.set(backend.clock.now());
  const { GoogleAuthProvider, signInWithCredential, auth, makeUpToken } = services;
  const credential = GoogleAuthProvider.credential(makeUpToken('google', 'nora.ellenby@example.com'));
  await signInWithCredential(auth(), credential);
  const stopSending = services.startSendingWrites();

  function useScreen() {
    const member = app.use(app.ProfileContext);
    const { progress, recentNotes } = app.useRealProfileProgress();
    return {
      member,
      details: app.useMemberDetails(() => {}),
      firstSteps: app.useOnboardTutorial(),
      missions: progress?.missions,
      notes: recentNotes.items,
      checkIns: app.useLoad(member.currentProfile?.id, app.getPillarDiagnosticHistory).data,
      reaction: app.useLoad(member.currentProfile?.id, app.getLessonReaction, {
        userId: nora,
        lessonId: lesson.id,
      }).data?.reaction,
      level: app.use(app.LevelContext),
    };
  }
  let screen: ReturnType<typeof useScreen> | undefined;
  function Screen() {
    screen = useScreen();
    return null;
  }
  const page = app.renderer.create(
    <app.ProfileProvider>
      <app.LevelProvider>
        <Screen />
      </app.LevelProvider>
    </app.ProfileProvider>,
  );
  const shown = () => screen!;
  await until(() => screen);
  // As a session does that is taken up again.
  const profile = app.getKeptProfile(nora) ?? (await app.getProfileByUserId(nora));
  shown().member.setCurrentProfile(profile as Profile);
  void shown().member.refreshProfile();
  await until(() => shown().member.currentProfile);
  return {
    ...app,
    shown,
    rest: (position: number) => app.PLAYBACK_RESTED_EVENT.emit({ lessonId: lesson.id, position }),
    settled: services.writesSettled,
    comeBack() {
      device.presence.forEach((tell) => tell('background'));
      app.clock.set(app.clock.now() + 10 * MINUTE_MS);
      device.presence.forEach((tell) => tell('active'));
    },
    async end() {
      await services.writesSettled();
      page.unmount();
      stopSending();
      device.end();
      await auth().signOut();
    },
  };
}
type App = Awaited<ReturnType<typeof open>>;
type Shown = ReturnType<App['shown']>;

const lesson = { id: 'lesson-small-steps', title: 'Calm', totalLength: 600, mediaType: 'audio' } as Lesson;
const favorite = {
  createdAtDate: new Date(friday),
  updatedAtDate: new Date(friday),
  linkedContentId: lesson.id,
  linkedContentType: 'lesson',
  linkedContentTitle: lesson.title,
};

async function play({ shown, rest }: App, position: number, what = lesson) {
  await shown().member.initializePlaybackState(what);
  await shown().member.updatePlaybackState(what, position - 5, what.totalLength);
  if (what === lesson) rest(position);
}

type Kind = [change: (app: App) => unknown, look: (shown: Shown) => unknown, expected: unknown];

/** How a member changes each kind of their data, and what screens then show of it. */
const kinds: Record<string, Kind> = {
  favorites: [
    ({ shown }) => {
      const { currentProfile, updateFavoritesList } = shown().member;
      return updateFavoritesList([...(currentProfile?.lessonFavorites ?? []), favorite]);
    },
    ({ member }) => member.currentProfile?.lessonFavorites.map(({ linkedContentId }) => linkedContentId),
    ['lesson-offers-1', 'lesson-river', 'lesson-daily-6', lesson.id],
  ],
  savedItems: [
    ({ shown }) => shown().member.updateProfileSavedItems(['course-calm']),
    ({ member }) => member.currentProfile?.savedItems,
    ['course-calm'],
  ],
  place: [(app) => play(app, 500), ({ member }) => member.playbackStates[lesson.id]?.progress, 500],
  missions: [
    (app) => play(app, 598, { ...lesson, id: 'lesson-money-1' }),
    ({ missions }) => missions?.map(({ progress }) => progress),
    [10, 1, 1],
  ],
  // The finished session counts here as well, and both towards the week.
  level: [() => {}, ({ level }) => level.requirements.find(({ key }) => key === 'sess3')?.prog, '2 / 3'],
  weeklyReps: [
    ({ shown }) => shown().member.incrementWeeklyReps('lesson-calm-1'),
    ({ member }) => member.weeklyReps?.count,
    5,
  ],
  autoplay: [
    ({ shown }) => shown().member.updateProfileAutoplaySetting(false),
    ({ member }) => member.currentProfile?.settings?.autoplay,
    false,
  ],
  name: [
    async ({ shown }) => {
      shown().details.type('firstName', 'Norah');
      await until(() => shown().details.textOf('firstName') === 'Norah');
      await shown().details.saveText('firstName');
    },
    ({ details }) => details.textOf('firstName'),
    'Norah',
  ],
  gender: [
    ({ shown }) => shown().details.choose('gender', 'other'),
    ({ details }) => details.chosen('gender'),
    'other',
  ],
  notes: [
    ({ addNewNote }) =>
      addNewNote(
        { linkedContentId: lesson.id, linkedContentType: 'lesson', linkedContentTitle: lesson.title },
        'Small steps count',
        nora,
      ),
    ({ notes }) => notes[0]?.text,
    'Small steps count',
  ],
  checkIns: [
    ({ submitPillarDiagnostic }) =>
      submitPillarDiagnostic({
        financial: 0.3,
        intellectual: 0.4,
        emotional: 0.5,
        physical: 0.6,
        relationship: 0.7,
      }),
    ({ checkIns }) => checkIns?.length,
    7,
  ],
  reaction: [
    ({ upsertLessonReaction }) =>
      upsertLessonReaction({ userId: nora, lessonId: lesson.id, reaction: 'like' }),
    ({ reaction }) => reaction,
    'like',
  ],
  firstSteps: [
    ({ shown }) => shown().firstSteps.complete(1),
    ({ firstSteps }) => firstSteps.doneMask,
    // The first of them was done before.
    3,
  ],
};

const everyKind = (valueOf: (kind: Kind) => unknown) =>
  Object.fromEntries(Object.entries(kinds).map(([name, kind]) => [name, valueOf(kind)]));

/** Once everything has arrived. */
async function expectShown(app: App, expected: object) {
  const look = () => everyKind(([, lookAt]) => lookAt(app.shown()));
  await until(() => JSON.stringify(look()) === JSON.stringify(expected));
  expect(look()).toEqual(expected);
}

beforeAll(async () => {
  backend = await startBackend({ now: friday });
});
beforeEach(() => {
  backend.reset({ scenario: 'established', now: friday });
  const profile = backend.store.get<object>(`profiles/${nora}`);
  backend.store.set(`profiles/${nora}`, { ...profile, onboardTutorial: { doneMask: 1, doneSteps: 1 } });
});
afterAll(() => backend.close());

it('shows what a member changes on all their devices, and none of them takes it back', async () => {
  const closed = createDevice();
  await (await open(closed)).end();
  const other = await open();
  await play(other, 62);
  await other.settled();
  const phone = createDevice();
  let app = await open(phone);

  for (const [change] of Object.values(kinds)) await change(app);
  const now = everyKind(([, , expected]) => expected);
  await expectShown(app, now);
  await app.settled();

  // Looked at, and put away untouched.
  other.comeBack();
  await expectShown(other, now);
  other.rest(62);
  await other.end();
  await app.end();
  app = await open(phone);
  await expectShown(app, now);
  await app.end();

  backend.clock.set(friday + 10 * DAY_MS);
  app = await open(phone);
  await app.shown().member.incrementWeeklyReps(lesson.id);
  const then = { ...now, weeklyReps: 1, missions: [0, 0, 0] };
  await expectShown(app, then);
  const late = await open(closed);
  await expectShown(late, then);
  await late.end();
  app.comeBack();
  await expectShown(app, then);
  await app.end();
  const week = backend.store.get(`profiles/${nora}/weeklyRepsHistory/${monday}`);
  expect(week).toMatchObject({ count: 5, goalReached: true });
});
