/** Growth paths: made of a survey's answers, and followed as collections are finished. */
import type { PillarType } from '../../src/defines';
import { newId } from '../../src/utils/newId';
import type { SurveyRecord } from '../records';

import type { Catalogue } from './catalogue';
import { resultsOf } from './surveyResults';
import type { Answers, Results } from './surveyResults';

/**
 * A path is a plain document: besides the named members it carries keys built from survey and
 * pillar names, such as results-<survey id> and xp-<pillar>, which the index signature allows.
 */
export type GrowthPath = {
  id: string;
  index: number;
  displayName: string;
  collections: string[];
  finishedCollections?: string[];
  /**
   * The collections that each survey brought in, by survey id; together they make up the path's
   * collections.
   */
  availableCollections: Record<string, string[]>;
  completedNextSurveys: string[];
  completedAt?: number;
  results: Results;
  /** The submissions that it was made from: one that is sent again is recognised by them. */
  submissions?: Record<string, number>;
  [more: string]: unknown;
};

const day = 24 * 3600_000;
const year = 365; // days
/**
 * Taken by position. From the fifth path on, the last name is used again.
 */
const names = ['Foundation', 'Momentum', 'Mastery', 'Horizon', 'Legacy'];
const goalItems = 4;
const weakItems = 2;
/**
 * A follow-up survey unlocks this many in all: one for the goal and the rest for the weak pillar.
 */
const unlockedItems = 2;

/** First what serves the goal, then what strengthens the weak side; each time the member's own level first. */
function choose(
  catalogue: Catalogue,
  results: Results,
  without: readonly string[],
  counts: [goal: number, weak: number],
) {
  // Only collections with filters and at least three items can be offered, and none that the
  // caller excludes.
  const offered = catalogue
    .allGroups()
    .filter(
      ({ id, type, filters, itemIds }) =>
        type === 'collection' && filters && itemIds.length > 2 && !without.includes(id),
    );
  // Shared by both calls of take, so a collection picked for the goal is not picked again when the
  // weak pillar is the same one.
  const chosen: string[] = [];
  const take = (pillar: PillarType, count: number) => {
    const { expertiseType } = results.pillars[pillar];
    const fits = offered.filter(({ id, pillarType }) => pillarType === pillar && !chosen.includes(id));
    const own = fits.filter(({ pillarExpertise }) => pillarExpertise === expertiseType);
    // The set puts those of the member's level first and drops their second appearance. With own B
    // and fits A, B, C, a count of 2 gives B, A. Too few matches simply give a shorter list.
    chosen.push(...[...new Set([...own, ...fits])].slice(0, count).map(({ id }) => id));
  };
  take(results.bigGoal.pillarType, counts[0]);
  take(results.weakPillar, counts[1]);
  return chosen;
}

const template = (survey: SurveyRecord, recommendedCollections: string[]) => ({
  id: `template-${survey.id}`,
  name: 'Balanced growth',
  type: 'balanced',
  recommendedCollections,
  duration: year,
  scoreWeight: 1,
  recommendedItemsCount: recommendedCollections.length,
  xpMultiplier: 10,
  xpMaximum: 100,
  scoreMaximum: 10,
});

/**
 * Flattens the results into top-level members of the path, two for each pillar.
 */
const pillarMembers = ({ pillars }: Results) =>
  Object.fromEntries(
    Object.values(pillars).flatMap(({ pillarType, xp, expertiseType }) => [
      [`xp-${pillarType}`, xp],
      [`expertise-${pillarType}`, expertiseType],
    ]),
  );

/**
 * Without a next survey all three members are undefined. Spread over an older path, they thereby
 * clear the survey that was announced before.
 */
const nextSurvey = ({ nextSurveyId, nextSurveyAfterDays = 90 }: SurveyRecord, now: number) => ({
  nextSurveyId,
  nextSurveyType: nextSurveyId,
  nextSurveyDate: nextSurveyId && now + nextSurveyAfterDays * day,
});

/**
 * Recomputes everything that depends on the finished collections and returns a new path. Both ways
 * through applySurvey end here, so collections must already be final when it is called.
 */
