import type { PlayContext } from '@/api/contentGroup/types';
import type { ExpertVideo } from '@/api/homeFeed/types';
import type { Lesson } from '@/api/lessons/types';
import type { DrawerMode } from '@/contexts/ShellContext';
import type { DiagnosticState } from '@/v2/diagnostic/types';
import type { SessionCardModel } from '@/v2/models';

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
  isDrawerOpen: boolean;
  isActive: boolean;
  onOpenExpertCourse: (expert: ExpertVideo) => void;
  onPlayExpertLesson: (lesson: Lesson, context?: PlayContext) => void;
  focusRequest?: FocusRequest;
  onConsumeFocus: () => void;
};
