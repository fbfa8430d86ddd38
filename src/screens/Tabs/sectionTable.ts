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
import { ContentGroupsLoop } from './sections/ContentGroupsLoop';
import { MissedSessionsStack } from './sections/MissedSessionsStack';
import { TodaysPicks } from './sections/TodaysPicks';
import { TrendingCommunities } from './sections/TrendingCommunities';
import { TrendingTopics } from './sections/TrendingTopics';
import { WeeklyStrategicRepsSection } from './sections/WeeklyStrategicRepsSection';
import { toCome } from './toCome';
import type { SectionProps } from './types';

type Row = {
  body: ComponentType<SectionProps>;
  /** Without it the body serves every section of its type. */
  when?: (section: TabSection) => boolean;
};

const groupLists: readonly Row[] = [
  {
    body: ContentGroupsWithRows,
    when: ({ style }) => !!getContentGroupStyle(style).columnsPerRow,
  },
  { body: ContentGroupsLoop, when: ({ showInLoop }) => !!showInLoop },
  { body: ContentGroups },
];

/** Which body draws a section, by its type: the first row that fits. Sections without one draw nothing. */
const sectionTable: Record<string, readonly Row[]> = {
  stats: [{ body: toCome('Stats') }],
  learningPathProgress: [{ body: LearningPathProgressSection }],
  learningPath: [
    { body: LearningPathSection, when: ({ data }) => !!data?.learningPaths?.length },
    { body: SurveySection, when: ({ data }) => !!data?.survey },
  ],
  notes: [{ body: toCome('Notes') }],
  todaysPicks: [{ body: TodaysPicks }],
  userMissedSessions: [{ body: MissedSessionsStack }],
  userPaths: [{ body: LearningPathCarouselSection }],
  updateData: [{ body: toCome('Update card'), when: ({ data }) => !!data?.shouldUpdate }],
  collectionSection: [{ body: toCome('Collection lessons') }],
  userNewLessons: [{ body: toCome('New lessons') }],
  goalBasedCollections: groupLists,
  trendingAuthors: groupLists,
  collectionList: groupLists,
  bundleList: groupLists,
  goalsList: groupLists,
  dailyKeloSessions: [{ body: ContentGroups }],
  recentlyPlayed: [{ body: toCome('Recently played') }],
  recentlyPlayedAuthors: [{ body: toCome('Recently played mentors') }],
  savedContentGroups: [{ body: toCome('Saved groups') }],
  favorites: [{ body: toCome('Saved lessons') }],
  downloads: [{ body: toCome('Downloads') }],
  journal: [{ body: JournalHomeSection }],
  journalTab: [{ body: JournalTabSection }],
  collectionListMore: [{ body: toCome('More collections') }],
  trendingCommunities: [{ body: TrendingCommunities }],
  trendingTopics: [{ body: TrendingTopics }],
  weeklyStrategicReps: [{ body: WeeklyStrategicRepsSection }],
};

export const sectionRow = (section: TabSection) =>
  sectionTable[section.type]?.find(({ when }) => !when || when(section));
