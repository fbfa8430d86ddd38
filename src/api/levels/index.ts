/*
 * Reads the member's level and reports events that may change it. Both go through `stateOf`, so
 * the state after an event has the same form as one that was read. Contributions to the community
 * have a function of their own and give back an error or nothing, not a new state.
 */
import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { isProjectError } from '@/utils/errors';
import { recordsReader } from '@/utils/parsing';
import { schemaRules } from '@/utils/validation';
import type { LevelRequirement, LevelState } from './types';

const { stringRequired, text } = schemaRules;
/**
 * Only `key` and `label` have rules; `done`, `prog` and `cta` are not checked here.
 */
const readRequirements = recordsReader<LevelRequirement>({ key: stringRequired, label: text });

async function stateOf(name: string, payload: Record<string, unknown>) {
  const answer = await executeCloudFunction(name, payload);
  if (isProjectError(answer)) return answer;
  const state: LevelState | undefined = answer?.data;
  // Replaces the requirements with the checked ones and leaves the rest alone. A state without
  // them, or no state, is passed on as it came.
  return state?.requirements ? { ...state, requirements: readRequirements(state.requirements) } : state;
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
