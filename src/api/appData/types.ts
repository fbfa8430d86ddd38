import type { ContentGroup } from '@/api/contentGroup/types';
import type { JournalTabData } from '@/api/journal/types';
import type { LearningPath, RawLearningPath } from '@/api/learningPath/types';
import type { Survey } from '@/api/surveys/types';

export type Pagination = {
  size?: number;
  offset?: number;
  canLoadMore?: boolean;
  returnedLastPage?: boolean;
  [key: string]: unknown;
};

/** One section of a tab. By `type`, `list` holds groups, notes or raw items. */
export type TabSection<Item = any, Data = any> = {
  type: string;
  key: string;
  title?: string;
  description?: string;
  tags?: string[];
  list?: Item[];
  data?: Data;
  /** How many items the answer held, invalid ones too. */
  initialListLength?: number;
  sortIndex?: number;
  hidden?: boolean;
  pagination?: Pagination;
  style?: { cellType?: string };
  seeAllConfig?: { cellType?: string; title?: string };
  sectionVisibleItems?: number;
  forceSeeAll?: boolean;
  placeholderText?: string;
  totalPlays?: number;
  showInLoop?: boolean;
  showAuthorCategoriesOrderTab?: boolean;
  authorCategories?: { id: string; name: string }[];
};

export type SurveyStatus = 'notStarted' | 'inProgress' | 'completed';

export type LearningPathSectionData = {
  /** The survey on offer; null when there is none. */
  survey?: Survey | null;
  initialSurveyStatus?: SurveyStatus;
  nextSurveyStatus?: SurveyStatus;
  nextSurveyDate?: number | string | null;
  nextSurveyId?: string | null;
  nextSurveyType?: string | null;
  learningPath?: LearningPath;
  /** As sent, times in milliseconds. */
  learningPaths?: RawLearningPath[];
  latestLearningPathId?: string;
  currentLearningPath?: RawLearningPath;
};

export type LearningPathSection = TabSection<ContentGroup, LearningPathSectionData>;

/** The tabs of the older interface, as the backend lays them out for the member. */
export type AppConfiguration = {
  tabs: Record<string, { sortIndex: number; sections: TabSection[] }>;
  learningPath?: LearningPathSection;
  journalTab?: TabSection<never, JournalTabData>;
  todaysPicks?: TabSection<ContentGroup>;
};
