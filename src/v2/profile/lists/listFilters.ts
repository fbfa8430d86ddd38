import type { MyListEntry } from '@/v2/profile/myList';

export type ListFilter = 'all' | MyListEntry['kind'];

const FILTERS: { key: ListFilter; label: string }[] = [
  { key: 'all', label: 'All' },
  { key: 'session', label: 'Sessions' },
  { key: 'expert', label: 'Experts' },
  { key: 'course', label: 'Courses' },
  { key: 'path', label: 'Paths' },
];

/** If nothing of the chosen kind is left, everything is shown. The choice counts again once there is something. */
export function listFilters(items: readonly MyListEntry[], chosen: ListFilter) {
  const of = (key: ListFilter) => (key === 'all' ? items : items.filter(({ kind }) => kind === key));
  const filter = of(chosen).length ? chosen : 'all';
  const chips = FILTERS.filter(({ key }) => key === 'all' || of(key).length).map(({ key, label }) => ({
    key,
    label: `${label} ${of(key).length}`,
  }));
  return { chips, filter, shown: of(filter) };
}
