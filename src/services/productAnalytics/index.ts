/*
 * Sends product analytics to Mixpanel when a projectToken is set, and to the recorder otherwise.
 * The first call creates the client, which later ones share.
 */
import { ProjectConfig } from '@/projectConfig';
import { log } from '@/utils/log';
import { recordedProductAnalytics } from './recorded';
import type { ProductAnalytics } from './types';

const { projectToken } = ProjectConfig.mixpanel;

async function start() {
  const { Mixpanel } = await import('mixpanel-react-native');
  // The last argument, false, chooses the library's JavaScript mode over its native one.
  const mixpanel = new Mixpanel(projectToken, true, false);
  mixpanel.setLoggingEnabled(false);
  // Not awaited: a failed init is logged, and calls go on.
  mixpanel.init().catch((error) => log('[MIXPANEL] Error at init:', error));
  return mixpanel;
}
/**
 * Holds the promise, so calls made during the import share one client.
 */
let started: ReturnType<typeof start> | undefined;
const client = () => (started ??= start());

export const productAnalytics: ProductAnalytics = projectToken
  ? {
      identify: async (userId) => (await client()).identify(userId),
      track: async (name, properties) => (await client()).track(name, properties),
      setPerson: async (properties) => (await client()).getPeople().set(properties),
      addToPersonList: async (name, values) => (await client()).getPeople().union(name, values),
      reset: async () => (await client()).reset(),
    }
  : recordedProductAnalytics;
