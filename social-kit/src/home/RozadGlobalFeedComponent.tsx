/*
 * Shows the ranked feed as a long list that loads further pages, refreshes on a pull and reports
 * which posts were seen. The posts come from the store's global feed slice, while the progress of
 * loading comes from the `newsfeed` state. Gaining focus and connection starts the first load; the
 * list's end, or content too short to fill it, asks for more. Each new value of `newsCount` makes
 * a fresh list, and the layout handler then puts it at its top.
 */
import { useEffect, useRef } from 'react';
import { ActivityIndicator, FlatList, View, type LayoutChangeEvent, type ViewToken } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { pullToRefresh } from '@/device/scrolling/refresh';
import { useStore } from '@/utils/createStore';
import { ComponentID } from '../configuration/ids';
import { useRozadComponent } from '../configuration/useRozadElement';
import { newsfeed } from '../data/newsfeed';
import { LoadState } from '../elements/LoadState';
import { useShortList } from '../elements/useShortList';
import { RozadPostContentComponent } from '../posts/RozadPostContentComponent';
import { useAuth } from '../session/AuthContextProvider';
import { useSlice } from '../store/createSlice';
import type { FormattedPost } from '../store/formattedPost';
import { store } from '../store/store';
import { themed } from '../theme/themed';
import { NewsFeedLoadingComponent } from '../timeline/NewsFeedLoadingComponent';
import { PostGap } from '../timeline/PostGap';

/** A post counts as seen once it is in view as a whole, or fills most of the screen. */
const seen = { viewAreaCoveragePercentThreshold: 60 };
/**
 * Stays outside the component because FlatList does not allow this handler to change while it is
 * mounted. A function made on each render would raise an error.
 */
const markAsSeen = ({ viewableItems }: { viewableItems: ViewToken<FormattedPost>[] }) =>
  viewableItems.forEach(({ item }) => item.analytics.markAsViewed());

/**
 * Outside the component it remains the same function, so a render of the feed does not by itself
 * hand the list a new `renderItem`.
 */
const renderPost = ({ item }: { item: FormattedPost }) => (
  <RozadPostContentComponent post={item} RozadPostContentComponentStyle="feed" />
);

/** The ranked posts of everything and everybody that the member follows. */
export function RozadGlobalFeedComponent({ pageId }: { pageId?: string }) {
  const componentId = ComponentID.global_feed_component;
  const { isExcluded, accessibilityId, themeStyles } = useRozadComponent({ pageId, componentId });
  const styles = useStyles(themeStyles.colors);
  const { isConnected } = useAuth();
  const isFocused = useIsFocused();
  const postList = useSlice(store.globalFeed, (held) => held.postList);
  const feed = useStore(newsfeed.state, (held) => held);
  const { hasAnswered, hasFailed, hasNextPage, isLoadingMore, isRefreshing, newsCount } = feed;
  // Keeps the short list from asking again while a request runs, after a failure or past the last
  // page. After a failure the member decides, through the retry in the footer.
  const canLoadMore = hasNextPage && !hasFailed && !isLoadingMore && !isRefreshing;
  const measures = useShortList(canLoadMore, () => void newsfeed.loadMore());

  // Runs again whenever focus or connection changes, so coming back to this screen or getting the
  // connection back calls `loadFirst` once more.
  useEffect(() => {
    if (isFocused && isConnected) void newsfeed.loadFirst();
  }, [isFocused, isConnected]);

  const list = useRef<FlatList<FormattedPost>>(null);
  // The count of the list that was last put at its top. It starts with the current one, so the
  // first list is not scrolled.
  const shownCount = useRef(newsCount);
  /**
   * When a new list can be seen, Firefox scrolls it to where the list before it stood. This takes it back to its top.
   */
  function onLayout(event: LayoutChangeEvent) {
    // The `onLayout` prop stands after the spread of `measures` and replaces theirs, so their
    // handler must be called from here or the short list would miss its height.
    measures.onLayout(event);
    // A height of 0 means that the list cannot be seen yet. Returning before the count is stored
    // keeps the scroll pending: if the count goes from 1 to 2 while hidden, the ref stays 1, and
    // the first layout with a height stores 2 and scrolls. Later layouts find equal counts and
    // leave the member's position alone.
    if (!event.nativeEvent.layout.height || shownCount.current === newsCount) return;
    shownCount.current = newsCount;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  // Placed after all the hooks, so that their order does not depend on the configuration.
  if (isExcluded) return null;
  // Used twice: by the pull and by the retry of an empty list that failed.
  const refresh = { refreshing: isRefreshing, onRefresh: () => void newsfeed.refresh() };
  // True during a refresh, or before there is either an answer or a failure. So a refresh after a
  // failure shows the placeholder instead of the error. An answer without posts makes both this
  // and `hasFailed` false, and the empty list shows nothing.
  const isWaiting = isRefreshing || !(hasAnswered || hasFailed);
  return (
    <FlatList
      {...measures}
      onLayout={onLayout}
      // The `key` makes a new list, which begins at its top, even while another screen covers it.
      key={newsCount}
      ref={list}
      testID={accessibilityId}
      style={styles.list}
      contentContainerStyle={styles.content}
      data={postList}
      keyExtractor={({ postId }) => postId}
      renderItem={renderPost}
      initialNumToRender={10}
      // Cards hold pictures and polls: a few at a time, so that no frame is missed.
      maxToRenderPerBatch={2}
      windowSize={11}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      refreshControl={pullToRefresh({ ...refresh, color: 'lightblue' })}
      onEndReached={() => void newsfeed.loadMore()}
      onEndReachedThreshold={0.5}
      viewabilityConfig={seen}
      onViewableItemsChanged={markAsSeen}
      ItemSeparatorComponent={PostGap}
      ListEmptyComponent={
        isWaiting || hasFailed ? (
          <LoadState
            state={isWaiting ? 'loading' : 'failed'}
            retry={refresh.onRefresh}
            what="posts"
            waiting={<NewsFeedLoadingComponent />}
          />
        ) : null
      }
      ListFooterComponent={
        postList.length ? (
          <View style={styles.end}>
            {isLoadingMore && (
              <ActivityIndicator aria-label="Loading more" color={themeStyles.colors.primary} />
            )}
            {hasFailed && (
              <LoadState state="failed" retry={() => void newsfeed.loadMore()} what="more posts" />
            )}
          </View>
        ) : null
      }
    />
  );
}

/**
 * `minHeight` keeps room at the end, so the list does not change its length when the spinner comes
 * and goes.
 */
const useStyles = themed((colors) => ({
  list: { flex: 1, backgroundColor: colors.background },
  content: { paddingBottom: 100 },
  end: { minHeight: 80, justifyContent: 'center' },
}));
