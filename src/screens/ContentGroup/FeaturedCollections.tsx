/*
 * Lists a bundle's featured collections under a title. Pressing a card and going to its collection
 * mean the same here, so both get one handler.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import { ContentGroups } from '@/components/sections/ContentGroups';

type Props = { featuredCollection?: ContentGroup[]; onPress: (collection: ContentGroup) => void };

export const FeaturedCollections = ({ featuredCollection = [], onPress }: Props) => (
  <ContentGroups
    title="Featured collections:"
    section={{ type: 'collectionList', key: 'featured', list: featuredCollection }}
    onPress={onPress}
    onGoToContentGroup={onPress}
  />
);
