/*
 * Answers questions about the remote configuration from one set of held values, falling back to
 * the built-in table key by key. A refresh replaces the held set, and since the getters read it on
 * each call, the next answer is already the new one. Nothing announces the change.
 */
import type {
  OnboardingEntryScreen,
  RemoteConfigContextValue,
  RemoteConfigValues,
} from '@/contexts/RemoteConfigContext';
import {
  DEFAULT_REMOTE_CONFIG,
  DEFAULT_WEEKLY_REPS_TARGET,
  FALLBACK_AUDIO_LESSON_ID,
  REFERENCE_ONBOARDING_VERSION,
} from './constants';
import { fetchRemoteConfigValues } from './utils';

/** Versions without a flow of their own, and texts without a number, decide nothing. */
function entryScreen(version?: string | null): OnboardingEntryScreen | undefined {
  // A text without a leading number gives NaN, which fails each comparison below and so ends in
  // undefined. The highest version must be tested first, as 4.2 would pass the lower limits too.
  const number = parseFloat(version || '0');
  if (number >= 4) return 'NewOnboardingV40Step1';
  if (number >= 3.5) return 'NewOnboardingV35Step1';
  if (number >= 3) return 'NewOnboardingStep1';
  return undefined;
}

/** Every answer is worked out from the values held at that moment, so readers needn't be drawn anew. */
export function createRemoteConfig(initial?: RemoteConfigValues): RemoteConfigContextValue {
  let held = initial;
  // Object.hasOwn keeps inherited names such as toString from passing as keys.
  const read = (key: string): string | undefined =>
    held && Object.hasOwn(held, key)
      ? held[key].value
      : Object.hasOwn(DEFAULT_REMOTE_CONFIG, key)
        ? DEFAULT_REMOTE_CONFIG[key as keyof typeof DEFAULT_REMOTE_CONFIG]
        : undefined;
  const flowVersion = () => read('onboarding_flow_version') || REFERENCE_ONBOARDING_VERSION;

  return {
    refreshRemoteConfigValues: async () => {
      const fresh = await fetchRemoteConfigValues();
      // A failed fetch gives undefined and leaves the former values in place.
      if (fresh) held = fresh;
      return fresh;
    },
    getValue: (key) => read(key) ?? '<unknown>',
    getOnboardingVersionText: flowVersion,
    // Reads the raw value instead of flowVersion, whose fallback of '4.0' would outvote the
    // profile when the text is empty.
    getOnboardingEntryScreen: (profileVersion) =>
      entryScreen(read('onboarding_flow_version')) ?? entryScreen(profileVersion) ?? 'NewOnboardingV40Step1',
    getAssignedOnboardingVersion: flowVersion,
    getOnboardingV4AudioLessonId: () => read('onboarding_v4_audio_lesson_id') || FALLBACK_AUDIO_LESSON_ID,
    getWeeklyStrategicRepsTarget: () => {
      const target = parseInt(read('weekly_strategic_reps_target') ?? '', 10);
      return target > 0 ? target : DEFAULT_WEEKLY_REPS_TARGET;
    },
    isOnboardingWeekOverviewVariant: () => read('onboarding_week_overview_variant') === 'true',
    // On unless the text is exactly 'false', whereas the variant above is off unless it is exactly
    // 'true'.
    isHomeFeedBootstrapEnabled: () => read('homeFeedBootstrapEnabled') !== 'false',
  };
}
