/*
 * Asks the backend's cloud functions how the catalogue is used: plays and members of a set of
 * lessons, mentor boards and begun courses. Both readers of figures go through askForFigures,
 * which limits the calls and repeats a failed one once. Errors are returned as values up to
 * reader, and the lists are checked by the parsers before they leave.
 */
import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { createLimiter } from '@/utils/createLimiter';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { parseContinueWatching, parseMentorBoards } from './parser';
import type { ContentGroupStats, ContinueWatchingItem, ContinueWatchingRequest, MentorBoard } from './types';

const AGAIN_AFTER_MS = 600;

type Figures = { data?: Record<string, unknown> };

const limited = createLimiter(3);

const askForFigures = reader(
  '[API] Figures error',
  undefined,
  (lessonIds: readonly string[], includeMemberCount?: true) =>
    limited(async () => {
      // A function rather than a promise, because the same call may have to be started a second
      // time.
      const ask = () =>
        executeCloudFunction<Figures>('getContentGroupTotalPlays', { lessonIds, includeMemberCount });
      const answer = await ask();
      if (!isProjectError(answer)) return answer;
      await new Promise((resolve) => setTimeout(resolve, AGAIN_AFTER_MS));
      // The second answer stands, even if it is an error again, so a request makes two calls at
      // most.
      return ask();
    }),
  // Several screens ask about the same lessons at the same time: with 0 they share one request.
  { keptFor: 0 },
);

const numberOf = (value: unknown) => (typeof value === 'number' ? value : undefined);

/** Nothing when it could not be read, which is not the same as 0. */
export const getContentGroupTotalPlays = reader(
  '[API] getContentGroupTotalPlays error',
  undefined,
  async (lessonIds: readonly string[]) => {
    // orError hands a failure over as an error; a plain undefined would become 0 in the next step.
    // Sorting a copy gives the same arguments for the same lessons in another order, and leaves
    // the caller's list as it was.
    const answer = await askForFigures.orError([...lessonIds].sort());
    return isProjectError(answer) ? answer : (numberOf(answer?.data?.totalPlays) ?? 0);
  },
);

export const getContentGroupStats = reader(
  '[API] getContentGroupStats error',
  {},
  async (lessonIds: readonly string[]): Promise<ContentGroupStats | ProjectError> => {
    const answer = await askForFigures.orError([...lessonIds].sort(), true);
    if (isProjectError(answer)) return answer;
    // With { totalPlays: '7', memberCount: 3 } the result has 0 plays, 3 members and
    // joinedThisWeek undefined: plays fall back to 0, the other two stay unknown.
    const { totalPlays, memberCount, joinedThisWeek } = answer?.data ?? {};
    return {
      totalPlays: numberOf(totalPlays) ?? 0,
      memberCount: numberOf(memberCount),
      joinedThisWeek: numberOf(joinedThisWeek),
    };
  },
);

export const getMentorBoards = reader(
  '[API] getMentorBoards error',
  [],
  async (): Promise<MentorBoard[] | ProjectError> => {
    const answer = await executeCloudFunction('getMentorBoards', {});
    if (isProjectError(answer)) return answer;
    return parseMentorBoards(answer?.data);
  },
);

/** The courses that the member began. */
export const getContinueWatching = reader(
  '[API] getContinueWatching error',
  [],
  async (request: ContinueWatchingRequest = {}): Promise<ContinueWatchingItem[] | ProjectError> => {
    const answer = await executeCloudFunction('getContinueWatching', request);
    if (isProjectError(answer)) return answer;
    return parseContinueWatching(answer?.data);
  },
);
