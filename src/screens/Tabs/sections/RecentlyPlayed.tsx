/*
 * Hands the section's own list to `ContentGroups`, adding its length and a default title. See-all
 * passes the whole section along as a route parameter, so the next screen starts from the same
 * data.
 */
import { useNavigation } from '@react-navigation/native';

import { ContentGroups } from '@/components/sections/ContentGroups';
import type { SectionProps } from '@/screens/Tabs/types';

/** What the member may go on with, mentors among them. */
export function RecentlyPlayed({ section, onPress, onGoToContentGroup }: SectionProps) {
  const navigation = useNavigation();
  return (
    <ContentGroups
      title={section.title || 'Recently played'}
      section={{ ...section, initialListLength: section.list?.length }}
      onPress={onPress}
      onGoToContentGroup={onGoToContentGroup}
      onSeeAll={() => navigation.navigate('RecentlyPlayedSeeAll', { section })}
    />
  );
}
