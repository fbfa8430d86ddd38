import { executeCloudFunction, type CloudFunctionResponse } from '@/api';
import { currentUser } from '@/services/auth';
import { clock } from '@/utils/clock';
import { checkIsSameDay } from '@/utils/dateFormat';
import type { ProjectError } from '@/utils/errors';

/** An answer that was asked for longer ago isn't used: the feed asks again. */
const FRESH_MS = 30_000;

type Answer = CloudFunctionResponse | ProjectError;
type Asked = { memberId: string; at: number; answer: Promise<Answer>; come?: Answer };

let ahead: Asked | undefined;

const isGood = ({ memberId, at }: Asked) =>
  memberId === currentUser()?.uid && clock.now() - at < FRESH_MS && checkIsSameDay(at, clock.now());

export const askForFeed = () =>
  executeCloudFunction<CloudFunctionResponse>('getHomeFeedBootstrap', {}, 'ThirdGen');

/** Asks for the member's feed while the code that draws it is on its way. */
export async function askForFeedAhead() {
  const memberId = currentUser()?.uid;
  if (!memberId || (ahead && isGood(ahead))) return;
  ahead = { memberId, at: clock.now(), answer: askForFeed() };
  const asked = ahead;
  asked.come = await asked.answer;
}

/** Takes the request out, so that it is used only once. Nothing when it is too old, or another member's. */
function take() {
  const asked = ahead;
  ahead = undefined;
  return asked && isGood(asked) ? asked : undefined;
}
export const takeFeedAhead = () => take()?.answer;
/** Gives the answer if it is here already. Otherwise the request is left for `takeFeedAhead`, which waits for it. */
export const takeFeedThatCame = () => (ahead?.come ? take()?.come : undefined);
