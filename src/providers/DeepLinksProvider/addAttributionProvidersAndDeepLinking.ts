/*
 * Runs the start of attribution as a chain of steps, one after the other: ask for consent, pass
 * the answer on to Facebook, the link service and analytics, then open the link that led to the
 * installation. The answer of the first step steers the following ones.
 */
import { askTrackingConsent } from '@/device/tracking';
import type { TrackingAnswer } from '@/device/tracking/types';
import { backendAnalytics } from '@/services/backendAnalytics';
import { facebookEvents } from '@/services/facebookEvents';
import { linkService } from '@/services/linkService';
import { log } from '@/utils/log';
import { parseQueryParams } from './queryStrings';

/**
 * The step is called inside the try, so an error thrown at once is caught like a rejected promise.
 */
async function runStep(name: string, step: () => Promise<unknown>) {
  try {
    await step();
  } catch (error) {
    log('[addAttributionProvidersAndDeepLinking] Error at', name, error);
  }
}

/** Facebook tells which link led to the installation. It is handled like a link that was tapped. */
async function openInstallLink() {
  const address = await facebookEvents.fetchInstallLink();
  if (!address) return;
  log('[FACEBOOK SDK] Deferred deep link data received');
  // If the parameter is missing or isn't JSON, this throws; runStep logs it.
  const { target_url: target } = JSON.parse(parseQueryParams(address).al_applink_data);
  if (target) await linkService.open(target);
}

/** Asks whether the device may be followed, and sets the attribution services up accordingly. Never fails. */
export async function addAttributionProvidersAndDeepLinking() {
  // Stays undefined when the question fails, which counts as no consent below.
  let answer: TrackingAnswer | undefined;
  await runStep('requestTrackingPermission', async () => {
    answer = await askTrackingConsent();
  });
  // "unavailable" counts as consent too, but "denied" or a missing answer doesn't.
  const isGiven = answer === 'authorized' || answer === 'unavailable';
  await runStep('facebook init', () => facebookEvents.start(isGiven));
  await runStep('branch consent', () => linkService.setConsent(answer ?? 'undetermined', isGiven));
  await runStep('firebase tracking_status', async () => {
    if (!answer) return;
    await backendAnalytics.setUserProperty('tracking_status', answer);
    if (isGiven) await backendAnalytics.logEvent('tracking_authorized');
  });
  await runStep('facebook deferred deep link', openInstallLink);
}
