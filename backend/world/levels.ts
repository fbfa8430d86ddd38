/**
 * The ladder: what each level asks, and how far a member has come. Only what happens on a level counts for it, but for
 * what is true of the member: how long they have been here, and their longest streak.
 */
import { buildLevelPlan } from '../../src/v2/lib/levelPlan';
import type { BoardRecord, MemberRecord, VoteRecord } from '../records';
import type { Store } from '../store';

import { activityOf } from './activity';
import type { Catalogue } from './catalogue';
import { dayOf } from './days';
import { overall, submissionsOf } from './diagnostic';
import { createJournal } from './journal';
import { memberOf } from './member';
import { missionsDone, secondsOf, streaks } from './progress';

type World = { store: Store; uid: string; now: number; timeZone: string; catalogue: Catalogue };

type Requirement = { key: string; label: string; done: boolean; prog: string; cta?: string };

/** How far one requirement is; `prog` replaces the usual "1 / 3". */
type Measure = { have: number; need: number; unit?: string; prog?: string };

/** The application shows the same ladder until it has an answer. */
const ladder = buildLevelPlan({ dailyMissionsDone: 0, bestStreak: 0, duzeruDays: 0 });

/**
 * Levels count from 1. A key that no level asks for gives 0, as findIndex returns -1.
 */
export const levelOf = (key: string) =>
  ladder.findIndex(({ reqs }) => reqs.some((each) => each.key === key)) + 1;

/**
 * Gathers the member's figures once and returns a function for each requirement key. Only those
 * that the level asks for are run, so costly ones such as the search through all boards wait until
 * needed. The record comes from the caller, because levelState may have moved it on without having
 * stored it yet.
 */
function measures({ store, uid, now, timeZone, catalogue }: World, record: MemberRecord) {
  const { profile, finished } = memberOf(store, uid, now);
  const since = record.levelSince;
  const days = activityOf(store, uid);
  const today = dayOf(now, timeZone);
  // Strictly later than the start of the level: a session at the very moment of moving up belongs
  // to the level before. Each keeps its day for the streaks.
  const sessions = days.flatMap((day) =>
    day.finished.filter(({ at }) => at > since).map((one) => ({ ...one, day: day.day })),
  );
  // A set, so hearing the same lesson three times counts as one towards sess3 and sess100.
  const heard = new Set(sessions.map(({ lessonId }) => lessonId));
  const contributions = days.flatMap((day) => day.contributions.filter(({ at }) => at > since));
  // Built from this level's sessions alone, unlike bestStreak, which is read from the profile's
  // stats.
  const { current, longest } = streaks(
    sessions.map(({ day }) => day),
    today,
  );
  const bestStreak = profile.stats?.longestStreak ?? 0;
  const submissions = submissionsOf(store, uid);

  const isPath = ({ type, subType, authorId, pillarType }: ReturnType<Catalogue['allGroups']>[number]) =>
    type === 'collection' && !subType && !authorId && Boolean(pillarType);
  // Slashes are taken out of the stored id before the lookup, and a missing or emptied id becomes
  // 'none'.
  const chosen = catalogue.group(profile.currentPathId?.replaceAll('/', '') || 'none');
  // The path that the member chose counts even if it would not pass isPath. It can appear twice,
  // which does no harm as callers only ask whether some path fits.
  const paths = () => [...catalogue.allGroups().filter(isPath), ...(chosen ? [chosen] : [])];
  const isFinished = (itemIds: readonly string[]) => {
    // Question-and-answer lessons need not be heard. The test on length matters because every() is
    // true for an empty list, which would make an unknown or empty group finished.
    const main = catalogue.lessons(itemIds).filter((each) => !each.isQuestionAndAnswer);
    return main.length > 0 && main.every(({ id }) => finished.has(id));
  };
  const saved = (profile.savedItems ?? []).filter((id) => id && !id.includes('/'));
  // An item without a saved time counts as saved at 0, before the level.
  const savedSince = (id: string) => (profile.savedItemsSavedAt?.[id] ?? 0) > since;

  const some = (test: boolean): Measure => ({ have: Number(test), need: 1 });
  // A run once long enough stays met after it breaks; until then the running one is shown. With
  // longest 3 and current 1, a need of 3 gives 3 of 3, a need of 7 gives 1 of 7.
  const inRow = (need: number): Measure => ({ have: longest >= need ? need : current, need });
  /** Whole days of 24 hours, as the profile counts them. */
  const membership = (need: number): Measure => {
    // The first day already counts as 1, also when the profile has no creation time.
    const have = Math.max(1, Math.floor((now - (profile.createdAt ?? now)) / 86_400_000));
    return { have, need, prog: `${have.toLocaleString('en-US')} days` };
  };
  /** Answers given on this level: the days before it, and what was there when the world began, don't count. */
  const answered = (kind: 'journaling' | 'reflection') =>
    createJournal(store, uid, now, timeZone)
      .answeredDays(kind)
      .filter(
        ({ day, updatedAt }) =>
          day > dayOf(since, timeZone) || (day === dayOf(since, timeZone) && updatedAt > since),
      )
      .reduce((count, { answers }) => count + Object.keys(answers).length, 0);

  function improved() {
    // Undefined without submissions, but find then never runs its callback, so latest is not read
    // before the check below.
    const [latest] = submissions;
    // The list is newest first, so this finds the most recent result at least 330 days older than
    // the latest.
    const yearBefore = submissions.find(
      ({ submittedAt }) => submittedAt <= latest.submittedAt - 330 * 86_400_000,
    );
    // The latest result must fall on this level and be strictly better; an equal score is no
    // improvement.
    return Boolean(
      latest &&
      latest.submittedAt > since &&
      yearBefore &&
      overall(latest.scores) > overall(yearBefore.scores),
    );
  }

  // The total over all days less what it was when the level began. Someone with 5000 seconds who
  // moved up at 3200 has 1800, shown as 30 of 60 min.
  const seconds = secondsOf(days) - record.levelBase.seconds;
  // The keys must cover those used in the ladder, since requirementsOf calls the entry without
  // checking that it exists.
  const all: Record<string, () => Measure> = {
    poll: () =>
      some(store.list<VoteRecord>('votes').some(({ data }) => data.userId === uid && data.at > since)),
    sess: () =>
      some(
        store
          .list<{ userId: string; playedAt: Date }>('dailySessionPlays')
          .some(({ data }) => data.userId === uid && data.playedAt.getTime() > since),
      ),
    time: () => some(heard.size > 0),
    // Looks at the profile as it stands, so a path chosen or saved on an earlier level counts too.
    path: () => some(Boolean(profile.pathSelectedAt) || paths().some(({ id }) => saved.includes(id))),
    psess: () => some(paths().some(({ itemIds }) => itemIds.some((id) => heard.has(id)))),
    diag: () => some(submissions.length > 0),
    streak2: () => inRow(2),
    sess3: () => ({ have: heard.size, need: 3 }),
    // Needs an item saved on this level whose group has an author; a saved id that names no group
    // doesn't count.
    bookmark: () => some(saved.some((id) => savedSince(id) && catalogue.group(id)?.authorId)),
    time4: () => ({ have: Math.floor(seconds / 60), need: 60, unit: ' min' }),
    streak3: () => inRow(3),
    // Like the seconds, missions are measured against the count noted at the start of the level.
    missions5: () => ({ have: missionsDone(store, days) - record.levelBase.missions, need: 5 }),
    refl10: () => ({ have: answered('reflection'), need: 10 }),
    // Nothing here can observe this one, so it rests on the claim kept in the member's record.
    scrollend: () => some(record.claimed.includes('scrollend')),
    streak7: () => ({ have: bestStreak, need: 7, prog: `${bestStreak}-day best` }),
    path1: () => some(paths().some(({ itemIds }) => isFinished(itemIds))),
    duzeru60: () => membership(60),
    time20h: () => ({ have: Math.floor(seconds / 3600), need: 20, unit: ' h' }),
    board1: () =>
      some(
        store
          .list<BoardRecord>('boards')
          .some(({ data }) =>
            data.members.every(({ courseId }) => isFinished(catalogue.group(courseId)?.itemIds ?? [])),
          ),
      ),
    sess100: () => ({ have: heard.size, need: 100 }),
    contrib100: () => ({ have: contributions.length, need: 100 }),
    help20: () => ({ have: contributions.filter(({ helped }) => helped).length, need: 20 }),
    scoreYoY: () => some(submissions.length > 1 && improved()),
    duzeru1000: () => membership(1000),
    prodiag: () => some(false),
    top: () => ({ have: 1, need: 1, prog: '✦' }),
  };
  return all;
}

