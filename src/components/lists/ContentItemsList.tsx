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
  /** In the place of the empty text, for what could not be read. A later page has a text of its own. */
  failed?: ReactElement | false;
  canLoadMore?: boolean;
  /** Called again and again near the end: it decides whether there is something to ask for. */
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
