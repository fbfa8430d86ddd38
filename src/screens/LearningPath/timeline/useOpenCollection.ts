import { useNavigation } from '@react-navigation/native';

import type { ContentGroup } from '@/api/contentGroup/types';

/** Opens a collection or a bundle of a path. The collection of the daily sessions can't be opened from there. */
export function useOpenCollection() {
  const { navigate } = useNavigation();
  return (group: ContentGroup) => {
    if (group.type === 'bundle') navigate('BundleDetails', { bundle: group });
    else if (group.subType !== 'dailyKelo') navigate('CollectionDetails', { collection: group });
  };
}
