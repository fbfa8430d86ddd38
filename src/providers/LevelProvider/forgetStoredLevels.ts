import { fastStore, ProjectStorage } from '@/device/storage';

/** Earlier versions kept levels and poll answers on the device. The backend has them now. */
export function forgetStoredLevels() {
  fastStore('level').clear();
  void ProjectStorage.setItem('DAILY_POLL_ANSWER');
  void ProjectStorage.setItem('SESSION_POLL_ANSWERS');
}
