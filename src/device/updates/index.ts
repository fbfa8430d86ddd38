import * as Updates from 'expo-updates';

import { log } from '@/utils/log';

const LIMIT_MS = 5000;

/**
 * On the first start after an installation the application may be months old: it reloads into the newest
 * version, if that arrives in time. Later starts run what was downloaded before.
 */
export async function applyUpdateOnEmbeddedLaunch() {
  if (!Updates.isEnabled || !Updates.isEmbeddedLaunch) return;
  const deadline = Date.now() + LIMIT_MS;
  if (!(await Updates.checkForUpdateAsync()).isAvailable) return;
  const { isNew } = await Updates.fetchUpdateAsync();
  if (!isNew || Date.now() > deadline) return;
  log('[APP]', 'Reloading on the latest OTA update');
  await Updates.reloadAsync();
}
