/*
 * Collects the questions that came without a reply count, reads those counts in parallel, and
 * returns a lookup by key.
 */
import { getReflectionReplyCount } from '@/api/journal';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError } from '@/utils/errors';
import type { RealReflection } from '@/v2/lib/realReflection';

async function readCount(key: string) {
  // A project error becomes `undefined`, so that question stays without a count while the others
  // keep theirs.
  const count = await getReflectionReplyCount.orError(key);
  return isProjectError(count) ? undefined : count;
}

/** How many members answered each question: as it came with it, else read on its own. */
export function useReplyCounts(questions: readonly RealReflection[]) {
  const missing = questions.filter(({ replyCount }) => replyCount === undefined).map(({ key }) => key);
  // With nothing missing the joined text is empty, and the key becomes `undefined`.
  const { data: read } = useLoad(missing.join('|') || undefined, async () => {
    const counts = await Promise.all(missing.map(async (key) => [key, await readCount(key)] as const));
    return new Map(counts);
  });

  return (key: string) => questions.find((question) => question.key === key)?.replyCount ?? read?.get(key);
}
