/** The cloud functions over the demo world: what must hold whichever of them is asked. */
import { startBackend } from '../startBackend';
import type { Backend } from '../startBackend';
import type { ActivityRecord } from '../records';
import type { Fields } from '../store';
import type { Profile } from '../world/member';

/**
 * The backend's clock starts at this moment, a Friday, so every date, streak and count expected
 * below is worked out from it.
 */
const now = Date.parse('2027-03-19T10:00:00Z');
const day = 24 * 3600_000;

let backend: Backend;
// A new backend for each test, because the tests leave votes, stats, switches and a moved clock
// behind.
beforeEach(async () => {
  backend = await startBackend({ now });
});
afterEach(() => backend.close());

type Json = any;

/**
 * Gives the HTTP status and the fields of the JSON answer in one object. The body is spread last,
 * so a field of its own called `status` would hide the HTTP one. A broken connection rejects,
 * which the offline test relies on.
 */
async function post(path: string, body: unknown, token?: string): Promise<Json> {
  const headers = token ? { authorization: `Bearer ${token}` } : undefined;
  const response = await fetch(backend.url + path, { method: 'POST', body: JSON.stringify(body), headers });
  return { status: response.status, ...(await response.json()) };
}

/**
 * Signs in through the same endpoint as an application would, with `key` as the subject of the ID
 * token. The tests then find that key as the member's id in the store, as in
 * `profiles/member-established`. Each call signs in anew and gives its own token.
 */
async function member(key: string, email: string) {
  const idToken = JSON.stringify({ sub: key, email, email_verified: true });
  const postBody = new URLSearchParams({ id_token: idToken, providerId: 'google.com' }).toString();
  const signedIn = await post('/identitytoolkit.googleapis.com/v1/accounts:signInWithIdp', { postBody });
  const token = signedIn.idToken as string;
  return {
    token,
    // Returns only `result`. A function's refusal therefore shows as `error` inside it, while an
    // answer with no `result`, such as that for an unknown function, has to be read with `post`.
    // UTC keeps the days equal to the dates written in the tests, and `data` may override it.
    call: async (name: string, data: object = {}) =>
      (await post(`/kelo/europe-west1/${name}`, { data: { timezone: 'UTC', ...data } }, token)).result,
    write: (path: string, fields: object) =>
      post(
        '/v1/projects/kelo/databases/(default)/documents:commit',
        { writes: [{ update: { name: `projects/kelo/databases/(default)/documents/${path}`, fields } }] },
        token,
      ),
  };
}
const nora = () => member('member-established', 'nora.ellenby@example.com');
const iris = () => member('member-new', 'iris.tavenor@example.com');

const ids = (list: { id: string }[]) => list.map(({ id }) => id);
/**
 * Reads the record straight from the store, to check what was kept and not just what a function
 * answered.
 */
const profile = (uid: string) => backend.store.get<Profile>(`profiles/${uid}`)!;

it('counts a vote once, and shows the same result everywhere', async () => {
  const { call } = await nora();
  const lessonId = 'lesson-small-steps';
  const first = await call('submitPollAnswerSecondGen', { lessonId, optionIndex: 1 });
  // The vote for index 1 is already among the 401, and 600 + 401 + 234 = 1235.
  expect(first.data).toMatchObject({ counts: [600, 401, 234], total: 1235, myOptionIndex: 1 });
  // A second answer with another option changes nothing: the first choice stands and the same
  // result comes back.
  expect(await call('submitPollAnswerSecondGen', { lessonId, optionIndex: 2 })).toEqual(first);
  expect(await call('getPollResultsSecondGen', { lessonId })).toEqual(first);
  const feed = await call('getHomeFeedBootstrapThirdGen');
  expect(feed.data.daily.lesson.poll).toEqual(first.data);
  expect(backend.store.get(`lessons/${lessonId}`)?.poll).toMatchObject({
    counts: [600, 401, 234],
    total: 1235,
  });
  // Another member sees the same total, but null for a choice of her own.
  const other = await iris();
  expect((await other.call('getPollResultsSecondGen', { lessonId })).data).toMatchObject({
    total: 1235,
    myOptionIndex: null,
  });
  // Three options allow the indexes 0 to 2. The member has voted already, so the index must be
  // refused before the earlier vote is given back.
  expect(await call('submitPollAnswerSecondGen', { lessonId, optionIndex: 9 })).toHaveProperty(
    'error.code',
    'generic',
  );
});

