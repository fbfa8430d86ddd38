/*
 * Runs the application's reads and writes against a real backend process filled with demo data.
 * Each test starts from a reset store and a new device, signs in through `open`, and then works
 * through `api`. Switches on the backend refuse, fail or cut off requests, `holdAnswer` stops an
 * answer on its way so that something else can happen meanwhile, and `backend.store` shows or
 * changes what is stored, past the application. The order of steps within a test is therefore
 * mostly the point of it.
 */
import { createDevice, holdAnswer, launch } from '@/services/testing/nodeServices';
import { startBackend, type Backend } from '../../backend/startBackend';
import type { Profile, WeeklyReps } from './profile/types';

/** The application's reads and writes against the backend and its demo world, as members have them. */
const load = () => ({
  ...jest.requireActual<typeof import('./answers')>('./answers'),
  ...jest.requireActual<typeof import('./lessons')>('./lessons'),
  ...jest.requireActual<typeof import('./contentGroup')>('./contentGroup'),
  ...jest.requireActual<typeof import('./authors')>('./authors'),
  ...jest.requireActual<typeof import('./signedUrls')>('./signedUrls'),
  ...jest.requireActual<typeof import('./notes')>('./notes'),
  ...jest.requireActual<typeof import('./lessonReactions')>('./lessonReactions'),
  ...jest.requireActual<typeof import('./lessonScoring')>('./lessonScoring'),
  ...jest.requireActual<typeof import('./search')>('./search'),
  ...jest.requireActual<typeof import('./goals')>('./goals'),
  ...jest.requireActual<typeof import('./surveys')>('./surveys'),
  ...jest.requireActual<typeof import('./surveys/surveyAnswers')>('./surveys/surveyAnswers'),
  ...jest.requireActual<typeof import('./appData')>('./appData'),
  ...jest.requireActual<typeof import('./profile')>('./profile'),
  ...jest.requireActual<typeof import('./account')>('./account'),
  ...jest.requireActual<typeof import('./profile/favorites')>('./profile/favorites'),
  log: jest.requireActual<typeof import('@/utils/log')>('@/utils/log'),
});

let backend: Backend;
/**
 * Replaced by each `open`, so take functions from `api` at the time of use and don't hold on to
 * them across a second `open`.
 */
let api: ReturnType<typeof load>;
let services: ReturnType<typeof launch>;
let logged: unknown[][];

/**
 * The order counts: `jest.doMock` only affects modules that are required after it, so the services
 * and mocks come before `load`. Sign-in is last, when the modules are there and the log is being
 * captured.
 */
async function open(email: string) {
  services = launch(backend.url, createDevice());
  jest.doMock('@/constants', () => ({ SHORT_VERSION: '3.0.17', BUILD_VERSION: '480' }));
  jest.doMock('expo-localization', () => ({ getCalendars: () => [{ timeZone: 'UTC' }] }));
  api = load();
  logged = [];
  api.log.captureLog((_, parts) => logged.push(parts));
  const { auth, GoogleAuthProvider, makeUpToken, signInWithCredential } = services;
  await signInWithCredential(auth(), GoogleAuthProvider.credential(makeUpToken('google', email)));
}

beforeAll(async () => {
  backend = await startBackend();
});
beforeEach(async () => {
  // The reset goes first, so that signing in already meets the fresh data.
  backend.reset({ scenario: 'established' });
  await open('nora.ellenby@example.com');
});
afterEach(() => services.auth().signOut());
afterAll(() => backend.close());

/**
 * Has no limit of its own: if the condition never comes true, the time limit of the test ends the
 * wait.
 */
async function until(test: () => boolean) {
  while (!test()) await new Promise((resolve) => setTimeout(resolve, 5));
}

const nora = 'member-established';
/**
 * Reading leaves out bad records quietly and only logs them, so these lines are the way to notice
 * one.
 */
const parserLines = () => logged.filter(([tag]) => tag === '[PARSER]' || tag === '[VALIDATION]');

