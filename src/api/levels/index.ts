import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { isProjectError, type ProjectError } from '@/utils/errors';
import type { LevelState } from './types';

async function stateOf(name: string, payload: Record<string, unknown>): Promise<LevelState | ProjectError> {
  const answer = await executeCloudFunction(name, payload);
  return isProjectError(answer) ? answer : answer?.data;
}

export const getLevelState = reader(
  '[API] getLevelState error',
  undefined,
  () => stateOf('getLevelState', {}),
  { lastAs: 'level' },
);

/** Gives the state after the event. */
export const reportLevelEvent = (key: string) => stateOf('reportLevelEvent', { key });

type Contribution = { kind: 'comment' | 'reply'; commentId: string; parentAuthorId?: string };

/** A comment or reply in the members' network, once it was made. */
export async function recordCommunityContribution(contribution: Contribution) {
  const answer = await executeCloudFunction('recordCommunityContribution', contribution, 'ThirdGen');
  return isProjectError(answer) ? answer : undefined;
}