/**
 * Turns the measures into what is shown. Level is 1 or more, and up to the ladder's length,
 * because it is used as an index less one.
 */
function requirementsOf(level: number, measure: ReturnType<typeof measures>): Requirement[] {
  return ladder[level - 1].reqs.map(({ key, label, cta }) => {
    const { have, need, unit = '', prog } = measure[key]();
    const done = have >= need;
    // Held between 0 and the need, for a difference from the base can be negative: -2 of 5 reads 0
    // / 5. Whether it is done is judged by the unclamped figure.
    const count = `${Math.min(Math.max(0, have), need)} / ${need}${unit}`;
    return { key, label, done, prog: prog ?? (done ? 'Done' : count), cta };
  });
}

/** The member's level with its requirements; whoever has met them all moves up here. */
export function levelState(world: World) {
  const { store, uid, now } = world;
  const member = memberOf(store, uid, now);
  // Replaced by a new object at each step up, which leaves member.record as it was read for the
  // comparison at the end.
  let { record } = member;
  let requirements = requirementsOf(record.level, measures(world, record));
  // Runs on as long as the new level is met at once, which can happen where its requirements look
  // at the member and not at events since now. The last level ends it, as there is nothing above.
  while (record.level < ladder.length && requirements.every(({ done }) => done)) {
    const days = activityOf(store, uid);
    // Taken at the moment of moving up, so time and missions of the level just finished don't
    // count again.
    const levelBase = { seconds: secondsOf(days), missions: missionsDone(store, days) };
    record = { ...record, level: record.level + 1, levelSince: now, levelBase };
    // Must follow the new record, since since and the base are read from it; with the old figures
    // the loop would climb on.
    requirements = requirementsOf(record.level, measures(world, record));
  }
  // Compares references: without a step up nothing is written.
  if (record !== member.record) member.keep(record);
  const { level } = record;
  return {
    level,
    requirements,
    levels: ladder.map(({ reqs }, index) => ({
      level: index + 1,
      requirements: reqs.map(({ key, label }) => ({ key, label, done: index + 1 < level, prog: '' })),
    })),
    nextLevel: level < ladder.length ? { level: level + 1 } : null,
    unlocks: ladder[level - 1].unlocks,
  };
}