it('reads every area of the demo world without dropping a record', async () => {
  const [daily] = await api.getLatestPublishedDailyLessons(1);
  expect(daily).toMatchObject({ id: 'lesson-small-steps', mediaType: 'audio', isDailyLesson: true });
  expect((await api.getDailyKeloCollectionForLessonIds([daily.id]))?.data).toHaveLength(1);
  expect((await api.getBulkUrls([daily]))?.[daily.id].audioUrl).toMatch(/^http.*signature=/);

  const [calm] = await api.getCollectionsByIds(['course-calm', 'bundle-window'], true);
  expect(calm.authorInfo).toMatchObject({ id: calm.authorId, imageUrl: expect.stringMatching(/^http/) });
  expect((await api.searchLibrary('calm')).collections).toMatchObject({
    totalResultsCount: 1,
    nextPage: null,
  });
  expect(await api.getOnboardingCollection()).toMatchObject({ id: 'first-listen' });
  expect(await api.getCollectionsForGoal((await api.getOutcomeGoals())[0].name)).not.toHaveLength(0);

  const choices = await api.getOnboardingSurveyData();
  expect(choices?.famousPeople.responses).toHaveLength(9);
  expect(choices?.goals.financial.responses.at(-1)).toEqual({ value: 'other', label: 'Other' });
  expect((await api.getOnboardingSurvey())?.hasInvalidStructure).toBeUndefined();

  const { tabs, journalTab, learningPath } = await api.getAppData();
  // A list shorter than its announced length means that a record was lost on the way. The type is
  // compared along with it only so that a failure names the section. Learning paths are left out
  // of the comparison.
  for (const section of Object.values(tabs).flatMap(({ sections }) => sections))
    if (section.list && section.type !== 'learningPath')
      expect([section.type, section.list.length]).toEqual([section.type, section.initialListLength]);
  expect(journalTab?.data?.dailyLesson?.id).toBe(daily.id);
  expect(learningPath?.data?.currentLearningPath?.id).toBe(learningPath?.data?.latestLearningPathId);
  expect((await api.getFavoritesData()).map(({ type }) => type)).toEqual(['favorites', 'savedContentGroups']);
  // Has to stay at the end, as it covers the log of all reads above.
  expect(parserLines()).toEqual([]);
});

it('gives records in the order of their ids, however many queries that takes', async () => {
  // Gives lesson-daily-23 down to lesson-daily-4, so that the wanted order differs from a rising
  // one.
  const ids = Array.from({ length: 20 }, (_, index) => `lesson-daily-${index + 4}`).reverse();
  const wanted = ['lesson-calm-1', 'missing', ...ids, 'lesson-calm-1'];
  const receive = jest.fn(async () => {});
  const lessons = await api.getLessonsByIds(wanted, receive);
  // Builds the expectation from the store: "missing" falls out, while the lesson named at both
  // ends is expected twice.
  const known = wanted.filter((id) => backend.store.get(`lessons/${id}`));
  expect(lessons.map(({ id }) => id)).toEqual(known);
  // Guards the demo data: with only a few lessons left, the order would prove little.
  expect(lessons.length).toBeGreaterThan(10);
  // However the ids are split up, the callback hears of the lessons once.
  expect(receive).toHaveBeenCalledTimes(1);
});

it('tells what could not be read from what is not there', async () => {
  // An absent record is undefined and an absent list is empty, even through `orError`. Neither
  // counts as a failure.
  expect(await api.getLessonById.orError('missing')).toBeUndefined();
  expect(await api.getContentGroupsByAuthorId.orError('missing')).toEqual([]);
  expect(await api.getDailyKeloCollectionForLessonIds.orError(['lesson-money-1'])).toBeUndefined();

  // From here on the same kind of read fails. The plain call still gives its empty value, and only
  // `orError` tells the difference.
  backend.switches.set('refuse-reads:lessons', true);
  backend.switches.set('fail:getUpcomingLessons', true);
  expect(await api.getLessonsByIds(['lesson-calm-1'])).toEqual([]);
  expect(await api.getLessonsByIds.orError(['lesson-calm-1'])).toMatchObject({ kind: 'refused' });
  expect(await api.getUpcomingLessons()).toEqual([]);
  expect(await api.getUpcomingLessons.orError()).toHaveProperty('getUserMessage');
});

it('asks once for the collections of a lesson', async () => {
  const [first, second] = await Promise.all([
    api.getAllCollectionsForLessonId('lesson-money-1'),
    api.getAllCollectionsForLessonId('lesson-money-1'),
  ]);
  // `toBe` asks for the very same object, which two separate requests could not give.
  expect(first).toBe(second);
  backend.switches.set('fail:getAllCollectionsForLessonId', true);
  // The function fails by now, so this answer can only be the one held. The other lesson has none
  // and comes out empty.
  expect(await api.getAllCollectionsForLessonId('lesson-money-1')).toBe(first);
  expect(await api.getAllCollectionsForLessonId('lesson-calm-1')).toEqual([]);
});

it('keeps notes, and says when one was refused', async () => {
  const lesson = {
    linkedContentId: 'lesson-next-1',
    linkedContentType: 'lesson',
    linkedContentTitle: 'Tomorrow',
  } as const;
  // Counted beforehand, so that the test doesn't depend on how many notes the demo data hold.
  const before = await api.getAllNotesCountForProfileId(nora);
  // Undefined stands for success here; a refusal comes back as an error object, as at the end of
  // the test.
  expect(await api.addNewNote(lesson, 'One lamp', nora)).toBeUndefined();
  expect(await api.getAllNotesCountForProfileId(nora)).toBe(before + 1);
  const note = await api.getNoteForLinkedContent('lesson-next-1', nora);
  expect(note?.text).toBe('One lamp');

  backend.switches.set('refuse-writes:notes', true);
  expect(await api.updateNoteById(note!.id, 'Two lamps')).toMatchObject({ kind: 'refused' });
});

