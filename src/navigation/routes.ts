/*
 * Types the navigation: for each route of the root, tab, player, learning path and onboarding
 * navigators, the parameters it takes. The nested lists hang in the root list, mostly through
 * `NavigatorScreenParams`, so a call such as `navigate('Player', { screen, params })` is checked
 * down to the inner screen. The declaration at the end hands the root list to the library, and
 * `useNavigation()` then checks route names without a type argument. Nothing here exists at run
 * time, so a wrong value that arrives from outside the type system goes unnoticed.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';

import type { TabSection } from '@/api/appData/types';
import type { ContentGroup, FilterMap } from '@/api/contentGroup/types';
import type { LearningPath } from '@/api/learningPath/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState, OnboardingChecklist } from '@/api/profile/types';
import type { Survey } from '@/api/surveys/types';
import type { SignInMethod, SocialSignupPayload } from '@/contexts/AuthContext';

/* What each screen reads from its route. */

export type TabParams = {
  /**
   * `undefined` alone means that the route takes no parameters; a record joined with `| undefined`
   * means that the caller may leave them out.
   */
  Home: undefined;
  Library: undefined;
  Experts: undefined;
  Journal: undefined;
  Network: { postId?: string; communityId?: string; communityName?: string; commentId?: string } | undefined;
};

/** `content` carries the playable address as `contentUrl`. */
export type PlayerParams = {
  /**
   * Whole records and callbacks travel in these parameters. They live in the navigation state only
   * while the app runs: a function cannot be written into a URL or a saved state.
   */
  AudioPlayer: {
    content: Lesson;
    contentGroup?: ContentGroup;
    showDismissButton?: boolean;
    onPlayerDismiss?: () => void;
    isDownloaded?: boolean;
    /** How far the member was before the player opened; absent when they were at the start. */
    playbackStateBeforeOpen?: LessonPlaybackState;
    isSessionOfTheDay?: boolean;
  };
  VideoPlayer: {
    content: Lesson;
    contentGroup?: ContentGroup;
    /**
     * The audio player takes the same kind of value as `playbackStateBeforeOpen`, so the
     * parameters of one player cannot simply be handed to the other.
     */
    seekToPlaybackState?: LessonPlaybackState;
    onPlayerDismiss?: () => void;
    isDownloaded?: boolean;
  };
};

export type LearningPathParams = {
  SurveyForm: { survey: Survey };
  /** The finished survey. */
  LearningPathAnalysis: { survey: Survey };
  LearningPathOverview: { createsLearningPath: boolean; learningPath: LearningPath };
};

export type OnboardingParams = {
  Login: undefined;
  LoginDrawer: undefined;
  LoginSignup: undefined;
  LoginExistingAccount: undefined;
  LoginForgotPassword: undefined;
  /**
   * The only route in this list whose parameters are required. It cannot be opened by its name
   * alone, as the others can.
   */
  LoginSignupConfirm: { payload: SocialSignupPayload; socialProviderType: SignInMethod };
  LoginSocial: { email?: string } | undefined;
  OnboardingSteps: undefined;
  OnboardingCompleted: { onboardingData?: unknown } | undefined;
  OnboardingNotifications: { hasFirstLesson?: boolean } | undefined;
  OnboardingStartHere: undefined;
  NewOnboardingStep1: undefined;
  NewOnboardingStep2: undefined;
  NewOnboardingStep3: { selectedIntent?: string } | undefined;
  NewOnboardingStep4: undefined;
  NewOnboardingStep5: undefined;
  NewOnboardingV35Step1: undefined;
  NewOnboardingV35Step2: undefined;
  NewOnboardingV35Step3: undefined;
  NewOnboardingV35Step4: undefined;
  NewOnboardingV35Step5: undefined;
  NewOnboardingV35Step6: undefined;
  NewOnboardingV35Step7: undefined;
  NewOnboardingV35Step7Graph: undefined;
  NewOnboardingV35Step8: undefined;
  NewOnboardingV35Step9: undefined;
  NewOnboardingV35Step10: undefined;
  NewOnboardingV35Analysis: { bgAmount?: string; bgDeadline?: string } | undefined;
  NewOnboardingV40Step1: undefined;
  NewOnboardingV40Step2: undefined;
  NewOnboardingV40Step3: undefined;
  /**
   * The numbering goes from 3 to 5 and has a 5b, so the next step cannot be found by adding one to
   * the name.
   */
  NewOnboardingV40Step5: undefined;
  NewOnboardingV40Step5b: { investmentValue?: string } | undefined;
  NewOnboardingV40Step6: undefined;
  NewOnboardingV40Step7: undefined;
  NewOnboardingV40Step8: undefined;
  NewOnboardingV40Step9: undefined;
  NewOnboardingV40Step10: undefined;
};