it('takes a finished lesson for finished on every screen, once', async () => {
  const { call } = await nora();
  // Compared with the stats after the call, so the store must replace a record and not change this
  // object in place.
  const before = profile('member-established').stats!;
  const finish = () => call('addFinishedContentSecondGen', { linkedContentId: 'lesson-saying-no' });
  await finish();
  const after = profile('member-established').stats!;
  // The longest streak stays at 21, because the current one, although a day longer, does not pass
  // it.
  expect(after).toMatchObject({
    finishedContent: before.finishedContent + 1,
    finishedDailyLessons: before.finishedDailyLessons + 1,
    dailyStreak: before.dailyStreak + 1,
    longestStreak: 21,
  });
  // Finishing the same lesson again must leave every counter as it was. Only the time of the
  // streak may differ.
  await finish();
  expect(profile('member-established').stats).toMatchObject({ ...after, dailyStreakAt: expect.any(Number) });

  const unread = await call('getUnreadChronologicalSessionsThirdGen', { limit: 0 });
  expect(ids(unread.data.sessions)).not.toContain('lesson-saying-no');
  const [home] = (await call('getAppDataSecondGen')).configuration.configuration;
  const missed = home.sections.find(({ type }: { type: string }) => type === 'userMissedSessions');
  // The older tab shows the first seven of the very list that the newer function gives, in the
  // same order.
  expect(ids(missed.list[0].data)).toEqual(ids(unread.data.sessions).slice(0, 7));
  const progress = await call('getProfileProgressThirdGen');
  // Today is a Friday, so in a week that begins on Monday five days can have a session and the
  // last two are still to come.
  expect(progress.data.weekActivity.map((each: { hasSession: boolean }) => each.hasSession)).toEqual([
    true,
    true,
    true,
    true,
    true,
    false,
    false,
  ]);

  await call('addFinishedContentSecondGen', { linkedContentId: 'lesson-missing-tape' });
  const ranked = await call('getTopRankedSessionsThirdGen', {});
  expect(ids(ranked.data.sessions)).not.toContain('lesson-missing-tape');
  // Finishing the third lesson brings its course to the front of the list, pointing at the fourth
  // with three left to hear.
  await call('addFinishedContentSecondGen', { linkedContentId: 'lesson-offers-3' });
  const [offers] = (await call('getContinueWatchingSecondGen', { kind: 'mentor' })).data;
  expect(offers).toMatchObject({
    contentGroupId: 'course-offers',
    lessonId: 'lesson-offers-4',
    lessonsLeft: 3,
  });

  const request = { kind: 'mentor', includeCompleted: true };
  const begun = (await call('getContinueWatchingSecondGen', request)).data;
  // Without `includeCompleted` in the request there may be no completed course to find, and the
  // next lines would throw.
  const whole = begun.find(({ completed }: { completed: boolean }) => completed);
  // To watch again is to begin anew.
  expect(whole.lessonId).toBe(whole.contentGroup.itemIds[0]);
});

it('counts a lesson on the day on which it was heard, and never on a later one', async () => {
  const { call } = await nora();
  const finish = (linkedContentId: string, at: number) =>
    call('addFinishedContentSecondGen', { linkedContentId, updatedAtDate: new Date(at).toISOString() });
  const finishedOn = (date: string) =>
    backend.store
      .get<ActivityRecord>(`activity/member-established_${date}`)
      ?.finished.map((each) => each.lessonId);
  // Reported today but heard yesterday: the lesson goes into the record of 18 March, and the
  // streak is dated to that day as well.
  await finish('lesson-saying-no', now - day);
  expect(finishedOn('2027-03-18')).toContain('lesson-saying-no');
  expect(profile('member-established').stats).toMatchObject({ dailyStreak: 4, dailyStreakAt: now - day });
  // A time in the future is booked on today. The exact match also shows that yesterday's lesson
  // was not counted here a second time.
  await finish('lesson-three-hours', now + day);
  expect(finishedOn('2027-03-19')).toEqual(['lesson-three-hours']);
});

