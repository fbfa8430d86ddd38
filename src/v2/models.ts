/** What the redesigned interface's cards are drawn from. Adapters in `v2/lib` build them from the records. */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { PillarColor } from '@/v2/theme/pillarColors';

export type PollSummary = {
  /** The question. */
  q: string;
  total: number;
  opts: { label: string; sharePct: number }[];
};

export type SeedComment = { name: string; time: string; text: string; likes: number; color: string };

export type SessionCardModel = {
  color: PillarColor;
  /** The category line above the title. */
  cat: string;
  headline: string;
  title: string;
  members: number;
  likes: number;
  comments: number;
  poll: PollSummary;
  /** Key takeaways. */
  takes: string[];
  cmts: SeedComment[];
  /** Only cards of real lessons have it. */
  realLesson?: Lesson;
  realContentGroupId?: string;
  /** Artwork in order of preference. */
  imageUrls?: string[];
  isDailyBacklog?: boolean;
};

export type FeedDaily = { lesson: Lesson; collection: ContentGroup; isFallback: boolean };

export type ExpertShort = {
  id?: string;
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
