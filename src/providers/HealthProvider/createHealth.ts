/*
 * Connects the app to the phone's health store: it asks for access, reports the connection to
 * analytics and saves sessions. Two facts decide whether a session is written: `isAuthorised`,
 * which lives in memory and starts as false in each run, and the permission kept in storage. So a
 * check or a granted request must come before the first save of a run.
 */
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { HealthContextValue } from '@/contexts/HealthContext';
import { STORAGE_KEYS } from '@/defines';
import { healthStore } from '@/device/health';
import { ProjectStorage } from '@/device/storage';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { log } from '@/utils/log';

const STORE = healthStore.name === 'appleHealth' ? '[APPLE HEALTH]' : '[GOOGLE FIT]';

/** Writes finished sessions into the phone's health store, once the member has allowed it. */
export function createHealth({ setUserProperty }: Pick<AnalyticsContextValue, 'setUserProperty'>) {
  /** As the last check of this run found it: access can be withdrawn in the health store itself. */
  let isAuthorised = false;

  // A check that fails counts as no access. It is logged and doesn't reach the caller.
  async function isHealthConnected() {
    try {
      isAuthorised = await healthStore.isConnected();
    } catch (error) {
      log('[HEALTH]', 'Error checking permissions:', error);
      isAuthorised = false;
    }
    return isAuthorised;
  }

  const reportConnection = () => setUserProperty(TRAITS.user_health(isAuthorised ? healthStore.name : ''));

  // The check has to finish first, because the report reads the `isAuthorised` that it sets.
  async function updateUserHealthProperty() {
    await isHealthConnected();
    reportConnection();
  }

  const value: HealthContextValue = {
    isHealthConnected,
    areHealthPermissionsRequested: async () =>
      (await ProjectStorage.getItem(STORAGE_KEYS.healthPermissionStatus)) === 'true',

    // A refusal or an error returns before anything is changed, stored or reported.
    async requestHealthPermission() {
      try {
        if (!(await healthStore.connect())) return false;
      } catch (error) {
        log(STORE, 'Error request permissions:', error);
        return false;
      }
      isAuthorised = true;
      void ProjectStorage.setObject(STORAGE_KEYS.healthPermissionStatus, true);
      reportConnection();
      return true;
    },

    async saveDataToHealth(id, title, seconds) {
      // Taken before the wait for storage below, so that the wait doesn't shift the session. With
      // 600 seconds, `start` lies 600,000 ms before this moment.
      const end = clock.date();
      // NaN or an infinite length would give an invalid start date.
      if (!Number.isFinite(seconds) || !isAuthorised || !(await value.areHealthPermissionsRequested()))
        return;
      const start = new Date(end.getTime() - seconds * 1000);
      // A failed save is only logged, so the caller's promise still resolves.
      await healthStore
        .save({ id, title, start, end })
        .catch((error) => log(`${STORE}: Error at save data`, error));
    },
  };

  return { value, updateUserHealthProperty };
}