it('moves a member up a level, where only what comes after counts', async () => {
  const { call } = await nora();
  const requirements = async () => {
    const { data } = await call('getLevelStateSecondGen');
    return [
      data.level,
      ...data.requirements.map(({ key, prog }: Record<string, string>) => `${key} ${prog}`),
    ];
  };
  // At the start the three requirements stand at 1 of 2, 1 of 3 and 0 of 1. Two lessons finished
  // today and one saved course are enough to meet them all.
  expect(await requirements()).toEqual([3, 'streak2 1 / 2', 'sess3 1 / 3', 'bookmark 0 / 1']);
  for (const linkedContentId of ['lesson-saying-no', 'lesson-three-hours'])
    await call('addFinishedContentSecondGen', { linkedContentId });
  // Firestore's REST form carries whole numbers as strings, hence `String`. The time lies a second
  // after the start of the test.
  const savedAt = { mapValue: { fields: { 'course-prices': { integerValue: String(now + 1000) } } } };
  const saved = { arrayValue: { values: [{ stringValue: 'course-prices' }] } };
  const name = 'projects/kelo/databases/(default)/documents/profiles/member-established';
  const update = { name, fields: { savedItems: saved, savedItemsSavedAt: savedAt } };
  // The mask limits the write to these two fields. Without it a Firestore update replaces the
  // whole document, and the stats that the level is reckoned from would be lost.
  const updateMask = { fieldPaths: ['savedItems', 'savedItemsSavedAt'] };
  const { token } = await nora();
  await post(
    '/v1/projects/kelo/databases/(default)/documents:commit',
    { writes: [{ update, updateMask }] },
    token,
  );
  // The lessons that completed level 3 do not count again: the new requirements both begin at 0.
  expect(await requirements()).toEqual([4, 'time4 0 / 60 min', 'streak3 0 / 3']);
  // This event belongs to a level above 4, so it comes too early. The next key is not one that a
  // client may report at all, and gets another code.
  expect(await call('reportLevelEventSecondGen', { key: 'scrollend' })).toHaveProperty(
    'error.code',
    'level_event_out_of_order',
  );
  expect(await call('reportLevelEventSecondGen', { key: 'diag' })).toHaveProperty(
    'error.code',
    'level_event_rejected',
  );
});

it('pages through all daily sessions without a gap', async () => {
  const { call } = await nora();
  const seen: string[] = [];
  let pagination: Json = { size: 25 };
  // The first request has no `returnedLastPage`, so the loop runs at least once. After that each
  // answer's `pagination` is sent back unchanged as the place to go on from.
  while (!pagination.returnedLastPage) {
    const page = await call('getPastDailyLessonsSecondGen', { pagination });
    // Every session on the page has its signed address, and no others are sent. `ids` makes a new
    // array, so sorting leaves the page in its order.
    expect(Object.keys(page.preSignedUrls).sort()).toEqual(ids(page.data).sort());
    seen.push(...ids(page.data));
    pagination = page.pagination;
  }
  // The length shows that none is missing and the set that none came twice. At 25 a page, 63
  // sessions take three pages of 25, 25 and 13.
  expect(seen).toHaveLength(63);
  expect(new Set(seen).size).toBe(63);
  expect(seen[0]).toBe('lesson-small-steps');
});

