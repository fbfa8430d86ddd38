/*
 * Builds complete sets of configuration values from what the service delivers or has kept, and
 * fills names and goals into texts. Both ways of reading pass through the same merge, so a set
 * contains each built-in key, and every value is marked as default or remote.
 */
import type { RemoteConfigValues } from '@/contexts/RemoteConfigContext';
import { keptRemoteValues, remoteValues, type RemoteValues } from '@/services/config';
import { log } from '@/utils/log';
import { DEFAULT_REMOTE_CONFIG } from './constants';

/** All values, the hosted ones over the built-in ones. */
const withDefaults = (set: RemoteValues): RemoteConfigValues => ({
  ...Object.fromEntries(
    Object.entries(DEFAULT_REMOTE_CONFIG).map(([key, value]) => [key, { value, source: 'default' }]),
  ),
  ...Object.fromEntries(Object.entries(set).map(([key, value]) => [key, { value, source: 'remote' }])),
});

/** As they were last fetched on this device. */
export function getKeptRemoteConfigValues(): RemoteConfigValues | undefined {
  const kept = keptRemoteValues();
  // Without a kept set the answer is undefined rather than a set of mere defaults, so the caller
  // can tell the two apart.
  return kept && withDefaults(kept);
}

/** Nothing after a failure. */
export async function fetchRemoteConfigValues(): Promise<RemoteConfigValues | undefined> {
  try {
    const values = withDefaults(await remoteValues());
    // Present even if the service leaves it out, because the merge has added the default.
    const { value, source } = values.onboarding_version;
    log(
      '[REMOTE-CONFIG]',
      `Fetched remote config values for onboarding_version = ${value} (source: ${source === 'remote' ? 'remote' : 'local or static'})`,
    );
    return values;
  } catch (error) {
    log('[REMOTE-CONFIG]', 'Error at refreshRemoteConfigValues', error);
    // The error ends here: callers have to check for undefined instead of catching.
    return undefined;
  }
}

/**
 * pillarGoal fills <<<bg_goal>>>. The texts are inserted through functions, so a $ in them has no
 * special meaning.
 */
type Placeholders = { firstName: string; pillar: string; pillarGoal: string };

/** Fills the first of each placeholder. */
export const replacePlaceholdersWithData = (
  text: string,
  { firstName, pillar, pillarGoal }: Placeholders,
): string =>
  text
    .replace('<<<first_name>>>', () => firstName)
    .replace('<<<pillar>>>', () => pillar)
    .replace('<<<bg_goal>>>', () => pillarGoal);
