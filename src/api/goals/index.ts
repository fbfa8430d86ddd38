/*
 * Reads the `goals` documents in two shapes and finds the collections that serve a goal.
 * `getAllGoals` holds each document to a schema, while `getOutcomeGoals` picks out the fields one
 * by one and insists only on a name. `getCollectionsForGoal` queries the content groups instead
 * and narrows the result on the device.
 */
import { parseContentGroups } from '@/api/contentGroup/parser';
import { ContentGroupSchema } from '@/api/contentGroup/schema';
import { parseContents } from '@/api/documents';
import { LessonSchema } from '@/api/lessons/schema';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { reader } from '@/api/reader';
import { queryDocuments } from '@/services/documents';
import { clock } from '@/utils/clock';
import { parseList, recordParser } from '@/utils/parsing';
import { isRecord, schemaRules, type RecordSchema } from '@/utils/validation';
import { OUTCOME_COLORS, type Goal, type OutcomeColor, type OutcomeGoal } from './types';

const { stringRequired, stringOptionalNullable, arrayRequiredOf, arrayOptionalNullableOf, record } =
  schemaRules;

const GoalSchema: RecordSchema = {
  key: stringRequired,
  name: stringRequired,
  imagePath: stringOptionalNullable,
  linkedPillars: arrayRequiredOf(stringRequired),
  featuredCollection: arrayOptionalNullableOf(record(ContentGroupSchema)),
  favoritesLessons: arrayOptionalNullableOf(record(LessonSchema)),
};

type RawGoal = { id: string; key: string; name: string; imagePath?: string | null; linkedPillars: string[] };

/**
 * The first linked pillar becomes the goal's pillar: ['a', 'b'] gives 'a'. The featured
 * collections and favourite lessons that the schema names are not passed on.
 */
const parseGoal = recordParser(
  'parseGoal',
  'goal',
  GoalSchema,
  ({ id, key, name, imagePath, linkedPillars }: RawGoal): Goal => ({
    id,
    pillar: linkedPillars[0],
    name,
    key,
    imageUrl: parseImageUrlFromImagePath(imagePath),
  }),
);

export const getAllGoals = reader('[API] getAllGoals error', undefined, async () =>
  parseList(parseContents(await queryDocuments('goals')), parseGoal),
);

/**
 * Gives the trimmed text: ' Sleep ' becomes 'Sleep'. A blank text, or a value that is no string,
 * gives undefined.
 */
const textOf = (value: unknown) => (typeof value === 'string' && value.trim()) || undefined;

/** Nothing for a document without a name. */
function toOutcomeGoal(goal: Record<string, unknown>): OutcomeGoal | undefined {
  const name = textOf(goal.name);
  if (!name) return undefined;
  // Only ids are kept from the featured groups. An entry that is no record, or has no string as
  // its id, is skipped without losing the others.
  const featured = Array.isArray(goal.featuredCollection) ? goal.featuredCollection : [];
  // The cast only satisfies `includes` below, which does the real test: a colour outside
  // `OUTCOME_COLORS` becomes undefined.
  const color = goal.color as OutcomeColor;
  return {
    id: goal.id as string,
    key: (goal.key || goal.id) as string,
    name,
    description: (goal.description as string) || undefined,
    imageUrl: parseImageUrlFromImagePath(goal.imagePath as string),
    pillar: (goal.linkedPillars as string[] | undefined)?.[0],
    featuredCollectionIds: featured.flatMap((group) =>
      isRecord(group) && typeof group.id === 'string' ? [group.id] : [],
    ),
    emoji: textOf(goal.emoji),
    color: OUTCOME_COLORS.includes(color) ? color : undefined,
    order: typeof goal.order === 'number' ? goal.order : undefined,
  };
}

/**
 * Documents without a name came back as undefined and are dropped here. The list isn't sorted;
 * `order` is only handed on.
 */
export const getOutcomeGoals = reader('[API] getOutcomeGoals error', [], async () =>
  parseContents(await queryDocuments('goals'))
    .map(toOutcomeGoal)
    .filter((goal) => goal !== undefined),
);

/** The published collections that serve a goal, by the goal's name. */
export const getCollectionsForGoal = reader('[API] getCollectionsForGoal error', [], async (goal: string) => {
  const documents = await queryDocuments('contentGroups', {
    where: [['filters.defaultFilters.goals', 'array-contains', goal]],
  });
  // The query narrows by goal alone, so the rest is tested here. A collection dated exactly now
  // counts as published, and one dated later stays out until a call after that time.
  return parseContentGroups(parseContents(documents)).filter(
    ({ type, temporary, publishedAt }) => type === 'collection' && !temporary && publishedAt <= clock.now(),
  );
});
