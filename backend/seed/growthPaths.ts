/*
 * Expands short, hand-written descriptions of growth paths into full records of type `Fields`.
 * Each `Path` literal in `felixPaths` and `noraPath` goes through `growthPath`, which counts the
 * progress, turns day offsets into dates and divides the collections between a first and a later
 * survey. `results` and `template` build the nested parts. The points of a pillar feed its xp,
 * score and expertise alike, so these agree without being written three times.
 */
import {
  PILLAR_DISPLAYED_EXPERTISES,
  PILLAR_DISPLAYED_TYPES,
  PILLAR_EXPERTISES,
  PILLAR_TYPES,
  type PillarType,
} from '../../src/defines';
import type { Fields } from '../store';

import type { Days } from './days';

type Points = Record<PillarType, number>;

type Path = {
  id: string;
  name: string;
  index: number;
  /** Days, counted from today. */
  start: number;
  end: number;
  /**
   * The order counts: the first three become the template's recommendations, and the later survey
   * takes its share from the end.
   */
  collections: string[];
  /**
   * Compared with `collections` by length alone, so it has to hold ids from that list, without
   * repeats.
   */
  finished: string[];
  /** The last ones were unlocked by a later survey. */
  unlockedLater?: number;
  points: Points;
  /**
   * Strong, weak and support are written by hand, not worked out from `points`. In the paths below
   * the strong pillar has the most points and the weak one the fewest; whoever changes points has
   * to check these too.
   */
  strong: PillarType;
  weak: PillarType;
  support: PillarType;
  goal: { pillar: PillarType; goal: string; description: string; achieve: string };
  nextSurvey?: number;
};

/**
 * Both limits belong to the higher level: 39 points give the first expertise, 40 the second and 70
 * the third.
 */
const level = (points: number) => PILLAR_EXPERTISES[points >= 70 ? 2 : points >= 40 ? 1 : 0];
/**
 * Relies on both arrays listing the pillars in the same order.
 */
const shown = (pillar: PillarType) => PILLAR_DISPLAYED_TYPES[PILLAR_TYPES.indexOf(pillar)];

/**
 * A path with a later survey passes through here twice, and both results carry the same points.
 * The score is a tenth of the points, rounded: 34 becomes 3, 48 becomes 5.
 */
function results({ points, strong, weak, support, goal }: Path, surveyId: string): Fields {
  return {
    surveyId,
    surveyType: surveyId,
    strongPillar: strong,
    weakPillar: weak,
    supportPillar: support,
    pillars: Object.fromEntries(
      PILLAR_TYPES.map((pillar) => [
        pillar,
        {
          pillarType: pillar,
          pillarDisplayName: shown(pillar),
          expertiseType: level(points[pillar]),
          expertiseDisplayName: PILLAR_DISPLAYED_EXPERTISES[PILLAR_EXPERTISES.indexOf(level(points[pillar]))],
          score: Math.round(points[pillar] / 10),
          xp: points[pillar],
        },
      ]),
    ),
    bigGoal: {
      pillarType: goal.pillar,
      pillarName: shown(goal.pillar),
      goal: goal.goal,
      description: goal.description,
      pillarSetGoal: { description: goal.achieve, target: 'increase' },
      answers: { bigGoalFreeText: { responseKey: 'bigGoalFreeText-response-1', data: goal.description } },
    },
  };
}

const template = (id: string, recommendedCollections: string[]): Fields => ({
  id,
  name: 'Balanced growth',
  type: 'balanced',
  recommendedCollections,
  duration: 365,
  scoreWeight: 1,
  recommendedItemsCount: recommendedCollections.length,
  xpMultiplier: 10,
  xpMaximum: 100,
  scoreMaximum: 10,
});

