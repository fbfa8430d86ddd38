import type { ReactionRecord } from '../../social/records';
import { userIds } from './people';

type Reacted = {
  referenceType: ReactionRecord['referenceType'];
  referenceId: string;
  /** Who wrote it doesn't applaud. */
  by: string;
  counts?: Readonly<Record<string, number>>;
  createdAt: number;
};

/** Those who react to what they read. Who signs in for a demo has not been here before. */
const readers = userIds.filter((id) => !/^(member|user-(brand|blocked|nameless))/.test(id));

/** Reactions of real people, as far as there are enough of them; the rest stays a mere count. */
export function reactionsOf({ referenceType, referenceId, by, counts = {}, createdAt }: Reacted) {
  const records: Record<string, ReactionRecord> = {};
  const rest: Record<string, number> = {};
  // Not always the same people first.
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
