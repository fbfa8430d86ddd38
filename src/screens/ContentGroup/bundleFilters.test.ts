/*
 * Checks how a press changes a bundle's selection and which chips are offered before anything is
 * selected.
 */
import { chipsOf, withPressed } from './bundleFilters';

const filters = {
  allFilters: { pillars: ['physical'], pillarExpertises: ['beginner', 'advanced'], goals: ['calm'] },
  selectedFilters: { pillars: ['physical'], pillarExpertises: ['beginner'] },
};

// In turn: a value replaced, one taken away, a type added, and a type that can't be selected.
test.each([
  ['pillarExpertises', 'advanced', ['physical', 'advanced']],
  ['pillarExpertises', 'beginner', ['physical']],
  ['categories', 'Money', ['physical', 'beginner', 'Money']],
  ['goals', 'calm', ['physical', 'beginner']],
])('a press in %s on %s leaves one value of its type at most', (type, value, selected) => {
  expect(Object.values(withPressed(filters, type, value).selectedFilters ?? {}).flat()).toEqual(selected);
});

test('a bundle that has chosen nothing yet offers its chips', () => {
  // One pillar, two expertises and one goal make four chips.
  expect(chipsOf({ allFilters: filters.allFilters }).map(({ isSelected }) => isSelected)).toEqual(
    Array(4).fill(false),
  );
});
