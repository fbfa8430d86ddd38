/*
 * Collects the parameters shared by events: it reads the device id and the onboarding version
 * together, then takes the time and the signed-in user. A failed read of either rejects the whole
 * call, while a failed user lookup only leaves the user id out.
 */
import { BUILD_VERSION, PLATFORM_STRING, SHORT_VERSION } from '@/constants';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { currentUser } from '@/services/auth';
import { getDeviceId } from '@/services/deviceId';
import { clock } from '@/utils/clock';
import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { log } from '@/utils/log';
import { secondsText } from './eventForms';

function signedInId() {
  try {
    return currentUser()?.uid;
  } catch (error) {
    log('Error at createBaseParamsForEvents', error);
    return undefined;
  }
}

/** What goes with every event: when, from which build and device, and whose it is. */
export async function createBaseParamsForEvents(): Promise<Record<string, unknown>> {
  const [deviceId, onboardingVersion] = await Promise.all([
    getDeviceId(),
    ProjectStorage.getItem(STORAGE_KEYS.onboardingVersion),
  ]);
  // One reading of the clock serves `day`, `now` and `now_ts`, so the three can't disagree around
  // midnight or at the turn of a second.
  const now = clock.date();
  const userId = signedInId();
  return {
    day: parseDateToStringWithFormat(now, format.shortMonthDayYear),
    version: SHORT_VERSION,
    build: BUILD_VERSION,
    platform: PLATFORM_STRING,
    now: parseDateToStringWithFormat(now, format.weekDayMonthDayYearTime),
    now_ts: secondsText(now),
    kelo_device_id: deviceId,
    ...(userId && { event_user_id: userId }),
    ...(onboardingVersion && { onboarding_version: onboardingVersion }),
  };
}
