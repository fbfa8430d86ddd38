/*
 * Types the shared tab data, the learning path and survey lookups, and the calls that refresh or
 * clear the tabs. `tabsData` is required by its type, so its presence alone does not show that a
 * fetch has taken place.
 */
import { createContext } from 'react';

import type { AppConfiguration, LearningPathSection } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { RawLearningPath } from '@/api/learningPath/types';
import type { Survey } from '@/api/surveys/types';
import { later, no, nothing } from './defaults';

export type TabsDataContextValue = {
  tabsData: AppConfiguration;
  /** When the tabs were asked for; what they say of today holds for that day only. */
  fetchedAt?: number;
  isFetching: boolean;
  /** The latest fetch failed. Tabs that were held before stay. */
  hasFailed: boolean;
  refreshData: (reason: string, forced?: boolean) => Promise<void>;
  currentLearningPath?: RawLearningPath;
  latestLearningPathId?: string;
  learningPathSection?: LearningPathSection;
  /**
   * Needs just the `id`, so `{ id }` is enough where the full group is not at hand.
   */
  contentGroupIsInAnyLearningPath: (group: Pick<ContentGroup, 'id'>) => boolean;
  getContentGroupLearningPathIfExists: (group: Pick<ContentGroup, 'id'>) => RawLearningPath | undefined;
  getLatestAvailableSurveyData: () => Promise<Survey | undefined>;
  clearTabsData: () => void;
};

/**
 * `tabs` is an empty object, so reading a tab from it gives undefined instead of throwing.
 * `isFetching` and `hasFailed` are both false here, hence that pair does not mean loaded.
 */
export const tabsDataDefaults: TabsDataContextValue = {
  tabsData: { tabs: {} },
  fetchedAt: undefined,
  isFetching: false,
  hasFailed: false,
  refreshData: later,
  currentLearningPath: undefined,
  latestLearningPathId: undefined,
  learningPathSection: undefined,
  contentGroupIsInAnyLearningPath: no,
  getContentGroupLearningPathIfExists: nothing,
  getLatestAvailableSurveyData: later,
  clearTabsData: nothing,
};

export const TabsDataContext = createContext(tabsDataDefaults);
