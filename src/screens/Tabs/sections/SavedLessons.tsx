/*
 * Feeds `SavedSection` the content ids of the profile's favorites. No count is passed, so the
 * length of the shown list stands in.
 */
import { use } from 'react';

import { ProfileContext } from '@/contexts/ProfileContext';
import type { SectionProps } from '@/screens/Tabs/types';
import { SavedSection } from './SavedSection';

export function SavedLessons(props: SectionProps) {
  const { currentProfile } = use(ProfileContext);
  const favorites = currentProfile && (currentProfile.lessonFavorites ?? []);
  return <SavedSection {...props} ids={favorites?.map(({ linkedContentId }) => linkedContentId)} />;
}
