/*
 * Answers the calls about a member's progress: the level, contributions to the community and the
 * five-pillar diagnostic. The level is not changed directly. An event or contribution is added to
 * the member's records, and the state is worked out from the store again on each request. Calls
 * may arrive twice, so each one that writes first looks for an earlier trace of the same thing.
 */
import { newId } from '../../src/utils/newId';
import type { DiagnosticRecord } from '../records';
import { Refusal } from '../types';
import type { CloudFunction, FunctionContext } from '../types';
import { activityOf, changeActivity } from '../world/activity';
import { dayOf } from '../world/days';
import { everybodysResults, percentileOf, pillars, submissionsOf } from '../world/diagnostic';
import type { Scores } from '../world/diagnostic';
import { levelOf, levelState } from '../world/levels';

import { catalogueOf, firstOf, isId, memberIn } from './tools';

const stateFor = (context: FunctionContext) =>
  levelState({ ...context, now: context.clock.now(), catalogue: catalogueOf(context) });

/** The application sends a call again when the answer was lost. */
const repeatWithin = 10 * 60_000;

/**
 * Throws unless every pillar has a number from 0 to 1, both included; NaN fails the comparisons
 * too. Only the known pillars are copied, so extra fields never reach the store.
 */
function scoresOf(sent: unknown): Scores {
  const given = (sent ?? {}) as Record<string, unknown>;
  const isShare = (value: unknown) => typeof value === 'number' && value >= 0 && value <= 1;
  if (!pillars.every((pillar) => isShare(given[pillar])))
    throw new Refusal('generic', 'Five scores from 0 to 1 are needed');
  return Object.fromEntries(pillars.map((pillar) => [pillar, given[pillar]])) as Scores;
}

export const growth: Record<string, CloudFunction> = {
  getLevelStateSecondGen: (context) => ({ data: stateFor(context) }),

  reportLevelEventSecondGen: (context, { key }) => {
    if (key !== 'scrollend' && key !== 'call') throw new Refusal('level_event_rejected');
    const { level } = stateFor(context);
    // An event of the current level or an earlier one is accepted. At level 4, one that belongs to
    // level 5 is refused.
    if (levelOf(key) > level) throw new Refusal('level_event_out_of_order');
    const { record, keep } = memberIn(context);
    if (!record.claimed.includes(key)) keep({ claimed: [...record.claimed, key] });
    // Worked out anew, because the claim just kept may have changed the level.
    return { data: stateFor(context) };
  },

  recordCommunityContributionThirdGen: (context, { commentId }) => {
    const { store, social, uid, clock, timeZone } = context;
    const comment = isId(commentId) ? social.ownComment(uid, commentId) : undefined;
    if (!comment) throw new Refusal('generic', 'There is no such comment of yours');
    // Looks through all days and not just today's, so a comment reported again tomorrow is not
    // counted twice.
    const isKnown = activityOf(store, uid).some(({ contributions }) =>
      contributions.some(({ id }) => id === commentId),
    );
    const now = clock.now();
    const { parentAuthorId } = comment;
    // It counts as help only when it replies to somebody else. A comment without a parent, or a
    // reply to oneself, gives false.
    const contribution = {
      id: commentId,
      at: now,
      helped: Boolean(parentAuthorId && parentAuthorId !== uid),
    };
    if (!isKnown)
      changeActivity(store, uid, dayOf(now, timeZone), ({ contributions }) => ({
        contributions: [...contributions, contribution],
      }));
    return { data: true };
  },

  getPillarDiagnosticHistorySecondGen: ({ store, uid }, { limit }) => ({
    data: firstOf(submissionsOf(store, uid), limit, 0).map(({ scores, submittedAt, percentile }) => ({
      scores,
      submittedAt,
      percentile,
    })),
  }),

  getPillarDiagnosticStatsSecondGen: ({ store, clock }) => {
    const { takenCount, ...distribution } = everybodysResults(store);
    return { data: { takenCount, distribution: { ...distribution, computedAt: clock.now() } } };
  },

  submitPillarDiagnosticSecondGen: ({ store, uid, clock }, request) => {
    const scores = scoresOf(request.scores);
    const now = clock.now();
    const [last] = submissionsOf(store, uid);
    // Relies on `submissionsOf` giving the newest first. The same scores after nine minutes are a
    // repeat and store nothing; after exactly ten they are a new submission.
    const isRepeated =
      last &&
      now - last.submittedAt < repeatWithin &&
      pillars.every((pillar) => last.scores[pillar] === scores[pillar]);
    if (isRepeated) return { data: { percentile: last.percentile ?? percentileOf(store, scores) } };
    // Reckoned before the record is stored, so the new submission is not compared with itself.
    const percentile = percentileOf(store, scores);
    store.set<DiagnosticRecord>(`diagnostics/${newId()}`, {
      userId: uid,
      scores,
      submittedAt: now,
      percentile,
    });
    return { data: { percentile } };
  },
};