it('reads a survey with what was answered meanwhile, and with what another device has stored', async () => {
  const { id, sections } = (await api.getOnboardingSurvey())!;
  // Takes the first two questions of the survey, wherever they are. Pages without questions add
  // nothing.
  const [one, other] = sections
    .flatMap(({ pages }) => pages)
    .flatMap(({ data }) => ('questions' in data ? data.questions : []));
  // Answers are nested by question and then by response, with the value innermost.
  const answer = (question: typeof one, data: string) => ({
    [question.key]: { [question.responses![0].key]: { data, display: data, measurementUnit: null } },
  });
  // Goes straight into the store, as if from another device, so this one can learn of it only by
  // reading.
  backend.store.patch(`profiles/${nora}/surveys/${id}`, { id, answers: answer(one, '3') });
  const held = holdAnswer('getOnboardingSurvey');
  const reading = api.getOnboardingSurvey();
  // Makes sure that the read is under way before the second answer is saved. Without this wait the
  // save could come first, and the test would no longer cover the overlap.
  await until(() => held.isHeld);
  await api.saveResultForQuestion(nora, { id, answers: answer(other, '9') });
  held.letGo();
  expect((await reading)?.answers).toEqual({ ...answer(one, '3'), ...answer(other, '9') });
});

it('keeps refused answers to a survey, and sends them when the home data are read', async () => {
  // Looks at what the backend holds, not at what the device keeps.
  const answers = () =>
    backend.store.get<{ answers?: object }>(`profiles/${nora}/surveys/survey-first`)?.answers;
  const save = (question: string, data: string) =>
    api.saveResultForQuestion(nora, { id: 'survey-first', answers: { [question]: { text: { data } } } });
  const aim = { text: { data: 'Run far' } };
  const why = { text: { data: 'For my brother' } };
  // "why" is refused and stays on the device. The write of "Run" is held back while "Run far" is
  // saved and the refusals are lifted. When the answer to the older write arrives, it must not
  // bring "Run" back over the newer text.
  backend.switches.set('refuse-writes:surveys', true);
  expect(await save('why', 'For my brother')).toMatchObject({ kind: 'refused' });
  const refusal = holdAnswer(':commit');
  const writing = [save('aim', 'Run')];
  await until(() => refusal.isHeld);
  writing.push(save('aim', 'Run far'));
  backend.switches.clear();
  refusal.letGo();
  await Promise.all(writing);
  expect(answers()).toEqual({ aim });

  // Reading the home data sends what was kept, but doesn't necessarily wait for it, hence
  // `writesSettled`. "aim" must still hold the newer text afterwards.
  await api.getAppData();
  await services.writesSettled();
  expect(answers()).toEqual({ aim, why });
});

it('replaces the reaction to a lesson', async () => {
  const whose = { userId: nora, lessonId: 'lesson-calm-1' };
  await api.upsertLessonReaction({ ...whose, reaction: 'like' });
  // "none" is stored as a reaction with a score of 0; the record doesn't disappear.
  await api.upsertLessonReaction({ ...whose, reaction: 'none' });
  expect(await api.getLessonReaction(whose)).toMatchObject({ reaction: 'none', reactionScore: 0 });
});

