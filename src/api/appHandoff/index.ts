/** A one-time link signs in somebody who started on the web: from the link to the token that the sign-in takes. */
import { executeCloudFunction } from '@/api';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { listenForAttributionLinks } from '@/services/attribution';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { isFilled } from '@/utils/validation';

type Subscriber = (token: string) => void;

let subscriber: Subscriber | undefined;
let pending: string | undefined;

function offerToken(token: string) {
  if (subscriber) subscriber(token);
  else pending = token;
}

/** Takes the token out of the attribution service's links. Returns a function that ends it. */
export const registerAppHandoffDeepLinkListener = () =>
  listenForAttributionLinks(({ status, data }) => {
    try {
      const token = data?.deep_link_sub1;
      if (status !== 'FOUND' || data?.deep_link_value !== 'funnel_activate') return;
      if (typeof token !== 'string' || !token) return;
      log('[APP HANDOFF] Received handoff token from deep link');
      offerToken(token);
    } catch (error) {
      log('[APP HANDOFF] Error handling deep link:', error);
    }
  });

/** There is one subscriber. A token that came before it is handed over at once. Returns a function that ends it. */
export function subscribeToAppHandoffToken(next: Subscriber) {
  subscriber = next;
  const waiting = pending;
  pending = undefined;
  if (waiting) next(waiting);
  return () => {
    subscriber = undefined;
  };
}

export const markAppHandoffTokenConsumed = (token: string) =>
  ProjectStorage.setItem(STORAGE_KEYS.appHandoffTokenConsumed, token);

export const wasAppHandoffTokenConsumed = async (token: string) =>
  (await ProjectStorage.getItem(STORAGE_KEYS.appHandoffTokenConsumed)) === token;

export type Redemption = { customToken: string; userId: string };

/** An error of code "cloudFunction" says nothing about the token: the backend was never asked, or did not answer. */
export async function redeemAppHandoffToken(token: string): Promise<Redemption | ProjectError> {
  const answer = await executeCloudFunction<{ data?: Redemption }>('redeemAppHandoffToken', { token });
  if (isProjectError(answer)) return answer;
  const { customToken, userId } = answer?.data ?? {};
  return isFilled(customToken) && isFilled(userId)
    ? ({ customToken, userId } as Redemption)
    : getProjectErrorForCode('invalidHandoffToken');
}
