/** What the redesigned shell hands to its screens. None of them has a route: they call back instead of navigating. */
import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import type { DiagnosticSubmission } from '@/api/diagnostic/types';
import type { Lesson } from '@/api/lessons/types';
import type { DrawerMode, ProfileTarget, ReflectionsRequest } from '@/contexts/ShellContext';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import type { ExpertVideo, MentorCardModel, MyListEntry, PathCardModel, SessionCardModel } from './models';
import type { ColorScheme } from '@/v2/theme/palettes';

export type OnToast = (text: string) => void;

/** Brings a card of the feed into view; `n` tells one request from the next. */
export type FocusRequest = { target: 'today' | 'poll'; n: number };

/** The state of the five-pillar diagnostic that the feed's and the profile's cards show. */
export type DiagnosticState = {
  diagScores?: DiagnosticScores;
  diagLatestAt?: number;
  canRetakeDiag: boolean;
  diagInProgress: boolean;
  diagAnsweredCount: number;
  diagQuestionCount: number;
};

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

export type PlaySessionByTitle = (
  title: string,
  color?: string,
  lesson?: Lesson,
  context?: PlayContext,
) => void;

export type PlayRealLesson = (
  contentGroupId: string,
  lessonId: string,
  lesson?: Lesson,
  context?: PlayContext,
) => void;

export type PathsScreenProps = {
  onToast: OnToast;
  onPlayLesson: PlaySessionByTitle;
  selectedPath?: PathCardModel;
  selectedOutcome?: any;
  onConsumeSelectedPathName: () => void;
  /** Above 0: open the list of all paths. */
  openAllRequest: number;
  onConsumeOpenAll: () => void;
  autoplayPathKey?: string;
  onConsumeAutoplay: () => void;
};

export type MentorsScreenProps = {
  onToast: OnToast;
  onPlayExpertVideo: (youtubeId: string) => void;
  onPlayRealLesson: PlayRealLesson;
  onPressAvatar: () => void;
};

export type JournalScreenProps = {
  onPlaySession: PlaySessionByTitle;
  onPressAvatar: () => void;
  onPressMonth: () => void;
  onPressMoreReflections: (request: ReflectionsRequest) => void;
};

export type NetworkScreenProps = { initialPostId?: string };

export type PlayerScreenProps = {
  card: SessionCardModel;
  /** Without a lesson the player shows the card alone. */
  realLesson?: Lesson;
  playContext?: PlayContext;
  onChangeLesson?: (
    lesson: Lesson,
    options?: { back?: boolean; clearContext?: boolean; contentGroup?: ContentGroup },
  ) => void;
  historyPrevLesson?: Lesson;
  playedLessonIds: ReadonlySet<string>;
  /** Only when the player was opened from the feed. */
  feedLessons?: Lesson[];
  onClose: (options?: { autoplayPaused?: boolean }) => void;
  initialAutoplayPaused: boolean;
  onOpenDiscussion?: (postId?: string) => void;
  onToast?: OnToast;
};

export type DiagnosticAnswer = number | null;

export type DiagnosticSurveyScreenProps = {
  initialAnswers: DiagnosticAnswer[];
  onAnswersChange: (answers: DiagnosticAnswer[]) => void;
  onBack: () => void;
  onFinish: (scores: DiagnosticScores) => void;
};

export type DiagnosticResultsScreenProps = {
  scores: DiagnosticScores;
  /** Newest first. */
  submissions: DiagnosticSubmission[];
  onToast: OnToast;
  onRetake: () => void;
  onDone: () => void;
  onOpenCourse: (mentor: MentorCardModel) => void;
  onSelectPath: (path: PathCardModel) => void;
  onPlayPath: (path: PathCardModel) => void;
};

export type ReflectionsFeedScreenProps = ReflectionsRequest & { onBack: () => void };

export type CourseDetailScreenProps = {
  mentor: MentorCardModel;
  initialMediaId?: string;
  onBack: () => void;
  onToast: OnToast;
  onPlayLesson: () => void;
  onPlayRealLesson: (lesson: Lesson, context?: PlayContext) => void;
};

/** An empty list may still be on its way, or may not have been read. */
export type MyListLoad = { isLoading: boolean; hasFailed: boolean; retry: () => void };

export type ProfileFlowProps = DiagnosticState & {
  initialTarget?: ProfileTarget;
  onPressDiagnostic: () => void;
  onPressRetake: () => void;
  onPlaySession: PlaySessionByTitle;
  scheme: ColorScheme;
  onClose: () => void;
  myList: readonly MyListEntry[];
  myListLoad: MyListLoad;
  onRemoveRealMyListItem: (contentGroupId: string) => void;
  onRemoveSessionFavorite: (lessonId: string) => void;
  onToast: OnToast;
  onOpenSavedGroup: (group: ContentGroup) => void;
};

export type StreakDrawerScreenProps = {
  isOpen: boolean;
  mode: DrawerMode;
  onChangeMode: (mode: DrawerMode) => void;
  onClose: () => void;
  /** The height of the feed's header, under which the drawer hangs. */
  anchorTop?: number;
  onToast: OnToast;
  onNavigateReq: (key: string) => void;
  diagScores?: DiagnosticScores;
  onViewDiagnosticReport: () => void;
};
