/** What the redesigned interface's cards are drawn from. Adapters in `v2/lib` build them from the records. */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { ExpertVideo } from '@/api/homeFeed/types';
import type { Lesson } from '@/api/lessons/types';
import type { MentorCardModel } from '@/contexts/ShellContext';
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
  /** The group itself, where the card's source held it. */
  realContentGroup?: ContentGroup;
  /** Artwork in order of preference. */
  imageUrls?: string[];
  isDailyBacklog?: boolean;
};

/** A question of the feed with its quote. Answers go to the journal. */
export type RealReflection = {
  key: string;
  quote?: string;
  quoteAuthor?: string;
  prompt: string;
  savedAnswer?: string;
  replyCount?: number;
};

/** The list of sessions that a card of the feed came from. */
export type PoolSource = 'unread' | 'newLessons' | 'recentlyPlayed' | 'topRanked';

export type FeedItem =
  | {
      type: 'session';
      /** Its place among the sessions of the feed. */
      index: number;
      card: SessionCardModel;
      /** Today's session; it belongs to no pool. */
      isTop: boolean;
      poolSource?: PoolSource;
    }
  | { type: 'diagnostic' }
  | { type: 'expert'; expert: ExpertVideo }
  | { type: 'reflection'; reflection: RealReflection }
  | { type: 'loading'; slot: 'session' | 'expert' | 'reflection' }
  | { type: 'noDailySession' };

export type BoardRosterEntry = {
  name: string;
  photo?: string;
  /** Initials, shown without a picture. */
  mono: string;
  ring?: string;
  why?: string;
  learnFrom?: string;
  out: string;
  course: string;
  realAuthorId: string;
  courseContentGroupId: string;
  lessonCount: number;
  finishedCount: number;
  nextLessonId?: string;
};

export type BoardGroupModel = {
  id: string;
  title: string;
  sub: string;
  total: number;
  opened: string;
  done: number;
  desc: string;
  goalT: string;
  goalD: string;
  roster: BoardRosterEntry[];
};

export type ContinueWatchingCardModel = {
  mentorIndex: number;
  pct: number;
  lessonsLeft: string;
  completed: boolean;
  realMentor: MentorCardModel;
  realContentGroupId: string;
  realLessonId: string;
  realLesson?: Lesson;
  realLessonNumber?: number;
};

export type PathCardModel = {
  name: string;
  color: PillarColor;
  goal?: string;
  done: number;
  learn: string[];
  lessons: string[];
  contentGroupId: string;
  realLessons: Lesson[];
  lessonProgressPct: number[];
  lessonDone: boolean[];
  memberCount?: number;
  joinedThisWeek?: number;
  realCollection: ContentGroup;
};

/** Something that the member keeps: a favourite lesson, or a collection or bundle. */
export type MyListItem = {
  title: string;
  color: PillarColor;
  meta: string;
  /** What a press plays. */
  realLesson?: Lesson;
  /** Absent when it was saved before times were kept. */
  savedAt?: number;
  /** Its place in the profile, where later ones stand behind; −1 for one that is not there. */
  order: number;
  lessonId?: string;
  contentGroupId?: string;
  contentGroup?: ContentGroup;
  imageUrl?: string;
};

export type MyListEntry = MyListItem & { kind: 'session' | 'path' | 'expert' | 'course' };
