/*
 * Shows mentors in an endless carousel, with category chips above it if the section asks for them.
 * The chosen category is kept here: a chip sets it, loopOrder arranges the groups by it, and a
 * changed order gives the carousel a new key.
 */
import { useState } from 'react';

import { Section } from '@/components/sections/Section';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import type { SectionProps } from '@/screens/Tabs/types';
import { clock } from '@/utils/clock';
import { AuthorCategoriesCarousel } from './AuthorCategoriesCarousel';
import { InfiniteCarousel } from './InfiniteCarousel';
import { loopOrder } from './loopOrder';

/** Mentors in a carousel without an end. A category brings its own to the front. */
export function ContentGroupsLoop({ section, onPress, onSeeAll }: SectionProps) {
  const [categoryId, setCategoryId] = useState<string>();
  // Taken once, on mount. A new time on each render could change the order and so the key, which
  // would throw the carousel back to its start.
  const [openedAt] = useState(clock.now);
  // An empty result goes to the placeholder, as the carousel divides by the number of groups.
  const groups = loopOrder(section.list ?? [], categoryId, openedAt);
  return (
    <>
      {section.showAuthorCategoriesOrderTab && (
        <AuthorCategoriesCarousel
          categories={section.authorCategories}
          selectedId={categoryId}
          onCategorySelect={setCategoryId}
        />
      )}
      <Section
        title={section.title}
        cellType={section.style?.cellType}
        onSeeAll={section.forceSeeAll ? onSeeAll : undefined}
      >
        {groups.length ? (
          // Another order is another carousel, which opens on its first mentor.
          <InfiniteCarousel key={groups.map(({ id }) => id).join()} groups={groups} onPress={onPress} />
        ) : (
          <EmptyStateCell emptyStateItem={{ normalText: section.placeholderText }} />
        )}
      </Section>
    </>
  );
}
