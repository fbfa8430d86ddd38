import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { isProjectError, type ProjectError } from '@/utils/errors';

export type RozadPostStats = Record<string, { commentsCount?: number }>;

/** Figures of posts in the members' network, by post id. Those that the member may not read are missing. */
export const getRozadPostStats = reader(
  '[API] getRozadPostStats error',
  {},
  async (postIds: readonly string[]): Promise<RozadPostStats | ProjectError> => {
    const answer = await executeCloudFunction<{ data?: { stats?: RozadPostStats } }>(
      'getRozadPostStats',
      { postIds },
      'ThirdGen',
    );
    return isProjectError(answer) ? answer : (answer?.data?.stats ?? {});
  },
);
