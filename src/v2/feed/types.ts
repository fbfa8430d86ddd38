import type { PlayContext } from '@/api/contentGroup/types';
import type { ExpertVideo } from '@/api/homeFeed/types';
import type { Lesson } from '@/api/lessons/types';
import type { DrawerMode } from '@/contexts/ShellContext';
import type { RealReflection } from '@/v2/lib/realReflection';
import type { DiagnosticState } from '@/v2/diagnostic/types';
import type { SessionCardModel } from '@/v2/lib/sessionCards';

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

/** Brings a card of the feed into view; `n` tells one request from the next. */
export type FocusRequest = { target: 'today' | 'poll'; n: number };

export type ForYouScreenProps = DiagnosticState & {
  onPressPlay: (card: SessionCardModel) => void;
  onFeedSessionsChange: (lessons: Lesson[]) => void;
  onOpenDrawer: (mode: DrawerMode) => void;
  onPressDiagnostic: () => void;
  onPressRetakeDiagnostic: () => void;
  onPressAvatar: () => void;
  onHeaderLayoutHeight: (height: number) => void;
  isBookmarked: (title: string) => boolean;
  onToggleBookmark: (title: string) => void;
  onBookmarkFly: () => void;
  /** The time of the last bookmark that flew to the avatar. */
  avatarPulseKey?: number;
  /** Grows each time the feed shows again. */
  homeSweepKey: number;
  drawer?: DrawerMode;
  isActive: boolean;
  onOpenExpertCourse: (expert: ExpertVideo) => void;
  onPlayExpertLesson: (lesson: Lesson, context?: PlayContext) => void;
  focusRequest?: FocusRequest;
  onConsumeFocus: () => void;
};
