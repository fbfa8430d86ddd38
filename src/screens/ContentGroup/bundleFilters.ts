import type { ContentGroupFilters, FilterMap } from '@/api/contentGroup/types';

/** The types that a chip can select. */
const TYPES: readonly string[] = ['pillars', 'pillarExpertises', 'categories'] satisfies (keyof FilterMap)[];

const LABELS: Record<string, string> = {
  financial: 'Financial',
  physical: 'Physical',
  relationship: 'Relationship',
  intellectual: 'Intellectual',
  emotional: 'Emotional',
  beginner: 'Beginner',
  advanced: 'Advanced',
  expert: 'Expert',
};

export const getDisplayValue = (value: string) => (Object.hasOwn(LABELS, value) ? LABELS[value] : value);

/** One chip for each value on offer. */
export function chipsOf({ allFilters = {}, selectedFilters = {} }: ContentGroupFilters) {
  const selected = Object.values(selectedFilters).flat();
  return Object.entries(allFilters).flatMap(([type, values]) =>
    (values ?? []).map((value) => ({ type, value, isSelected: selected.includes(value) })),
  );
}

/** The filters after a press on a chip: each type holds one value at most, and a second press takes it away. */
export function withPressed(filters: ContentGroupFilters, type: string, value: string): ContentGroupFilters {
  if (!TYPES.includes(type)) return { ...filters };
  const selected = filters.selectedFilters?.[type as keyof FilterMap] ?? [];
  return {
    ...filters,
    selectedFilters: { ...filters.selectedFilters, [type]: selected.includes(value) ? [] : [value] },
  };
}
