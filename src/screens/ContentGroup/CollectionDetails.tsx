/*
 * Puts one collection, taken from the route's parameters, under the frame that bundles use too.
 * Progress and the filters that led here are gathered once, on the first render, and handed to
 * GroupFrame, which reports them when it mounts. Lessons finished later leave that report as it
 * was.
 */
import { use, useState } from 'react';

import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import type { RootScreenProps } from '@/navigation/routes';
import { ASPECT_RATIO } from '@/theme/layout';
import { CollectionTabs } from './CollectionTabs';
import { GroupFrame } from './GroupFrame';
import { GroupHead } from './GroupHead';

/** One collection: what it is about, its lessons, and the member's notes on them. */
export default function CollectionDetails({ route }: RootScreenProps<'CollectionDetails'>) {
  const { collection, context, filteredExpertises, filteredCategories, fromOnboardingChecklist } =
    route.params;
  // A collection without lesson ids reports 0 of 0. With five ids of which the profile has
  // finished two, progress is 2 and progressTotal 5.
  const { itemIds = [] } = collection;
  const { currentProfile } = use(ProfileContext);
  const { contentGroupIsInAnyLearningPath } = use(TabsDataContext);
  // The report of the opening tells how things were when the screen opened.
  const [opening] = useState(() => ({
    progress: itemIds.filter((id) => currentProfile?.finishedLessons?.includes(id)).length,
    progressTotal: itemIds.length,
    inALearningPath: contentGroupIsInAnyLearningPath(collection),
    filteredExpertises,
    filteredCategories,
  }));

  return (
    <GroupFrame group={collection} context={context} opening={opening}>
      <GroupHead group={collection} coverRatio={ASPECT_RATIO.detailsPack} />
      <CollectionTabs collection={collection} fromOnboardingChecklist={fromOnboardingChecklist} />
    </GroupFrame>
  );
}