export function withProgress(path: GrowthPath, finished: readonly string[], now: number): GrowthPath {
  // A collection once recorded as finished stays so, even if it is missing from the list passed
  // in. Filtering the path's own collections keeps their order and ignores finished ones from
  // elsewhere.
  const finishedCollections = path.collections.filter(
    (id) => finished.includes(id) || path.finishedCollections?.includes(id),
  );
  const { length } = path.collections;
  // An empty path is never done, though 0 of 0 would match.
  const isDone = length > 0 && finishedCollections.length === length;
  // The first completion time is kept on later calls, but cleared when newly unlocked collections
  // leave the path undone. Two of six finished give a percentage of 33.
  return {
    ...path,
    finishedCollections,
    progress: finishedCollections.length,
    progressTotal: length,
    progressPercentage: length ? Math.round((finishedCollections.length / length) * 100) : 0,
    completedAt: isDone ? (path.completedAt ?? now) : undefined,
  };
}

/**
 * startedAt identifies the submission: the same survey with the same start counts as sent again,
 * while now is the time of processing.
 */
type Submission = {
  survey: SurveyRecord;
  answers: Answers;
  startedAt: number;
  finished: string[];
  now: number;
};

/** The member's paths after a survey: one more, or the latest changed. */
export function applySurvey(
  catalogue: Catalogue,
  paths: readonly GrowthPath[],
  { survey, answers, startedAt, finished, now }: Submission,
): GrowthPath[] {
  const latest = paths.at(-1);
  // Only the latest path is compared. Without one the left side is undefined and can't equal a
  // number, so isRepeated also means that latest exists.
  const isRepeated = latest?.submissions?.[survey.id] === startedAt;
  // A follow-up survey changes the latest path. If there is none yet, it falls through and creates
  // the first one.
  if (latest && !survey.createsLearningPath) {
    // Sending a follow-up again must change nothing, or it would unlock further collections each
    // time.
    if (isRepeated) return [...paths];
    const results = resultsOf(survey, answers, latest.results);
    // Excluding the path's own collections as well as the finished ones makes sure that each
    // follow-up brings something new.
    const unlocked = choose(catalogue, results, [...latest.collections, ...finished], [1, unlockedItems - 1]);
    // The results member is carried over from the path as it was made; those of this survey go
    // under their own key. The next follow-up is therefore again worked out against the path's
    // first results.
    const changed: GrowthPath = {
      ...latest,
      ...pillarMembers(results),
      ...nextSurvey(survey, now),
      updateStatus: survey.nextSurveyId ? 'update' : 'surveysDone',
      collections: [...latest.collections, ...unlocked],
      availableCollections: { ...latest.availableCollections, [survey.id]: unlocked },
      completedNextSurveys: [...new Set([...latest.completedNextSurveys, survey.id])],
      submissions: { ...latest.submissions, [survey.id]: startedAt },
      [`template-${survey.id}`]: template(survey, unlocked),
      [`results-${survey.id}`]: results,
    };
    return [...paths.slice(0, -1), withProgress(changed, finished, now)];
  }

  // When the survey that made the latest path is sent again, that path is taken out and rebuilt in
  // its place. Its id is reused below, and since others is one shorter, index and name come out
  // the same.
  const others = isRepeated ? paths.slice(0, -1) : paths;
  const results = resultsOf(survey, answers);
  const collections = choose(catalogue, results, finished, [goalItems, weakItems]);
  // The dates and the choice of collections are made anew even for a repeated submission, from the
  // current time and the collections finished by then.
  const fresh: GrowthPath = {
    id: isRepeated ? latest.id : newId(),
    index: others.length,
    displayName: names[Math.min(others.length, names.length - 1)],
    durationDisplay: '12 months',
    surveyType: survey.type,
    updateStatus: 'create',
    startDate: now,
    endDate: now + year * day,
    collections,
    availableCollections: { [survey.id]: collections },
    nextSurveys: survey.nextSurveyId ? [survey.nextSurveyId] : [],
    completedNextSurveys: [],
    submissions: { [survey.id]: startedAt },
    template: template(survey, collections),
    results,
    ...pillarMembers(results),
    ...nextSurvey(survey, now),
  };
  // The input array is left untouched; callers have to store the returned one.
  return [...others, withProgress(fresh, finished, now)];
}
