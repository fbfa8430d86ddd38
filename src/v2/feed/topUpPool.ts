import type { Lesson } from '@/api/lessons/types';

const STEP = 5;
const MOST = 200;

/** Asks for a longer list until it holds sessions that the pool lacks, or the backend has no more. */
export async function topUpPool(
  pool: readonly Lesson[],
  fetch: (limit: number) => Promise<Lesson[] | undefined>,
): Promise<Lesson[]> {
  const known = new Set(pool.map(({ id }) => id));
  for (let limit = pool.length + STEP; ; limit = Math.min(MOST, limit * 2)) {
    const sessions = (await fetch(limit)) ?? [];
    const added = sessions.filter(({ id }) => !known.has(id));
    if (added.length || sessions.length < limit || limit >= MOST) return added;
  }
}
