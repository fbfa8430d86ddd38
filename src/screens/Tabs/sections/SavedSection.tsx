import { useNavigation } from '@react-navigation/native';

import { ContentGroups } from '@/components/sections/ContentGroups';
import type { SectionProps } from '@/screens/Tabs/types';
import { useFreshList } from './useFreshList';

type Props = Pick<SectionProps, 'section' | 'onPress' | 'onGoToContentGroup'> & {
  /** The ids of what the member has saved, from the profile. */
  ids?: string[];
  /** How long the whole list is. Without it, as many as are shown. */
  count?: number;
};

/** A part of the member's list, as it is now. */
export function SavedSection({ section, ids, count, ...presses }: Props) {
  const navigation = useNavigation();
  const list = useFreshList(section, ids?.join());
  return (
    <ContentGroups
      // A list that shrinks to one card is built anew. Otherwise it could stay scrolled past that card.
      key={list.length > 1 ? 'several' : 'one'}
      {...presses}
      title={section.title || 'Saved'}
      section={{ ...section, list: [...list], initialListLength: count ?? list.length }}
      isAlwaysDrawn
      onSeeAll={() => navigation.navigate('SavedSeeAll')}
    />
  );
}