it('leaves what was taken out of the feed to the older tabs', async () => {
  const { call } = await nora();
  const newLessons = async () => {
    const { data } = await call('getHomeFeedBootstrapThirdGen');
    return (data.newLessons as { data: { id: string }[] }[]).flatMap((group) => ids(group.data));
  };
  const [first, ...others] = await newLessons();
  await call('recordHomeFeedEventThirdGen', { lessonId: first, action: 'dismiss' });
  // The other lessons keep their order, and no other one moves up into the gap.
  expect(await newLessons()).toEqual(others);
  // Searches the whole answer as text, since it does not matter in which tab or section the lesson
  // stands.
  expect(JSON.stringify(await call('getAppDataSecondGen'))).toContain(first);
});

it('names the same session as today’s on the next day too, and none when there is none', async () => {
  // The clock is moved before the sign-in, so everything that follows takes place on 20 March.
  backend.clock.set(now + day);
  const { call } = await nora();
  const { daily } = (await call('getHomeFeedBootstrapThirdGen')).data;
  expect(daily.lesson.id).toBe('lesson-next-1');
  expect(daily.collection.itemIds[0]).toBe('lesson-next-1');
  expect((await call('getUpcomingLessonsSecondGen')).data[0].id).toBe('lesson-next-1');

  // The token from before the reset is used again, so the member must still be known in the new
  // scenario.
  backend.reset({ scenario: 'no-session-today', now });
  expect((await call('getHomeFeedBootstrapThirdGen')).data.daily).toBeNull();
});

it('credits no more time than has passed', async () => {
  const { call } = await iris();
  const report = async (seconds: number) => (await call('reportAppTimeThirdGen', { seconds })).data?.credited;
  expect(await report(60)).toBe(60);
  // No time has passed since the first report, so a second minute is not credited.
  expect(await report(60)).toBe(0);
  backend.clock.set(now + 60_000);
  // A minute later 300 seconds are claimed. The lower bound leaves room for rounding at the edge
  // of that minute.
  expect(await report(300)).toBeGreaterThanOrEqual(59);
  // 300 seconds are still accepted in one report, but 301 are refused, and the answer then has no
  // `data`.
  expect(await report(301)).toBeUndefined();
});

it('hands over a session once', async () => {
  // Sent without a sign-in, because whoever redeems a token has yet to be signed in by it.
  const redeem = (token: string) =>
    post('/kelo/europe-west1/redeemAppHandoffTokenSecondGen', { data: { token } });
  const { result } = await redeem('handoff-fresh');
  expect(result.data.userId).toBe('member-new');
  const service = '/identitytoolkit.googleapis.com/v1/accounts:signInWithCustomToken';
  expect((await post(service, { token: result.data.customToken })).localId).toBe('member-new');
  // The first row depends on the call above, which used the token up. The third is shaped like a
  // path and counts as invalid, not as expired or used.
  for (const [token, code] of [
    ['handoff-fresh', 'usedHandoffToken'],
    ['handoff-expired', 'expiredHandoffToken'],
    ['../settings/secret', 'invalidHandoffToken'],
  ])
    expect((await redeem(token)).result.error.code).toBe(code);
});

