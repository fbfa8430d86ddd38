/** Growth paths: made of a survey's answers, and followed as collections are finished. */
import {
  PILLAR_DISPLAYED_EXPERTISES,
  PILLAR_DISPLAYED_TYPES,
  PILLAR_EXPERTISES,
  PILLAR_TYPES,
} from '../../src/defines';
import type { PillarExpertise, PillarType } from '../../src/defines';
import { newId } from '../../src/utils/newId';
import type { SurveyRecord } from '../records';

import type { Catalogue } from './catalogue';
import { questionsOf } from './surveys';
import type { Answers } from './surveys';

type PillarResult = {
  pillarType: PillarType;
  pillarDisplayName: string;
  expertiseType: PillarExpertise;
  expertiseDisplayName: string;
  score: number;
  xp: number;
};

type Results = {
  surveyId: string;
  surveyType: string;
  strongPillar: PillarType;
  weakPillar: PillarType;
  supportPillar: PillarType;
  pillars: Record<string, PillarResult>;
  bigGoal: {
    pillarType: PillarType;
    pillarName: string;
    goal: string;
    description: string;
    pillarSetGoal: { description: string; target: 'increase' | 'decrease' | 'maintain' };
    answers: Record<string, { responseKey: string; data: string }>;
  };
};

export type GrowthPath = {
  id: string;
  index: number;
  displayName: string;
  collections: string[];
  finishedCollections?: string[];
  availableCollections: Record<string, string[]>;
  completedNextSurveys: string[];
  completedAt?: number;
  results: Results;
  /** Which submissions made it, so that one sent again is known. */
  submissions?: Record<string, number>;
  [more: string]: unknown;
};

const day = 24 * 3600_000;
const year = 365; // days
const names = ['Foundation', 'Momentum', 'Mastery', 'Horizon', 'Legacy'];
const goalItems = 4;
const weakItems = 2;
const unlockedItems = 2;

const displayed = (pillar: PillarType) => PILLAR_DISPLAYED_TYPES[PILLAR_TYPES.indexOf(pillar)];
const isPillar = (value: unknown): value is PillarType => PILLAR_TYPES.includes(value as PillarType);

function pillarResult(pillar: PillarType, score: number, before?: PillarResult): PillarResult {
  // Experience is never taken away again.
  const xp = Math.max(score * 10, before?.xp ?? 0);
  const place = xp >= 70 ? 2 : xp >= 40 ? 1 : 0;
  return {
    pillarType: pillar,
    pillarDisplayName: displayed(pillar),
    expertiseType: PILLAR_EXPERTISES[place],
    expertiseDisplayName: PILLAR_DISPLAYED_EXPERTISES[place],
    score,
    xp,
  };
}

/** Reads the answers as the survey's own questions explain them. */
function resultsOf(survey: SurveyRecord, answers: Answers, before?: Results): Results {
  const questions = questionsOf(survey);
  const given = questions.flatMap(({ key, type, extraData, responses = [] }) => {
    const [responseKey, answer] = Object.entries(answers[key] ?? {}).find(([, { data }]) => data) ?? [];
    const option = responses
      .flatMap(({ options = [] }) => options)
      .find(({ value }) => value === answer?.data);
    const data = answer?.data;
    return responseKey && typeof data === 'string'
      ? [{ key, type, extraData, responseKey, data, text: option?.text }]
      : [];
  });

  const scores = Object.fromEntries(
    PILLAR_TYPES.map((pillar) => {
      const picked = Number(given.find(({ extraData }) => extraData?.pillar === pillar)?.data);
      return [pillar, picked >= 1 && picked <= 10 ? picked : (before?.pillars[pillar]?.score ?? 5)];
    }),
  ) as Record<PillarType, number>;
  const byScore = [...PILLAR_TYPES].sort((a, b) => scores[b] - scores[a]);

  const goals = given.filter(({ type }) => type === 'bigGoal');
  const pillarType = goals.map(({ data }) => data).find(isPillar) ?? before?.bigGoal.pillarType ?? byScore[4];
  const chosen = goals.find(({ data, text }) => text && !isPillar(data));
  const words = goals.find(({ text }) => !text)?.data;
  const goal =
    (before ? before.bigGoal.goal : chosen?.text) ?? `Grow in my ${displayed(pillarType).toLowerCase()} life`;
  return {
    surveyId: survey.id,
    surveyType: survey.type,
    strongPillar: byScore[0],
    supportPillar: byScore[1],
    weakPillar: byScore[4],
    pillars: Object.fromEntries(
      PILLAR_TYPES.map((pillar) => [pillar, pillarResult(pillar, scores[pillar], before?.pillars[pillar])]),
    ),
    bigGoal: {
      pillarType,
      pillarName: displayed(pillarType),
      goal,
      description: words ?? before?.bigGoal.description ?? goal,
      pillarSetGoal: { description: goal, target: 'increase' },
      answers: {
        ...before?.bigGoal.answers,
        ...Object.fromEntries(goals.map(({ key, responseKey, data }) => [key, { responseKey, data }])),
      },
    },
  };
}

/** First what serves the goal, then what strengthens the weak side; each time the member's own level first. */
function choose(
  catalogue: Catalogue,
  results: Results,
  without: readonly string[],
  counts: [goal: number, weak: number],
) {
  const offered = catalogue
    .allGroups()
    .filter(
      ({ id, type, filters, itemIds }) =>
        type === 'collection' && filters && itemIds.length > 2 && !without.includes(id),
    );
  const chosen: string[] = [];
  const take = (pillar: PillarType, count: number) => {
    const { expertiseType } = results.pillars[pillar];
    const fits = offered.filter(({ id, pillarType }) => pillarType === pillar && !chosen.includes(id));
    const own = fits.filter(({ pillarExpertise }) => pillarExpertise === expertiseType);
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

const pillarMembers = ({ pillars }: Results) =>
  Object.fromEntries(
    Object.values(pillars).flatMap(({ pillarType, xp, expertiseType }) => [
      [`xp-${pillarType}`, xp],
      [`expertise-${pillarType}`, expertiseType],
    ]),
  );

const nextSurvey = ({ nextSurveyId, nextSurveyAfterDays = 90 }: SurveyRecord, now: number) => ({
  nextSurveyId,
  nextSurveyType: nextSurveyId,
  nextSurveyDate: nextSurveyId && now + nextSurveyAfterDays * day,
});

export function withProgress(path: GrowthPath, finished: readonly string[], now: number): GrowthPath {
  const finishedCollections = path.collections.filter(
    (id) => finished.includes(id) || path.finishedCollections?.includes(id),
  );
  const { length } = path.collections;
  const isDone = length > 0 && finishedCollections.length === length;
  return {
    ...path,
    finishedCollections,
    progress: finishedCollections.length,
    progressTotal: length,
    progressPercentage: length ? Math.round((finishedCollections.length / length) * 100) : 0,
    completedAt: isDone ? (path.completedAt ?? now) : undefined,
  };
}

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
  const isRepeated = latest?.submissions?.[survey.id] === startedAt;
  if (latest && !survey.createsLearningPath) {
    if (isRepeated) return [...paths];
    const results = resultsOf(survey, answers, latest.results);
    const unlocked = choose(catalogue, results, [...latest.collections, ...finished], [1, unlockedItems - 1]);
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

  const others = isRepeated ? paths.slice(0, -1) : paths;
  const results = resultsOf(survey, answers);
  const collections = choose(catalogue, results, finished, [goalItems, weakItems]);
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
  return [...others, withProgress(fresh, finished, now)];
}
