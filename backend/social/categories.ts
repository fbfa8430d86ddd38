/*
 * Answers requests for categories and roles. A list is returned as a description of its rows,
 * order, view and limit, while a single category is looked up and turned into its view at once.
 */
import { type Args, limitOf, notFound } from './args';
import type { List } from './lists';
import type { CategoryRecord } from './records';
import type { Row } from './tables';
import { categoryView } from './views';
import type { World } from './world';

export const getCategories = (world: World, _me: string, { limit }: Args): List<Row<CategoryRecord>> => ({
  rows: world.categories.all(),
  // The id settles the order of categories with equal names.
  place: ({ name, id }) => [name, id],
  view: categoryView,
  limit: limitOf(limit, 20),
});

export function getCategory(world: World, _me: string, { categoryId }: Args) {
  const category = world.categories.get(categoryId);
  if (!category) throw notFound();
  return categoryView(category);
}

/** Expert roles only: "member" gives nothing. */
export function getRole(world: World, _me: string, { roleId }: Args) {
  const role = world.roles.get(roleId);
  return role && { roleId: role.id, displayName: role.displayName };
}
