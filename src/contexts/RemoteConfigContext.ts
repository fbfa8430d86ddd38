/*
 * Gives components getters for remote configuration, with defaults for a tree without a provider.
 * `getValue` answers plain text for a key, while the other getters answer a version, a route name,
 * a number or a flag, so their callers need no parsing.
 */
import { createContext } from 'react';

import {
  DEFAULT_WEEKLY_REPS_TARGET,
  FALLBACK_AUDIO_LESSON_ID,
  REFERENCE_ONBOARDING_VERSION,
  type RemoteConfigKey,
} from '@/providers/RemoteConfigProvider/constants';
import { later } from './defaults';

/** `remote`: set by the hosted table; `default`: built in. */
export type RemoteConfigValue = { value: string; source: 'remote' | 'default' };
export type RemoteConfigValues = Record<string, RemoteConfigValue>;

export type OnboardingEntryScreen =
  'NewOnboardingV40Step1' | 'NewOnboardingV35Step1' | 'NewOnboardingStep1' | 'OnboardingSteps';

export type RemoteConfigContextValue = {
  refreshRemoteConfigValues: () => Promise<RemoteConfigValues | undefined>;
  /**
   * `string & {}` keeps the union from collapsing into plain `string`: other keys are accepted,
   * while editors still suggest the known `RemoteConfigKey` names.
   */
  getValue: (key: RemoteConfigKey | (string & {})) => string;
  getOnboardingVersionText: () => string;
  /** The first route of the onboarding that a member of this version passes. */
  getOnboardingEntryScreen: (profileVersion?: string | null) => OnboardingEntryScreen;
  /** What a new member's profile is given. */
  getAssignedOnboardingVersion: () => string;
  getOnboardingV4AudioLessonId: () => string;
  getWeeklyStrategicRepsTarget: () => number;
  isOnboardingWeekOverviewVariant: () => boolean;
  isHomeFeedBootstrapEnabled: () => boolean;
};

export const remoteConfigDefaults: RemoteConfigContextValue = {
  refreshRemoteConfigValues: later,
  getValue: () => '',
  getOnboardingVersionText: () => REFERENCE_ONBOARDING_VERSION,
  // Ignores `profileVersion`, so without a provider each version leads to the same route.
  getOnboardingEntryScreen: () => 'OnboardingSteps',
  getAssignedOnboardingVersion: () => REFERENCE_ONBOARDING_VERSION,
  getOnboardingV4AudioLessonId: () => FALLBACK_AUDIO_LESSON_ID,
  getWeeklyStrategicRepsTarget: () => DEFAULT_WEEKLY_REPS_TARGET,
  isOnboardingWeekOverviewVariant: () => false,
  // On without a provider, unlike the week overview flag above, which is off.
  isHomeFeedBootstrapEnabled: () => true,
};

export const RemoteConfigContext = createContext(remoteConfigDefaults);
