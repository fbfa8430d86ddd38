import type { ReactionRecord } from '../../social/records';
import { userIds } from './people';

type Reacted = {
  referenceType: ReactionRecord['referenceType'];
  referenceId: string;
  /** The author, who doesn't react to their own words. */
  by: string;
  counts?: Readonly<Record<string, number>>;
  createdAt: number;
};

/**
 * People who react to posts. Those who can sign in for a demo are left out: they find the network as new members do.
 */
const readers = userIds.filter((id) => !/^(member|user-(brand|blocked|nameless))/.test(id));

/** Reactions of people from the demo world, as long as there are enough of them. The rest is only a number. */
export function reactionsOf({ referenceType, referenceId, by, counts = {}, createdAt }: Reacted) {
  const records: Record<string, ReactionRecord> = {};
  const rest: Record<string, number> = {};
  // Each post begins with another person, so that not always the same ones are named first.
  const start = referenceId.length * 7;
  const people = readers
    .map((_, index) => readers[(start + index) % readers.length])
    .filter((id) => id !== by);
  for (const [reactionName, count] of Object.entries(counts)) {
    const reacting = people.splice(0, count);
    reacting.forEach((userId, index) => {
      records[`${referenceId}:${userId}:${reactionName}`] = {
        referenceType,
        referenceId,
        userId,
        reactionName,
        createdAt: createdAt + (index + 1) * 1000,
      };
    });
    if (count > reacting.length) rest[reactionName] = count - reacting.length;
  }
  return { records, rest };
}
