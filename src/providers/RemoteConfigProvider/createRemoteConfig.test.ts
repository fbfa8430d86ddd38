/*
 * Checks how the configuration answers from built-in, initial and fetched values, and how
 * placeholders are filled. The network call is mocked while the merging with the defaults runs for
 * real, so the refresh test covers both modules together.
 */
import type { RemoteConfigValues } from '@/contexts/RemoteConfigContext';
import { remoteValues } from '@/services/config';
import { createRemoteConfig } from './createRemoteConfig';
import { replacePlaceholdersWithData } from './utils';

// Jest lifts this above the imports, so the modules under test get the mock. It offers
// remoteValues alone: a test that reaches keptRemoteValues has to add it here.
jest.mock('@/services/config', () => ({ remoteValues: jest.fn() }));

/**
 * Wraps plain texts the way held values are stored, without adding the defaults.
 */
const set = (values: Record<string, string>): RemoteConfigValues =>
  Object.fromEntries(
    Object.entries(values).map(([key, value]) => [key, { value, source: 'remote' as const }]),
  );

it('answers from the built-in values until others are held', () => {
  const config = createRemoteConfig();
  expect(config.getValue('intro_button')).toBe('Start your growth journey');
  expect(config.getValue('no_such_key')).toBe('<unknown>');
  // An empty text that is held is an answer, not a gap to fill from the defaults.
  expect(createRemoteConfig(set({ intro_button: '' })).getValue('intro_button')).toBe('');
});

// A flow version of 3 or more wins over the profile. '2' leaves the choice to the profile, or to
// the 4.0 screen without one, and so does 'soon', which is no number.
it.each([
  ['3.5', undefined, 'NewOnboardingV35Step1'],
  ['2', '3.5', 'NewOnboardingV35Step1'],
  ['2', undefined, 'NewOnboardingV40Step1'],
  ['4.2', '3', 'NewOnboardingV40Step1'],
  ['soon', '3', 'NewOnboardingStep1'],
])('flow version %s and profile version %s open %s', (flow, profile, screen) => {
  const config = createRemoteConfig(set({ onboarding_flow_version: flow }));
  expect(config.getOnboardingEntryScreen(profile)).toBe(screen);
});

// Decimals are cut, not rounded, and trailing words are ignored. Whatever doesn't give a number
// above zero becomes 3.
it.each([
  ['5', 5],
  ['2.9', 2],
  ['7 reps', 7],
  ['0', 3],
  ['-1', 3],
  ['', 3],
  ['many', 3],
])('reads the weekly target %j as %d', (text, target) => {
  expect(createRemoteConfig(set({ weekly_strategic_reps_target: text })).getWeeklyStrategicRepsTarget()).toBe(
    target,
  );
});

it('keeps the held values when a refresh fails', async () => {
  jest.mocked(remoteValues).mockResolvedValueOnce({ intro_button: 'Go' });
  const config = createRemoteConfig();
  await config.refreshRemoteConfigValues();
  jest.mocked(remoteValues).mockRejectedValueOnce(new Error('No connection'));
  expect(await config.refreshRemoteConfigValues()).toBeUndefined();
  expect(config.getValue('intro_button')).toBe('Go');
  // The fetched set had no welcome_button, so this one comes from the defaults.
  expect(config.getValue('welcome_button')).toBe('Continue');
});

it('fills the first of each placeholder', () => {
  // In a plain replacement text, $& would insert the matched placeholder. Here it must come out as
  // written.
  const data = { firstName: 'Nora', pillar: 'money', pillarGoal: '$& saved' };
  expect(replacePlaceholdersWithData('<<<first_name>>>, <<<first_name>>>: <<<bg_goal>>>', data)).toBe(
    'Nora, <<<first_name>>>: $& saved',
  );
});
