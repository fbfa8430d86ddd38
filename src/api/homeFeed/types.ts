import type { ContentGroup } from '@/api/contentGroup/types';
import type { JournalQuestion } from '@/api/journal/types';
import type { Lesson } from '@/api/lessons/types';

export type FeedDaily = { lesson: Lesson; collection: ContentGroup; isFallback: boolean };

export type ExpertShort = {
  id?: string;
  title?: string;
  durationSeconds?: number;
  videoUrl: string;
  thumbnailUrl?: string;
  videoUrlExpiresAt?: number;
};

/** A mentor with a short video on the feed. */
export type ExpertVideo = {
  authorId: string;
  name: string;
  imagePath?: string;
  totalPlays?: number;
  lesson: Lesson;
  short: ExpertShort;
  [key: string]: unknown;
};

export type BonusClip = {
  id: string;
  authorId: string;
  type: 'qa' | 'short';
  title: string;
  durationSeconds: number;
  order: number;
  thumbnailUrl?: string;
  videoUrl?: string;
};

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
