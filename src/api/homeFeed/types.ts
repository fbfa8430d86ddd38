import type { ContentGroup } from '@/api/contentGroup/types';
import type { JournalQuestion } from '@/api/journal/types';
import type { Lesson } from '@/api/lessons/types';
import type { ExpertVideo, FeedDaily } from '@/v2/models';

/** What the first answer of the feed is made of. A section may fail while the others stand. */
export const HOME_FEED_BOOTSTRAP_SECTIONS = [
  'daily',
  'unreadSessions',
  'topRankedSessions',
  'newLessons',
  'recentlyPlayed',
  'expertVideos',
  'reflections',
] as const;
export type HomeFeedSection = (typeof HOME_FEED_BOOTSTRAP_SECTIONS)[number];

export type FeedReflection = JournalQuestion & { replyCount?: number };

export type HomeFeedSections = {
  /** Nothing when there is no daily session. */
  daily?: FeedDaily;
  unreadSessions: Lesson[];
  topRankedSessions: Lesson[];
  newLessons: ContentGroup[];
  recentlyPlayed: ContentGroup[];
  expertVideos: ExpertVideo[];
  reflections: FeedReflection[];
};

export type HomeFeedBootstrap = HomeFeedSections & {
  generatedAt?: unknown;
  failedSections: HomeFeedSection[];
};
