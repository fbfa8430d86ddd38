/*
 * Draws the found communities or people, whichever kind was asked for, by handing a search's
 * outcome to LiveList in the shape of live data. It keeps nothing itself: the results, the state,
 * the retry and the step to the next page come in as props from the page that searches. Each row
 * is a SearchResultItem, which gets the page and component ids passed on.
 */
import { StyleSheet } from 'react-native';
import type { Community, User } from 'social-client/types';

import { ComponentID, PageID } from '../configuration/ids';
import { useRozadComponent } from '../configuration/useRozadElement';
import type { Live } from '../data/liveQuery';
import { LiveList } from '../elements/LiveList';
import { SearchResultItem } from './SearchResultItem';

type Props = {
  /** Null while there is none. */
  searchResult: readonly (Community | User)[] | null;
  /** Which of them are looked for: `TabName.Communities` or `TabName.Users`. */
  searchType: string;
  onNextPage: (() => void) | null;
  /** Undefined while nothing is asked. */
  state?: Live<unknown>['state'];
  retry: () => void;
  pageId?: string;
};

/**
 * The list has the search type as its key, so a change of type mounts a new list instead of going
 * on with the old one and its scroll position.
 */
export function RozadCommunitySearchResultComponent({
  searchResult,
  searchType,
  onNextPage,
  state,
  retry,
  pageId = PageID.WildCardPage,
}: Props) {
  const componentId = ComponentID.community_search_result;
  const { isExcluded, accessibilityId } = useRozadComponent({ pageId, componentId });
  // Without a state nothing was asked yet, so there is no list at all, not even an empty one.
  if (isExcluded || !state) return null;
  return (
    <LiveList
      key={searchType}
      testID={accessibilityId}
      live={{
        state,
        retry,
        data: searchResult ? [...searchResult] : undefined,
        hasNextPage: !!onNextPage,
        isLoadingMore: false,
        // A null onNextPage makes hasNextPage false above; should the list call this all the same,
        // nothing happens.
        loadMore: () => onNextPage?.(),
      }}
      keyOf={(item) => ('communityId' in item ? item.communityId : item.userId)}
      row={(item) => <SearchResultItem item={item} pageId={pageId} componentId={componentId} />}
      what="the results"
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingTop: 8, paddingBottom: 110 },
});
