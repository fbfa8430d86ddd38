import type { StreamPaths } from '@/api/signedUrls/types';
import { BUILD_VERSION, SHORT_VERSION } from '@/constants';
import { timeZone } from '@/device/info/timeZone';
import { currentUser } from '@/services/auth';
import { callFunction } from '@/services/call';
import { writesSettled } from '@/services/documents';
import { clock } from '@/utils/clock';
import { getProjectErrorForCode, getProjectErrorFromRawError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { createSlots } from './slots';

/** The time that one call may take, including its wait for a slot. */
const BUDGET_MS = 20_000;
/** A call first lets the writes go that were made before it, for no longer than this. */
const WRITES_FIRST_MS = 2000;

const STATISTICS = [
  'getContentGroupTotalPlays',
  'getDailyPlayCount',
  'getRozadPostStats',
  'getPollResults',
  'getPillarDiagnosticStats',
  'getPillarDiagnosticHistory',
];

/** What is answered to visitors, too. */
const FOR_EVERYBODY = ['getForceUpdateStatus', 'redeemAppHandoffToken'];

const slots = createSlots(3, BUDGET_MS);

export type Generation = 'SecondGen' | 'ThirdGen';

/** The usual form of an answer; some functions put their members beside `data`. */

export type CloudFunctionResponse<T = any> = {
  data?: T;
  preSignedUrls?: Record<string, unknown>;
  pagination?: Record<string, unknown>;
};

type Payload = Record<string, unknown>;

/** Calls that a member waits for before a lesson plays. They don't wait for a slot or for writes. */
function startsLesson(name: string, payload?: Payload) {
  if (name === 'createBulkContentURLs') return (payload?.objects as unknown[] | undefined)?.length === 1;
  return name === 'getAllCollectionsForLessonId' || name === 'getDailyKeloCollectionForLessonIds';
}

const userId = () => currentUser()?.uid;

function notSent(reason: string): ProjectError {
  return getProjectErrorFromRawError(new Error(reason), 'cloudFunction');
}

async function dispatch(name: string, payload: Payload | undefined, generation: Generation, budget: number) {
  const data = {
    ...payload,
    appVersion: SHORT_VERSION,
    buildNumber: BUILD_VERSION,
    timezone: timeZone(),
  };
  try {
    const answer = await callFunction(name + generation, data, budget);
    if (!answer) return answer;
    if (typeof answer !== 'object') throw new Error('The answer is not a record');
    if (!('error' in answer)) return answer;
    const error = answer.error as { code?: string; message?: string } | null;
    log('[CLOUD FUNCTION]', name, ':', error);
    return getProjectErrorForCode(error?.code, error?.message);
  } catch (error) {
    log('[FIREBASE ERROR]', name, ':', error);
    return getProjectErrorFromRawError(error, 'cloudFunction');
  }
}

/**
 * The one way to the backend's functions. It never throws: test the answer with `isProjectError`. `name` goes
 * without the generation that ends it.
 */
export async function executeCloudFunction<T = CloudFunctionResponse>(
  name: string,
  payload?: Payload,
  generation: Generation = 'SecondGen',
): Promise<T | ProjectError> {
  const start = clock.now();
  const caller = userId();
  const remaining = () => BUDGET_MS - (clock.now() - start);
  // Screens that are left by a sign-out may still ask.
  if (!caller && !FOR_EVERYBODY.includes(name)) return notSent('Nobody is signed in.');
  if (startsLesson(name, payload)) return (await dispatch(name, payload, generation, remaining())) as T;

  // The function must see what the member has just written.
  await writesSettled(WRITES_FIRST_MS);
  if (!(await slots.take(STATISTICS.includes(name) ? 'second' : 'first')))
    return notSent('Cloud function timed out while waiting for a request slot.');
  try {
    if (userId() !== caller)
      return notSent('Cloud function cancelled because the authenticated user changed.');
    if (remaining() <= 0) return notSent('Cloud function timed out before it could be dispatched.');
    return (await dispatch(name, payload, generation, remaining())) as T;
  } finally {
    slots.release();
  }
}

/** Hands the media paths of lessons to `onUrls`, which gets signed addresses for them. */
export async function getBulkUrlsForData(
  items: readonly StreamPaths[] | undefined,
  onUrls?: (objects: StreamPaths[]) => unknown,
): Promise<void> {
  try {
    const objects = (items ?? []).map(({ id, videoStreamPath, audioStreamPath }) => ({
      id,
      videoStreamPath,
      audioStreamPath,
    }));
    await onUrls?.(objects);
  } catch (error) {
    log('Error at getBulkUrls', error);
  }
}

export type ForcedUpdate = {
  forceUpdate?: boolean;
  title?: string;
  description?: string;
  highlightedText?: string;
  cta?: string;
};

/** Asks whether this version must be updated. */
export async function getForcedUpdate(): Promise<ForcedUpdate | ProjectError | undefined> {
  try {
    return await executeCloudFunction<ForcedUpdate>('getForceUpdateStatus', { version: SHORT_VERSION });
  } catch (error) {
    log('Error at getForcedUpdate', error);
    return undefined;
  }
}
