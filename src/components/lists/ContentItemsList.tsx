import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import type { EmptyState } from '@/components/states/emptyStates';
import { ContentListActivityIndicator } from '@/components/states/indicators';
import { CHIN_HEIGHT, IS_ON_WIDE_SCREEN } from '@/theme/layout';
import { NextPage } from './NextPage';

type Props<Item> = {
  data: readonly Item[];
  renderItem: (item: Item) => ReactElement | null;
  /** The first answer is still on its way. */
  isInitializing: boolean;
  emptyStateData: EmptyState;
  /** Shown instead of the empty text when the list could not be read. `NextPage` tells of a later page that failed. */
  failed?: ReactElement | false;
  canLoadMore?: boolean;
  /** React Native calls it again and again near the end of the list, also when there is nothing more to ask for. */
  onLoadMore?: () => void;
  ListHeaderComponent?: ReactElement | null;
};

/** A screen's long list, page after page. */
export const ContentItemsList = <Item extends { id: string }>({
  data,
  renderItem,
  isInitializing,
  emptyStateData,
  failed,
  canLoadMore,
  onLoadMore,
  ListHeaderComponent,
}: Props<Item>) => (
  <FlatList
    style={styles.list}
    contentContainerStyle={styles.content}
    data={data}
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => renderItem(item)}
    ListHeaderComponent={ListHeaderComponent}
    ListEmptyComponent={
      isInitializing
        ? ContentListActivityIndicator
        : failed || <EmptyStateCell emptyStateItem={emptyStateData} />
    }
    ListFooterComponent={
      canLoadMore && data.length ? (
        <NextPage hasFailed={!!failed} onRetry={() => onLoadMore?.()} />
      ) : undefined
    }
    initialNumToRender={IS_ON_WIDE_SCREEN ? 14 : 8}
    showsVerticalScrollIndicator={false}
    onEndReached={onLoadMore}
    onEndReachedThreshold={0.33}
  />
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: (CHIN_HEIGHT ?? 0) + 12 },
});
