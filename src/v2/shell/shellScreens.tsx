/** The screens of the redesigned shell, each with its code apart. */
import { lazyScreen } from '@/device/waiting/lazyScreen';
import type { CourseDetailScreenProps } from '@/v2/course/types';
import type { DiagnosticResultsScreenProps, DiagnosticSurveyScreenProps } from '@/v2/diagnostic/types';
import type { ForYouScreenProps } from '@/v2/feed/types';
import type { StreakDrawerScreenProps } from '@/v2/growth/types';
import type { JournalScreenProps, ReflectionsFeedScreenProps } from '@/v2/journal/types';
import type { MentorsScreenProps } from '@/v2/mentors/types';
import type { NetworkScreenProps } from '@/v2/network/types';
import type { PathsScreenProps } from '@/v2/paths/types';
import type { PlayerScreenProps } from '@/v2/player/types';
import * as profileScreens from '@/v2/profile/profileScreens';
import type { ProfileFlowProps } from '@/v2/profile/types';

export const ForYouScreen = lazyScreen<ForYouScreenProps>(() => import('@/v2/feed/ForYouScreen'));
// Loaded at once, because the shell opens with the feed. If this fails, the error is shown when the screen is drawn.
ForYouScreen.fetch().catch(() => {});

export const PlayerScreen = lazyScreen<PlayerScreenProps>(() => import('@/v2/player/PlayerScreen'));
export const ProfileFlow = lazyScreen<ProfileFlowProps>(() => import('@/v2/profile/ProfileFlow'));
export const PathsScreen = lazyScreen<PathsScreenProps>(() => import('@/v2/paths/PathsScreen'));
export const MentorsScreen = lazyScreen<MentorsScreenProps>(() => import('@/v2/mentors/MentorsScreen'));
export const JournalScreen = lazyScreen<JournalScreenProps>(() => import('@/v2/journal/JournalScreen'));
export const NetworkScreen = lazyScreen<NetworkScreenProps>(() => import('@/v2/network/NetworkScreen'));

export const DiagnosticSurveyScreen = lazyScreen<DiagnosticSurveyScreenProps>(
  () => import('@/v2/diagnostic/DiagnosticSurveyScreen'),
);
export const DiagnosticResultsScreen = lazyScreen<DiagnosticResultsScreenProps>(
  () => import('@/v2/diagnostic/DiagnosticResultsScreen'),
);
export const ReflectionsFeedScreen = lazyScreen<ReflectionsFeedScreenProps>(
  () => import('@/v2/journal/ReflectionsFeedScreen'),
);
export const CourseDetailScreen = lazyScreen<CourseDetailScreenProps>(
  () => import('@/v2/course/CourseDetailScreen'),
);
export const StreakDrawerScreen = lazyScreen<StreakDrawerScreenProps>(
  () => import('@/v2/growth/StreakDrawerScreen'),
  // Nothing is drawn while the code is being loaded: the tabs beneath stay in sight.
  () => null,
);

/**
 * Screens whose code is loaded ahead, in the order in which members may need them. The player comes first: "Play Now"
 * then waits for the sound alone.
 */
export const nextScreens = [
  PlayerScreen,
  ProfileFlow,
  PathsScreen,
  MentorsScreen,
  JournalScreen,
  NetworkScreen,
  StreakDrawerScreen,
  CourseDetailScreen,
  ...Object.values(profileScreens),
  DiagnosticSurveyScreen,
  DiagnosticResultsScreen,
  ReflectionsFeedScreen,
];