it('makes a growth path of a survey, and the same one when it is sent again', async () => {
  const { call } = await iris();
  // Builds one answer in the nested form of the survey, keyed by question and then by response.
  const answer = (key: string, data: string) => ({
    [key]: { [`${key}-response-1`]: { data, display: data } },
  });
  await call('submitOnboardingPrefilledSurveyResultsSecondGen', {
    answers: {
      ...answer('pillar-financial', '2'),
      ...answer('pillar-physical', '9'),
      // Of a pillar that was given up for the next.
      ...answer('bigGoalMoney-3', 'save-first-100k'),
      bigGoalPillar: { 'bigGoalPillar-response': { data: 'emotional' } },
      ...answer('bigGoalPersonalGrowth-1', 'relieve-stress'),
    },
  });
  const { survey } = (await call('getOnboardingSurveySecondGen')).data;
  expect(survey.answers.bigGoalPillar['bigGoalPillar-response'].data).toBe('emotional');
  const submit = () => call('submitSurveyResultsSecondGen', { survey: { id: survey.id, startedAt: 5 } });
  // Both are sent at the same time, as when a call is repeated before its answer has come. They
  // must end in one path, not two.
  const [path, again] = await Promise.all([submit(), submit()]);
  expect(path.data.results).toMatchObject({
    strongPillar: 'physical',
    weakPillar: 'financial',
    bigGoal: { goal: 'Relieve Stress' },
  });
  // The collections come from the pillar of the chosen goal and from the weakest one, which scored
  // 2 against 9. The money goal of the abandoned pillar does not become the big goal.
  const pillars = path.data.collections.map(
    (id: string) => backend.store.get(`contentGroups/${id}`)?.pillarType,
  );
  expect(new Set(pillars)).toEqual(new Set(['emotional', 'financial']));
  expect(again.data.id).toBe(path.data.id);
  expect(profile('member-new').learningPaths).toHaveLength(1);

  // One finished collection moves the path's progress from nothing to 1.
  await call('updateLearningPathsFinishedCollectionsSecondGen', {
    finishedCollections: [path.data.collections[0]],
  });
  expect(profile('member-new').learningPaths?.[0]).toMatchObject({ progress: 1, updateStatus: 'create' });
});

it('leaves nothing of a deleted member, and lets nobody delete another', async () => {
  const { call, token } = await nora();
  expect(await call('deleteAccountSecondGen', { email: 'iris.tavenor@example.com' })).toHaveProperty('error');
  expect(await call('deleteAccountSecondGen', { email: 'nora.ellenby@example.com' })).toEqual({ data: true });
  const left: string[] = [];
  // Looks through nested objects and lists for the member's id as a whole value. It does not see
  // ids that are part of a longer text, so document names such as
  // `activity/member-established_2027-03-18` are checked separately below.
  const holds = (value: unknown): boolean =>
    value === 'member-established' ||
    (typeof value === 'object' && value !== null && Object.values(value).some(holds));
  for (const collection of [
    'profiles',
    'notes',
    'activity',
    'votes',
    'members',
    'diagnostics',
    'lessonScoring',
    'accounts',
  ])
    for (const { id, path, data } of backend.store.list<Fields>(collection))
      if (id.includes('member-established') || holds(data)) left.push(path);
  expect(left).toEqual([]);
  // The old token no longer opens a member's function, but one that answers without a sign-in
  // still accepts the call that carries it.
  expect((await post('/kelo/europe-west1/getLevelStateSecondGen', { data: {} }, token)).status).toBe(401);
  const update = await post('/kelo/europe-west1/getForceUpdateStatusSecondGen', { data: {} }, token);
  expect(update.result).toEqual({ forceUpdate: false });
});

it('shows the journal to its member alone', async () => {
  const [own, other] = [await nora(), await iris()];
  const asked = ['getRecentNotesSecondGen', 'getRecentReflectionsSecondGen'];
  for (const name of asked) {
    expect((await own.call(name)).data).not.toEqual([]);
    // The name stands on both sides only so that a failure tells which function gave something
    // away.
    expect([name, await other.call(name)]).toEqual([name, { data: [] }]);
  }
});

it('fails, hangs and names what it lacks as the switches say', async () => {
  const { call, token } = await nora();
  // The switch takes the function's name without its `SecondGen` ending, while the call uses the
  // full one.
  backend.switches.set('fail:getLevelState:internal', true);
  expect(await call('getLevelStateSecondGen')).toHaveProperty('error.code', 'internal');
  // The error for an unknown function lies outside `result`, so `call` would give undefined here.
  const unknown = await post('/kelo/europe-west1/getNothingSecondGen', { data: {} }, token);
  expect(unknown.error.message).toContain('getNothingSecondGen');
  backend.switches.set('offline', true);
  await expect(call('getPollResultsSecondGen')).rejects.toThrow();
  // The demo's own address still answers while the functions are offline, so the switches can be
  // reached and turned back.
  expect((await fetch(`${backend.url}/__demo/recorded`)).status).toBe(200);
});
