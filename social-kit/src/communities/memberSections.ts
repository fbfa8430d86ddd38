import type { UserSummary } from '../elements/UserItem';

export type Entry = { title: string } | UserSummary;

/** People under the first letters of their names, in the order of the first one of each. */
export function memberSections(users: readonly UserSummary[], excluded: readonly UserSummary[]): Entry[] {
  const sections = new Map<string, UserSummary[]>();
  for (const user of users) {
    if (excluded.some(({ userId }) => userId === user.userId)) continue;
    const title = user.displayName.slice(0, 1).toUpperCase();
    sections.set(title, [...(sections.get(title) ?? []), user]);
  }
  return [...sections].flatMap(([title, people]) => [{ title }, ...people]);
}
