/*
 * Feeds `SavedSection` the profile's saved ids and their full number, keeping a missing profile
 * apart from an empty list.
 */
import { use } from 'react';

import { ProfileContext } from '@/contexts/ProfileContext';
import type { SectionProps } from '@/screens/Tabs/types';
import { SavedSection } from './SavedSection';

export function SavedContentGroups(props: SectionProps) {
  const { currentProfile } = use(ProfileContext);
  const ids = currentProfile && (currentProfile.savedItems ?? []);
  return <SavedSection {...props} ids={ids} count={ids?.length ?? 0} />;
}
