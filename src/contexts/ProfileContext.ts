/*
 * Types what components can read and change of the member's profile, lesson playback and weekly
 * count, with defaults for a tree without a provider. State and refs stand side by side:
 * `currentProfile` and `playbackStates` arrive with a render, whereas the two refs can be read at
 * any moment. Writes typed `WriteResult` report a refusal in the resolved value, so a caller has
 * to look at that value and not rely on `catch` alone.
 */
import { createContext } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { RawLearningPath } from '@/api/learningPath/types';
import type { Lesson } from '@/api/lessons/types';
import type {
  ContentReminder,
  LessonFavorite,
  LessonPlaybackState,
  MemberDetail,
  Profile,
} from '@/api/profile/types';
import type { ProjectError } from '@/utils/errors';
import { later, no, nothing } from './defaults';

export type WeeklyRepsState = { count: number; target: number; weekStartTimestamp: number };
/**
 * The index type promises a state for any string, yet an absent key gives undefined at run time;
 * `getPlaybackStateByContentId` has that case in its type.
 */
export type PlaybackStates = Record<string, LessonPlaybackState>;
/** A refused write answers its error, after the former value was put back; a stored or queued one nothing. */
type WriteResult = Promise<ProjectError | undefined>;

export type ProfileContextValue = {
  currentProfile?: Profile;
  /** The latest profile for callbacks and timers: it runs ahead of the state. */
  currentProfileRef: { current?: Profile };
  /**
   * Assigning to `current` redraws nothing, so a component that has to follow progress on screen
   * reads `playbackStates` instead.
   */
  playbackStatesObjectRef: { current: PlaybackStates };
  previousProfile?: Profile;
  getUserDetails: () => { email: string; id: string } | null;
  setCurrentProfile: (profile?: Profile) => void;
  updateLessonLikeState: (lessonId: string) => void;
  isLessonAlreadyLiked: (lessonId: string) => boolean;
  updateFavoritesList: (favorites: LessonFavorite[]) => WriteResult;
  refreshProfile: (reason?: string) => Promise<Profile | undefined>;
  getPlaybackStateByContentId: (lessonId: string) => LessonPlaybackState | undefined;
  onUpdateFirstInteractionInfo: (
    profile: Profile,
    campaign: string | undefined,
    contextTag: string,
  ) => Promise<void>;
  onUpdateInteractionInfo: (profile: Profile, contextTag: string) => Promise<void>;
  deleteOldProfileData: (profile: Profile) => Promise<void>;
  updateProfileSavedItems: (savedItems: string[]) => WriteResult;
  updateProfileAutoplaySetting: (autoplay: boolean) => WriteResult;
  updateContentReminders: (reminders: ContentReminder[]) => WriteResult;
  updateMemberDetail: (key: MemberDetail, value: string, onRefused: () => void) => WriteResult;
  updateCurrentPath: (contentGroupId: string) => WriteResult;
  isItemSaved: (id: string) => boolean;
  initializePlaybackState: (
    lesson: Lesson,
    collection?: ContentGroup,
  ) => Promise<LessonPlaybackState | undefined>;
  updatePlaybackState: (
    content: Lesson,
    progress: number,
    totalLength: number,
    contentGroup?: ContentGroup,
    learningPath?: RawLearningPath,
  ) => Promise<void>;
  playbackStates: PlaybackStates;
  /**
   * Null is not the same as a `count` of 0: check for it before reading `count` or `target`.
   */
  weeklyReps: WeeklyRepsState | null;
  incrementWeeklyReps: (lessonId: string, source?: string) => Promise<void>;
};

/**
 * The refs in here are single objects for the whole module. Spreading these defaults copies only
 * the references, so a write to `currentProfileRef.current` in one copy shows in the others.
 */
export const profileDefaults: ProfileContextValue = {
  currentProfile: undefined,
  currentProfileRef: { current: undefined },
  playbackStatesObjectRef: { current: {} },
  previousProfile: undefined,
  getUserDetails: () => null,
  setCurrentProfile: nothing,
  updateLessonLikeState: nothing,
  isLessonAlreadyLiked: no,
  updateFavoritesList: later,
  refreshProfile: later,
  getPlaybackStateByContentId: nothing,
  onUpdateFirstInteractionInfo: later,
  onUpdateInteractionInfo: later,
  deleteOldProfileData: later,
  updateProfileSavedItems: later,
  updateProfileAutoplaySetting: later,
  updateContentReminders: later,
  updateMemberDetail: later,
  updateCurrentPath: later,
  isItemSaved: no,
  initializePlaybackState: later,
  updatePlaybackState: later,
  playbackStates: {},
  weeklyReps: null,
  incrementWeeklyReps: later,
};

export const ProfileContext = createContext(profileDefaults);
