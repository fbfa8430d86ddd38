/*
 * Draws the tab section of downloaded groups, taken from `useDownloadedGroups` instead of the
 * section's own list. While that hook loads or has failed, a plain `Section` holds a spinner or a
 * retry cell. Afterwards `ContentGroups` gets the section with its list replaced; title and
 * see-all are the same in both cases.
 */
import { useNavigation } from '@react-navigation/native';

import { ContentGroups } from '@/components/sections/ContentGroups';
import { Section } from '@/components/sections/Section';
import { FailedCell } from '@/components/states/FailedCell';
import { ContentListActivityIndicator } from '@/components/states/indicators';
import { useDownloadedGroups } from '@/hooks/useDownloadedGroups';
import type { SectionProps } from '@/screens/Tabs/types';

/** The collections of which lessons are on the device. */
export function ManageDownloadsSection({ section, onGoToContentGroup }: SectionProps) {
  const navigation = useNavigation();
  const { groups, isLoading, hasFailed, retry } = useDownloadedGroups();
  const title = section.title || 'Manage downloads';
  const onSeeAll = () => navigation.navigate('ManageDownloads');
  if (isLoading || hasFailed)
    return (
      <Section title={title} onSeeAll={onSeeAll}>
        {isLoading ? <ContentListActivityIndicator /> : <FailedCell what="your downloads" onRetry={retry} />}
      </Section>
    );

  // `||` turns a limit of 0 into `undefined`, which makes `slice` keep the whole list: of 8
  // groups, 3 shows three and 0 shows all eight.
  const list = groups.slice(0, section.sectionVisibleItems || undefined);
  return (
    <ContentGroups
      title={title}
      section={{ ...section, list, initialListLength: list.length }}
      isAlwaysDrawn
      onPress={(contentGroup) => navigation.navigate('ManageCollectionDownloads', { contentGroup })}
      onGoToContentGroup={onGoToContentGroup}
      onSeeAll={onSeeAll}
    />
  );
}
