import type { TabSection } from '@/api/appData/types';

/** Whether a section offers its whole list: `count` is how many items there are. */
export const isSeeAllDue = (
  { forceSeeAll, sectionVisibleItems, initialListLength = 0 }: TabSection,
  count = initialListLength,
) => !!forceSeeAll || (typeof sectionVisibleItems === 'number' && count >= sectionVisibleItems);

/** A section without items isn't drawn, unless it always offers its whole list. */
export const isSectionDrawn = ({ forceSeeAll }: TabSection, items?: readonly unknown[]) =>
  !!forceSeeAll || !!items?.length;
