/*
 * Picks one of four views for the state of a bundle's read: a spinner, a failure cell with a
 * retry, an empty cell, or a wrapping grid of cards. The checks run in that order, so an empty
 * list counts as empty only once the read is ready. It keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { SimpleCard } from '@/components/groups/SimpleCard';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import { bundleEmptyStateData, bundleWithFiltersEmptyStateData } from '@/components/states/emptyStates';
import { FailedCell } from '@/components/states/FailedCell';
import { ListActivityIndicator } from './ListActivityIndicator';

type Props = {
  collections: readonly ContentGroup[];
  state: 'loading' | 'ready' | 'failed';
  /**
   * BundleDetails sets this when the bundle offers filters at all, even if no chip is selected.
   */
  isFiltered: boolean;
  onPress: (collection: ContentGroup) => void;
  retry: () => void;
};

/** The grid of a bundle. */
export function BundleCollections({ collections, state, isFiltered, onPress, retry }: Props) {
  if (state === 'loading') return <ListActivityIndicator />;
  if (state === 'failed') return <FailedCell what="the collections" onRetry={retry} />;
  if (!collections.length)
    return (
      <EmptyStateCell emptyStateItem={isFiltered ? bundleWithFiltersEmptyStateData : bundleEmptyStateData} />
    );
  return (
    <View style={styles.grid}>
      {collections.map((collection) => (
        <SimpleCard key={collection.id} item={collection} onPress={onPress} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, marginTop: 8 },
});
