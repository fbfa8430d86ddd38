/*
 * Maps the type of a backend section to the component that draws it. Each type has rows that are
 * tried in order, and a condition may pass a row over. The lookup returns the fitting row or
 * undefined, so it also tells whether a section is drawn at all, which HomeTab uses to find its
 * first visible one. A new type of section needs an entry in the table before it shows.
 */
import type { ComponentType } from 'react';

import type { TabSection } from '@/api/appData/types';
import { getContentGroupStyle } from '@/components/groups/getContentGroupStyle';
import { ContentGroups } from '@/components/sections/ContentGroups';
import { ContentGroupsWithRows } from '@/components/sections/ContentGroupsWithRows';
import { JournalTabSection } from '@/screens/Journal/day/JournalTabSection';
import { JournalHomeSection } from '@/screens/Journal/JournalHomeSection';
import { LearningPathCarouselSection } from '@/screens/LearningPath/carousel/LearningPathCarouselSection';
import { LearningPathProgressSection } from '@/screens/LearningPath/home/LearningPathProgressSection';
import { LearningPathSection } from '@/screens/LearningPath/home/LearningPathSection';
import { SurveySection } from '@/screens/LearningPath/home/SurveySection';
import { AccountStats } from './sections/AccountStats';
import { CollectionLessons } from './sections/CollectionLessons';
import { CollectionLessonsMore } from './sections/CollectionLessonsMore';
import { ContentGroupsLoop } from './sections/ContentGroupsLoop';
import { ManageDownloadsSection } from './sections/ManageDownloadsSection';
import { MissedSessionsStack } from './sections/MissedSessionsStack';
import { Notes } from './sections/Notes';
import { RecentlyPlayed } from './sections/RecentlyPlayed';
import { SavedContentGroups } from './sections/SavedContentGroups';
import { SavedLessons } from './sections/SavedLessons';
import { TodaysPicks } from './sections/TodaysPicks';
import { TrendingCommunities } from './sections/TrendingCommunities';
import { TrendingTopics } from './sections/TrendingTopics';
import { UpdateAppCard } from './sections/UpdateAppCard';
import { WeeklyStrategicRepsSection } from './sections/WeeklyStrategicRepsSection';
import type { SectionProps } from './types';

/**
 * One candidate for drawing a type. A row without a condition ends the search, so it belongs last
 * in its list.
 */
type Row = {
  /**
   * All bodies take the same props, so whoever renders one needn't know which it is.
   */
  body: ComponentType<SectionProps>;
  /** Without it the body serves every section of its type. */
  when?: (section: TabSection) => boolean;
};

/**
 * Shared by several types that list content groups. With showInLoop set and a style without
 * columns, the first row fails and ContentGroupsLoop draws the section; with columns as well,
 * ContentGroupsWithRows wins because it stands first. The last row takes whatever remains, so
 * these types don't go without a body.
 */
const groupLists: readonly Row[] = [
  {
    body: ContentGroupsWithRows,
    // Zero columns count like missing ones, and the search goes on to the next row.
    when: ({ style }) => !!getContentGroupStyle(style).columnsPerRow,
  },
  { body: ContentGroupsLoop, when: ({ showInLoop }) => !!showInLoop },
  { body: ContentGroups },
];

/** Which body draws a section, by its type: the first row that fits. Sections without one draw nothing. */
const sectionTable: Record<string, readonly Row[]> = {
  stats: [{ body: AccountStats }],
  learningPathProgress: [{ body: LearningPathProgressSection }],
  learningPath: [
    { body: LearningPathSection, when: ({ data }) => !!data?.learningPaths?.length },
    { body: SurveySection, when: ({ data }) => !!data?.survey },
  ],
  notes: [{ body: Notes }],
  todaysPicks: [{ body: TodaysPicks }],
  userMissedSessions: [{ body: MissedSessionsStack }],
  userPaths: [{ body: LearningPathCarouselSection }],
  updateData: [{ body: UpdateAppCard, when: ({ data }) => !!data?.shouldUpdate }],
  collectionSection: [{ body: CollectionLessons }],
  userNewLessons: [{ body: CollectionLessons }],
  goalBasedCollections: groupLists,
  trendingAuthors: groupLists,
  collectionList: groupLists,
  bundleList: groupLists,
  goalsList: groupLists,
  dailyKeloSessions: [{ body: ContentGroups }],
  recentlyPlayed: [{ body: RecentlyPlayed }],
  recentlyPlayedAuthors: [{ body: RecentlyPlayed }],
  savedContentGroups: [{ body: SavedContentGroups }],
  favorites: [{ body: SavedLessons }],
  downloads: [{ body: ManageDownloadsSection }],
  journal: [{ body: JournalHomeSection }],
  journalTab: [{ body: JournalTabSection }],
  collectionListMore: [{ body: CollectionLessonsMore }],
  trendingCommunities: [{ body: TrendingCommunities }],
  trendingTopics: [{ body: TrendingTopics }],
  weeklyStrategicReps: [{ body: WeeklyStrategicRepsSection }],
};

/**
 * An unknown type has no entry and gives undefined, as does a known one whose conditions all fail.
 * A learningPath section with an empty learningPaths list and a survey gets SurveySection; with
 * both filled, LearningPathSection wins, being first; with neither, nothing is drawn. The row
 * found is truthy, so this also serves as a predicate for find.
 */
export const sectionRow = (section: TabSection) =>
  sectionTable[section.type]?.find(({ when }) => !when || when(section));
