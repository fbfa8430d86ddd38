import { useNavigation } from '@react-navigation/native';

import { ContentGroups } from '@/components/sections/ContentGroups';
import type { SectionProps } from '@/screens/Tabs/types';
import { useFreshList } from './useFreshList';

type Props = Pick<SectionProps, 'section' | 'onPress' | 'onGoToContentGroup'> & {
  /** What the member keeps, by the profile. */
  ids?: string[];
  /** How many there are; those that are shown unless it is given. */
  count?: number;
};

/** A part of the member's list, as it is now. */
export function SavedSection({ section, ids, count, ...presses }: Props) {
  const navigation = useNavigation();
  const list = useFreshList(section, ids?.join());
  return (
    <ContentGroups
      // A list that shrinks to one card stands at its start again.
      key={list.length > 1 ? 'several' : 'one'}
      {...presses}
      title={section.title || 'Saved'}
      section={{ ...section, list: [...list], initialListLength: count ?? list.length }}
      isAlwaysDrawn
      onSeeAll={() => navigation.navigate('SavedSeeAll')}
    />
  );
}
