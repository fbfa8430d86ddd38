import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { RootScreenProps } from '@/navigation/routes';
import { COLORS } from '@/theme/colors';
import { ASPECT_RATIO, STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { font } from '@/theme/text';
import { BundleCollections } from './BundleCollections';
import { ContentGroupFilters } from './ContentGroupFilters';
import { FavoritesLessons } from './FavoritesLessons';
import { FeaturedCollections } from './FeaturedCollections';
import { GroupFrame } from './GroupFrame';
import { GroupHead } from './GroupHead';
import { useBundle } from './useBundle';

/** A bundle: collections that belong together, to be narrowed down by what interests the member. */
export default function BundleDetails({ navigation, route }: RootScreenProps<'BundleDetails'>) {
  const { bundle, context } = route.params;
  const { featuredCollection = [], favoritesLessons = [] } = bundle;
  const { filters, updateFilters, ...answer } = useBundle(bundle);
  // The list's greatest height so far. When a filter leaves fewer collections, or none are read yet, the page would
  // otherwise become shorter and move under the member's finger.
  const [height, setHeight] = useState(0);
  // Some bundles begin with what is best in them, in the place of their cover.
  const hasHighlights = featuredCollection.length + favoritesLessons.length > 0;

  const open = (collection: ContentGroup) =>
    navigation.navigate('CollectionDetails', {
      collection,
      filteredExpertises: filters?.selectedFilters?.pillarExpertises,
      filteredCategories: filters?.selectedFilters?.categories,
    });

  return (
    <GroupFrame group={bundle} context={context} hasTitleBar={hasHighlights}>
      {hasHighlights ? (
        <View style={styles.highlights}>
          <FavoritesLessons lessons={favoritesLessons} onGoToContentGroup={open} />
          <FeaturedCollections featuredCollection={featuredCollection} onPress={open} />
        </View>
      ) : (
        <GroupHead group={bundle} coverRatio={ASPECT_RATIO.wider} />
      )}
      <View
        style={[styles.body, { minHeight: height }]}
        onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
      >
        <Text role="heading" aria-level={2} style={styles.heading}>
          {filters?.defaultFilters ? 'Browse by interest and expertise' : 'In this bundle'}
        </Text>
        {filters?.allFilters && <ContentGroupFilters filters={filters} updateFilters={updateFilters} />}
        <BundleCollections {...answer} isFiltered={!!filters?.allFilters} onPress={open} />
      </View>
    </GroupFrame>
  );
}

const styles = StyleSheet.create({
  highlights: { paddingTop: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE + 24 },
  body: {
    gap: 16,
    marginHorizontal: 16,
    paddingTop: 24,
    borderTopWidth: 1,
    borderTopColor: COLORS.greys.darkerTransparent,
  },
  heading: { ...font.h3Bold, color: COLORS.white },
});
