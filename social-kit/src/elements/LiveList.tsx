import type { ReactElement, ReactNode, Ref } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, type FlatListProps } from 'react-native';

import type { LiveMany } from '../data/useMany';
import { useKitTheme } from '../theme/ThemeProvider';
import { LoadState } from './LoadState';
import { useShortList } from './useShortList';

type Props<T> = Omit<FlatListProps<T>, 'data' | 'renderItem' | 'keyExtractor' | 'ListHeaderComponent'> & {
  ref?: Ref<FlatList<T>>;
  /** What `useMany` gives. `data` may be a part of it. */
  live: LiveMany<T>;
  keyOf: (item: T) => string;
  /** Draws a row. Give it to a component under `memo`: then a delivery redraws only what has changed. */
  row: (item: T) => ReactElement | null;
  /** As in "Couldn't load <posts>. Tap to try again." */
  what: string;
  /** The top of the page, which scrolls with the list. */
  head?: ReactElement | null;
  /** Stands in for the spinner. */
  waiting?: ReactNode;
  /** Below the last row. */
  foot?: ReactElement;
  /** Once it is known that there is nothing. */
  empty?: ReactElement | null;
};

/** A list of the cloud's records with everything around it: loading, failed, empty, and the next pages. */
export function LiveList<T>({ live, keyOf, row, what, head, foot, waiting, empty, ...list }: Props<T>) {
  const { primary } = useKitTheme();
  const { state, data, hasNextPage, isLoadingMore, hasFailed, loadMore, retry } = live;
  const isReady = state === 'ready';
  // While there are more pages an empty list says nothing: everything on the first ones may have been left out.
  const isEmpty = isReady && !hasNextPage;
  const ofMore = hasFailed ? 'failed' : 'loading';
  const measures = useShortList(hasNextPage && !isLoadingMore, loadMore);
  return (
    <FlatList
      onEndReachedThreshold={0.8}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      {...list}
      {...measures}
      data={data}
      keyExtractor={keyOf}
      renderItem={({ item }) => row(item)}
      onEndReached={loadMore}
      ListHeaderComponent={head}
      ListEmptyComponent={
        isEmpty ? (
          empty
        ) : (
          <LoadState state={isReady ? ofMore : state} retry={retry} what={what} waiting={waiting} />
        )
      }
      ListFooterComponent={
        isLoadingMore ? (
          <ActivityIndicator aria-label="Loading more" color={primary} style={styles.more} />
        ) : isReady && data?.length ? (
          foot
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({ more: { marginVertical: 20 } });
