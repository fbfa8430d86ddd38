import type { MeasurementUnitChoice } from '@/api/surveys/types';
import type { PillarExpertise, PillarType } from '@/defines';

/** The direction of the big goal's pillar target. */
export const BIG_GOAL_TARGET_TYPE = ['increase', 'decrease', 'maintain'] as const;
/** What the last survey did to the path. */
export const UPDATE_STATUS_TYPE = ['create', 'update', 'surveysDone'] as const;

export type BigGoalAnswer = {
  responseKey: string;
  data: string;
  displayText?: string | null;
  measurementUnit?: MeasurementUnitChoice | null;
};

export type BigGoal = {
  pillarName: string;
  pillarType: PillarType;
  goal: string;
  description: string;
  pillarSetGoal?: { description: string; target: (typeof BIG_GOAL_TARGET_TYPE)[number] };
  answers: Record<string, BigGoalAnswer>;
};

export type PillarResult = {
  pillarDisplayName: string;
  pillarType: PillarType;
  expertiseDisplayName: string;
  expertiseType: PillarExpertise;
  score: number;
  xp: number;
};

export type LearningPathResults = {
  surveyType: string;
  surveyId: string;
  strongPillar: PillarType;
  weakPillar: PillarType;
  supportPillar: PillarType;
  pillars: Record<string, PillarResult>;
  bigGoal?: BigGoal;
};

export type LearningPathTemplate = {
  id: string;
  name: string;
  type: string;
  recommendedCollections: string[];
  duration: number;
  scoreWeight: number;
  recommendedItemsCount: number;
  xpMultiplier: number;
  xpMaximum: number;
  scoreMaximum: number;
};

/** How the year's results compare with those before. */
export type YearlyProgress = {
  previousPillarStrong?: string;
  previousPillarWeak?: string;
  previousBgPillar?: string;
  previousBgGoal?: string;
  previousBgICanAchieve?: string;
  latestBgTrend?: string;
};

type PillarFigures = { [P in PillarType as `expertise-${P}`]: PillarExpertise } & {
  [P in PillarType as `xp-${P}`]: number;
};

/** A growth path as the backend stores it: the plan made of a survey's results. Times in milliseconds. */
export type RawLearningPath = PillarFigures & {
  id: string;
  /** The path's place among the member's paths. */
  index: number;
  displayName: string;
  durationDisplay: string;
  surveyType: string;
  collections: string[];
  finishedCollections?: string[] | null;
  progress: number;
  progressTotal: number;
  progressPercentage: number;
  startDate: number;
  endDate: number;
  completedAt?: number | null;
  nextSurveyDate?: number | null;
  nextSurveyId?: string | null;
  nextSurveyType?: string | null;
  nextSurveys: string[];
  completedNextSurveys: string[];
  nextYearPrefilled?: string[] | null;
  nextYearSurvey?: string | null;
  updateStatus: (typeof UPDATE_STATUS_TYPE)[number];
  results?: LearningPathResults;
  template?: LearningPathTemplate;
  yearlyProgress?: YearlyProgress;
  /** By survey: the collections that it unlocked. */
  availableCollections?: Record<string, string[]>;
  /** What later surveys found, and what they recommend. */
  [results: `results-${string}`]: LearningPathResults | undefined;
  [template: `template-${string}`]: LearningPathTemplate | undefined;
};

export type LearningPath = Omit<
  RawLearningPath,
  'startDate' | 'endDate' | 'completedAt' | 'finishedCollections'
> & {
  startDate: Date;
  endDate: Date;
  completedAt?: Date;
  finishedCollections: string[];
};
