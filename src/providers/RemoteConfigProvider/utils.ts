import type { RemoteConfigValues } from '@/contexts/RemoteConfigContext';
import { remoteValues } from '@/services/config';
import { log } from '@/utils/log';
import { DEFAULT_REMOTE_CONFIG } from './constants';

/** All values, the hosted ones over the built-in ones. Nothing after a failure. */
export async function fetchRemoteConfigValues(): Promise<RemoteConfigValues | undefined> {
  try {
    const set = await remoteValues();
    const values: RemoteConfigValues = {};
    for (const [key, value] of Object.entries(DEFAULT_REMOTE_CONFIG))
      values[key] = { value, source: 'default' };
    for (const [key, value] of Object.entries(set)) values[key] = { value, source: 'remote' };
    const { value, source } = values.onboarding_version;
    log(
      '[REMOTE-CONFIG]',
      `Fetched remote config values for onboarding_version = ${value} (source: ${source === 'remote' ? 'remote' : 'local or static'})`,
    );
    return values;
  } catch (error) {
    log('[REMOTE-CONFIG]', 'Error at refreshRemoteConfigValues', error);
    return undefined;
  }
}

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
