import type { RawLearningPath, LearningPath } from '@/api/learningPath/types';
import type { Survey } from '@/api/surveys/types';

export type Pagination = {
  size?: number;
  offset?: number;
  canLoadMore?: boolean;
  returnedLastPage?: boolean;
  [key: string]: unknown;
};

/** One section of a tab. `list` holds groups, notes or raw items, by `type`. */
export type TabSection<Item = any, Data = any> = {
  type: string;
  key: string;
  title?: string;
  list?: Item[];
  data?: Data;
  initialListLength?: number;
  sortIndex?: number;
  hidden?: boolean;
  pagination?: Pagination;
  style?: { cellType?: string };
  [key: string]: any;
};

export type LearningPathSectionData = {
  survey?: Survey | null;
  learningPath?: LearningPath;
  learningPaths?: RawLearningPath[];
  latestLearningPathId?: string;
  currentLearningPath?: RawLearningPath;
  nextSurveyDate?: number | string | null;
  initialSurveyStatus?: string;
  nextSurveyStatus?: string;
  [key: string]: any;
};

export type LearningPathSection = TabSection<any, LearningPathSectionData>;

/** The tabs of the older interface, as the backend lays them out for the member. */
export type AppConfiguration = {
  tabs: Record<string, { sortIndex: number; sections: TabSection[] }>;
  learningPath?: LearningPathSection;
  journalTab?: TabSection;
  todaysPicks?: TabSection;
};