function growthPath(days: Days, path: Path): Fields {
  const { id, name, index, start, end, collections, finished, unlockedLater = 0, points, nextSurvey } = path;
  // For 8 collections with 3 unlocked later this is 5: the first five go to `survey-first`, the
  // last three to `survey-next`. With 0 unlocked later it is the whole length, and the conditional
  // spreads below add nothing.
  const split = collections.length - unlockedLater;
  // An empty `collections` would count as done and make the percentage 0 / 0, so a path needs at
  // least one.
  const isDone = finished.length === collections.length;
  return {
    id,
    index,
    displayName: name,
    durationDisplay: '12 months',
    surveyType: 'survey-first',
    updateStatus: unlockedLater ? 'update' : 'create',
    startDate: days.at(start, 9),
    endDate: days.at(end, 9),
    completedAt: isDone ? days.at(end, 9) : undefined,
    collections,
    finishedCollections: finished,
    progress: finished.length,
    progressTotal: collections.length,
    progressPercentage: Math.round((finished.length / collections.length) * 100),
    nextSurveys: ['survey-next'],
    completedNextSurveys: unlockedLater ? ['survey-next'] : [],
    nextSurveyId: nextSurvey === undefined ? undefined : 'survey-next',
    nextSurveyType: nextSurvey === undefined ? undefined : 'survey-next',
    nextSurveyDate: nextSurvey === undefined ? undefined : days.at(nextSurvey, 9),
    availableCollections: {
      'survey-first': collections.slice(0, split),
      ...(unlockedLater && { 'survey-next': collections.slice(split) }),
    },
    template: template('template-balanced', collections.slice(0, 3)),
    results: results(path, 'survey-first'),
    ...(unlockedLater && {
      'template-survey-next': template('template-balanced-next', collections.slice(split)),
      'results-survey-next': results(path, 'survey-next'),
    }),
    ...Object.fromEntries(PILLAR_TYPES.map((pillar) => [`xp-${pillar}`, points[pillar]])),
    ...Object.fromEntries(PILLAR_TYPES.map((pillar) => [`expertise-${pillar}`, level(points[pillar])])),
  };
}

/**
 * Both ends are included: 4 to 11 gives eight ids, `momentum-04` to `momentum-11`.
 */
const momentum = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => `momentum-${String(from + index).padStart(2, '0')}`);

/**
 * `as const` keeps the pillar a literal type; as a plain string it would not fit `PillarType`.
 */
const savings = {
  pillar: 'financial',
  goal: 'Save my first $100K',
  description: 'By the time Ella starts school, a year of our life is paid for in advance.',
  achieve: 'Put aside a tenth of every month',
} as const;

/** Collections that Felix has behind him; his finished lessons follow from them. */
export const felixFinished = ['path-evenings', 'course-energy', 'course-drafts'];

/**
 * The three paths follow each other without a gap or an overlap: one ends at day -379, the next
 * starts at -378. The second has 7 of 8 collections finished, which shows as 88 percent and leaves
 * `completedAt` undefined although its end has passed. The third has its next survey at -1, so
 * that date was yesterday.
 */
export const felixPaths = (days: Days): Fields[] => [
  growthPath(days, {
    id: 'growth-foundation',
    name: 'Foundation',
    index: 0,
    start: -744,
    end: -379,
    collections: momentum(4, 11),
    finished: momentum(4, 11),
    points: { financial: 34, emotional: 48, intellectual: 61, physical: 30, relationship: 52 },
    strong: 'intellectual',
    weak: 'physical',
    support: 'relationship',
    goal: savings,
  }),
  growthPath(days, {
    id: 'growth-momentum',
    name: 'Momentum',
    index: 1,
    start: -378,
    end: -100,
    collections: [...momentum(12, 18), 'course-kind-no'],
    finished: momentum(12, 18),
    points: { financial: 47, emotional: 55, intellectual: 82, physical: 38, relationship: 57 },
    strong: 'intellectual',
    weak: 'physical',
    support: 'emotional',
    goal: savings,
  }),
  growthPath(days, {
    id: 'growth-mastery',
    name: 'Mastery',
    index: 2,
    start: -99,
    end: 266,
    collections: [
      ...['path-evenings', 'path-doors', 'path-decisions', 'course-energy', 'course-drafts'],
      ...['course-fridays', 'bundle-shelf', 'daily-sessions'],
    ],
    finished: felixFinished,
    unlockedLater: 3,
    points: { financial: 62, emotional: 58, intellectual: 100, physical: 44, relationship: 60 },
    strong: 'intellectual',
    weak: 'physical',
    support: 'financial',
    goal: savings,
    nextSurvey: -1,
  }),
];

/**
 * One of three collections is finished, so the progress is 33 percent. Without `unlockedLater` the
 * record has the status `create` and one set of results.
 */
export const noraPath = (days: Days) =>
  growthPath(days, {
    id: 'growth-steady',
    name: 'Steady',
    index: 0,
    start: -60,
    end: 305,
    collections: ['course-energy', 'path-money', 'course-calm'],
    finished: ['course-energy'],
    points: { financial: 58, emotional: 46, intellectual: 60, physical: 42, relationship: 64 },
    strong: 'relationship',
    weak: 'physical',
    support: 'financial',
    goal: {
      pillar: 'physical',
      goal: 'Improve Fitness',
      description: 'Climb to the lighthouse with my father without stopping.',
      achieve: 'Walk for ten minutes every day',
    },
    nextSurvey: 30,
  });
