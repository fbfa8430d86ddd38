/*
 * Turns the outcome goals of the API into categories with an emoji and a colour, puts them in
 * order, and offers them to screens through a hook. One table serves twice: it fills in a missing
 * look, and it ranks goals that have no order of their own. Both uses go through the same loose
 * name lookup, so renaming an entry can change a goal's look as well as its place.
 */
import { getOutcomeGoals } from '@/api/goals';
import type { OutcomeColor, OutcomeGoal } from '@/api/goals/types';
import { reader } from '@/api/reader';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError } from '@/utils/errors';
import { colorForPillarType } from '@/v2/theme/pillarColors';

/** An outcome as the Paths tab shows it. */
export type OutcomeCategory = OutcomeGoal & { emoji: string; color: OutcomeColor };

/** How the known outcomes look, in the order of goals that have none of their own. */
export const OUTCOME_GOAL_DEFAULTS: readonly { name: string; emoji: string; color: OutcomeColor }[] = [
  { name: 'Business Growth', emoji: '🪴', color: 'blue' },
  { name: 'Self-Care & Wellness', emoji: '✨', color: 'green' },
  { name: 'Authentic Friendships', emoji: '💡', color: 'pink' },
  { name: 'Discipline & Focus', emoji: '🎯', color: 'yellow' },
  { name: 'Career Success', emoji: '🚀', color: 'blue' },
  { name: 'Happy Relationship', emoji: '❤️', color: 'pink' },
  { name: 'Growth Mindset', emoji: '🗿', color: 'red' },
  { name: 'Financial Freedom', emoji: '⚙️', color: 'blue' },
  { name: 'Improved Fitness', emoji: '⌚', color: 'green' },
  { name: 'Clear Thinking', emoji: '💡', color: 'yellow' },
  { name: 'Wisdom In Action', emoji: '🌍', color: 'yellow' },
  { name: 'Strong Family Bonds', emoji: '🖼️', color: 'pink' },
  { name: 'Emotional Strength', emoji: '🧩', color: 'red' },
  { name: 'Better Nutrition', emoji: '🥗', color: 'green' },
  { name: 'Inner Calm', emoji: '🧘', color: 'red' },
  { name: 'Guided Meditations', emoji: '🪷', color: 'green' },
  { name: 'Sleep Stories', emoji: '🌙', color: 'blue' },
];

/** "Self-Care & Wellness" and "self care and wellness" are one name. */
const nameKey = (name: string) =>
  name
    .toLowerCase()
    .replaceAll('&', 'and')
    .replace(/[^a-z0-9]/g, '');

/**
 * The keys must stay distinct: two entries with one key would make the map smaller than the list,
 * and the place given to unknown names would then hit a real entry.
 */
const places = new Map(OUTCOME_GOAL_DEFAULTS.map(({ name }, place) => [nameKey(name), place]));
/**
 * An unknown name gets 17, one past the last index, so it finds no defaults there and sorts behind
 * the known names.
 */
const placeOf = ({ name }: { name: string }) => places.get(nameKey(name)) ?? places.size;

/**
 * An empty string counts as missing here: the goal's own value comes first, then the table's, then
 * the fixed emoji or the pillar's colour.
 */
export function toOutcomeCategory(goal: OutcomeGoal): OutcomeCategory {
  const known = OUTCOME_GOAL_DEFAULTS[placeOf(goal)];
  return {
    ...goal,
    emoji: goal.emoji || known?.emoji || '🎯',
    color: goal.color || known?.color || colorForPillarType(goal.pillar),
  };
}

type Sortable = Pick<OutcomeGoal, 'name' | 'order'>;

export function sortOutcomes(one: Sortable, other: Sortable) {
  // Without a place of its own a goal comes after all that have one.
  const [first, second] = [one, other].map(({ order }) => order ?? Infinity);
  // Two goals without an order must not reach this subtraction, since Infinity - Infinity is NaN.
  if (first !== second) return first - second;
  return placeOf(one) - placeOf(other) || one.name.localeCompare(other.name, 'en');
}

/** Read once for as long as the application runs. */
export const getOutcomes = reader(
  '[PATHS] The outcomes failed',
  [],
  async () => {
    const answer = await getOutcomeGoals.orError();
    return isProjectError(answer) ? answer : answer.map(toOutcomeCategory).sort(sortOutcomes);
  },
  { keptFor: Infinity, isWhole: (list) => list.length > 0 },
);

export function useOutcomeGoals() {
  const { data = [], state, retry } = useLoad('all', getOutcomes);
  return { goals: data, isLoading: state === 'loading', hasFailed: state === 'failed', retry };
}