describe('profiles', () => {
  it('refuses a value that would make the profile unreadable, before anything is sent', async () => {
    // Only the empty title is wrong with this favourite.
    const untitled = {
      createdAtDate: new Date(),
      updatedAtDate: new Date(),
      linkedContentId: 'lesson-calm-1',
      linkedContentType: 'lesson',
      linkedContentTitle: '',
    };
    expect(await api.updateFavoriteLessons(nora, [untitled])).toHaveProperty('getUserMessage');
    // The version has to be a text, so the number 4 is refused. This function answers false where
    // the one above gives an error object.
    expect(await api.updateNewOnboardingField(nora, 'onboardingVersion', 4)).toBe(false);
    // The profile can still be read, so neither value has reached it.
    expect(await api.getProfileByUserId(nora)).toMatchObject({ id: nora });
  });

  it('tell when the backend gave them, and not of what the device has kept', async () => {
    // This first read also leaves a copy on the device, which serves the read without a connection
    // below.
    expect(await api.getProfileByUserId(nora)).toHaveProperty('readAt');
    backend.switches.set('offline', true);
    const kept = await api.getProfileByUserId(nora);
    backend.switches.set('offline', false);
    expect(kept).toMatchObject({ id: nora });
    expect(kept).not.toHaveProperty('readAt');
  });

  it('changes one member of a record and leaves the others', async () => {
    // The version expected further down was there before: writing the step must not replace the
    // whole `onboarding` record.
    expect(await api.updateNewOnboardingField(nora, 'currentStep', 'NewOnboardingV40Step2')).toBe(true);
    expect(await api.updateProfileAutoplay(nora, false)).toBe(true);
    expect(await api.getProfileByUserId(nora)).toMatchObject({
      onboarding: { currentStep: 'NewOnboardingV40Step2', onboardingVersion: '4.0' },
      settings: { autoplay: false },
    });
  });

  it('keeps what another device has saved since the profile was read', async () => {
    // The phone's copy, which grows old while the tablet writes. The phone's own writes still
    // start from it.
    const phone = (await api.getProfileByUserId(nora)) as Profile;
    const [dropped, ...saved] = phone.savedItems ?? [];
    const [, ...favorites] = phone.lessonFavorites;
    const week = phone.weeklyReps as WeeklyReps;
    // Keeps the count of the old copy and names one lesson. Called for two lessons, it must still
    // end at the count plus 2, so the stored total has to grow by the new ids and not be
    // overwritten.
    const counted = (lessonId: string) => ({ ...week, completedLessonIds: [lessonId] });
    await api.updateSavedItems([dropped, ...saved, 'of-the-tablet'], nora, { 'of-the-tablet': 1 }, phone);
    await api.updateWeeklyReps(nora, counted('lesson-calm-1'));

    // The phone removes one item and adds another. Because `phone` is passed as the starting
    // point, only that difference is applied: the dropped item goes, and the tablet's addition
    // stays.
    await api.updateSavedItems([...saved, 'of-the-phone'], nora, { 'of-the-phone': 2 }, phone);
    // The third argument does the same for favourites, of which the first is removed here.
    await api.updateFavoriteLessons(nora, favorites, phone.lessonFavorites);
    await api.updateWeeklyReps(nora, counted('lesson-money-1'));
    expect(await api.getProfileByUserId(nora)).toMatchObject({
      lessonFavorites: favorites,
      savedItems: [...saved, 'of-the-tablet', 'of-the-phone'],
      savedItemsSavedAt: { 'of-the-tablet': 1, 'of-the-phone': 2 },
      weeklyReps: {
        count: week.count + 2,
        completedLessonIds: [...week.completedLessonIds, 'lesson-calm-1', 'lesson-money-1'],
      },
    });
  });

  it('lose nothing that waits to be sent when their account could not be deleted', async () => {
    const email = 'nora.ellenby@example.com';
    backend.switches.set('offline', true);
    // Without a connection this write has to wait on the device.
    await api.updateProfileAutoplay(nora, false);
    expect(await api.deleteUser(email)).toMatchObject({ kind: 'offline' });
    backend.switches.set('offline', false);
    // Once this later write is through, the one that waited must have arrived too. Had the failed
    // deletion cleared what was waiting, `autoplay` would not be false in the store.
    await api.updateNewOnboardingField(nora, 'currentStep', 'NewOnboardingV40Step2');
    expect(backend.store.get(`profiles/${nora}`)).toHaveProperty('settings.autoplay', false);
    expect(await api.deleteUser(email)).toBeUndefined();
    // A deletion that succeeds also removes the copy on the device.
    expect(api.getKeptProfile(nora)).toBeUndefined();
  });

  it('makes a profile only where there is none', async () => {
    await services.auth().signOut();
    // Signs in a member who has an account but no profile yet.
    await open('sami.vesterholt@example.com');
    const { uid } = services.auth().currentUser!;
    expect(await api.getProfileByUserId(uid)).toMatchObject({ code: 'profileNotFound' });

    // A refused read doesn't say whether a profile exists. Creating one at this point could
    // overwrite a real one, so an error is expected, and the store must still be empty.
    backend.switches.set('refuse-reads:profiles', true);
    expect(await api.getOrCreateProfile(uid)).toMatchObject({ code: 'profileInvalidParsing' });
    backend.switches.set('refuse-reads:profiles', false);
    expect(backend.store.get(`profiles/${uid}`)).toBeUndefined();

    // The empty last name gives way to the default.
    expect(await api.getOrCreateProfile(uid, 'Sami', '', '4.0')).toMatchObject({
      id: uid,
      firstName: 'Sami',
      lastName: 'Kelo',
      shouldOnboard: '4.0',
    });
    // The profile exists by now, so the name passed in is ignored.
    expect(await api.getOrCreateProfile(uid, 'Other')).toMatchObject({ firstName: 'Sami' });
  });
});