/** Where onboarding starts: `screen` wins, then the member's saved step, then the first step of their version. */
export type OnboardingStart = {
  shouldOnboard?: boolean;
  shouldOnboardValue?: string;
  /**
   * A plain string and not a key of `OnboardingParams`: the compiler accepts any saved name, so it
   * has to be compared with the existing routes before it is used.
   */
  currentStep?: string;
};

export type RootParams = {
  ForceUpdate: { title: string; description: string; highlightedText: string; cta: string };
  Onboarding:
    | (OnboardingStart & {
        /**
         * `screen` and `params` are not tied to each other. `{ bgAmount: '100' }` beside `screen:
         * 'LoginSocial'` compiles, so the caller must see to it that they belong together.
         */
        screen?: keyof OnboardingParams;
        params?: OnboardingParams[keyof OnboardingParams];
      })
    | undefined;
  /** `playerParams` opens the player once the tabs have slid in. */
  App:
    | (Partial<NavigatorScreenParams<TabParams>> & { playerParams?: NavigatorScreenParams<PlayerParams> })
    | undefined;
  /**
   * `enterShell` resets the root to this route by name alone, so a required parameter here would
   * have to be supplied there too.
   */
  RedesignPreview: undefined;
  LimitedHome: undefined;
  Account: undefined;
  JournalForm: { initialQuestionKey?: string; date?: Date; comingFrom?: string } | undefined;
  LearningPath: NavigatorScreenParams<LearningPathParams>;
  LearningPathDetails: undefined;
  JournalPickDate: undefined;
  ProjectWebView: { title: string; url: string; isModal?: boolean };
  Player: NavigatorScreenParams<PlayerParams>;
  KeyTakeaways: { content: Lesson; collection?: ContentGroup };
  AddNote: {
    content: Lesson;
    initialText?: string;
    collection?: ContentGroup;
    isModal?: boolean;
    didCloseNoteEditor?: () => void;
  };
  DailyKelo: undefined;
  DownloadedItemDrawer: {
    contentGroup: ContentGroup;
    lesson: Lesson;
    context?: string;
    onPlayerDismiss?: () => void;
    onLessonDelete?: (lessonId: string) => void;
  };
  ManageDownloads: undefined;
  ManageCollectionDownloads: { contentGroup: ContentGroup };
  SeeAll: { section: TabSection };
  SeeAllLessons: { section: TabSection };
  CollectionDetails: {
    collection: ContentGroup;
    context?: string;
    filteredExpertises?: FilterMap['pillarExpertises'];
    filteredCategories?: FilterMap['categories'];
    fromOnboardingChecklist?: boolean;
  };
  BundleDetails: { bundle: ContentGroup; context?: string };
  SavedSeeAll: undefined;
  RecentlyPlayedSeeAll: { section: TabSection };
  Settings: undefined;
  EditAccountDetails: undefined;
  OnboardingDrawer: undefined;
  SessionCompletion: {
    /**
     * The literals are the complete set; a caller that builds the text from numbers needs a cast
     * or a lookup to satisfy the type.
     */
    progressState: '1_of_3' | '2_of_3' | '3_of_3';
    contentId: string;
    contentGroupId?: string;
  };
  /**
   * `OnboardingChecklistStepDrawer` looks up its texts with this key.
   */
  OnboardingChecklistStepDrawer: { completedStep: keyof OnboardingChecklist };
};

export type RootRouteName = keyof RootParams;
/**
 * Props of a root screen by route name: `RootScreenProps<'Onboarding'>` gives `route.params` the
 * type listed under `Onboarding`, including its `undefined`.
 */
export type RootScreenProps<Name extends RootRouteName> = StackScreenProps<RootParams, Name>;
export type OnboardingScreenProps<Name extends keyof OnboardingParams> = StackScreenProps<
  OnboardingParams,
  Name
>;

/**
 * `declare global` is allowed only in a module; the imports and exports above make this file one.
 */
declare global {
  namespace ReactNavigation {
    // An interface, because only interfaces merge with the library's own: `useNavigation()` then knows every root route.
    // eslint-disable-next-line @typescript-eslint/consistent-type-definitions, @typescript-eslint/no-empty-object-type
    interface RootParamList extends RootParams {}
  }
}
