/*
 * Lists the groups that a search has found, or hands over to `EmptyState` while there are none.
 * The search itself lives in `useLibrarySearch`; this screen only reads its results and asks for
 * further pages through `onFetchMore`. That one function serves scrolling to the end as well as
 * the retry, both in the empty state and in the footer. A press on a card opens the group or,
 * before its release, plays its free lesson.
 */
import { FlatList, StyleSheet, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { WideCarouselCard } from '@/components/groups/WideCarouselCard';
import { NextPage } from '@/components/lists/NextPage';
import { LiveText } from '@/device/text/LiveText';
import { useOpenGroup } from '@/playback/useOpenGroup';
import { usePlayById } from '@/playback/usePlayById';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT, IS_ON_WIDE_SCREEN } from '@/theme/layout';
import { font } from '@/theme/text';
import { clock } from '@/utils/clock';
import { EmptyState } from './EmptyState';
import type { LibrarySearch } from './useLibrarySearch';

type Props = Pick<LibrarySearch, 'searchQuery' | 'isLoadingData' | 'results'> & {
  context: 'library' | 'experts';
};

/**
 * Declared outside the screen so that it stays the same component between renders; one made inside
 * would be mounted anew each time.
 */
const Gap = () => <View style={{ height: 16 }} />;

/** What was found, in the place of the tab's sections. */
export function SearchScreen({ searchQuery, isLoadingData, results, context }: Props) {
  const { pressGroup } = useOpenGroup(context);
  const playById = usePlayById(context);
  const { list, isEmpty, hasMore, hasFailed, onFetchMore } = results;

  function open(group: ContentGroup) {
    // Negated on purpose of the odd case: an invalid date gives NaN, for which the comparison is
    // false, and the group then opens like one that is out. So does a group released at this very
    // moment.
    if (!(group.releaseAtDate.getTime() > clock.now())) return pressGroup(group);
    // A course that isn't out yet may have one free lesson, which can be played already.
    const [freeId] = group.freeItemIds ?? [];
    // Without a free lesson a press does nothing.
    return freeId ? playById(freeId, group) : undefined;
  }

  // A failure of the first page lands here and becomes the retry. Once there are groups, they stay
  // in view and a failure shows in the footer instead.
  if (!list.length)
    return (
      <EmptyState
        searchQuery={searchQuery}
        isLoadingData={isLoadingData}
        resultsNotFound={isEmpty}
        onRetry={hasFailed ? onFetchMore : undefined}
        context={context}
      />
    );
  // The count covers the groups loaded so far, so it grows with each page. `handled` lets the
  // first tap on a card open it while the keyboard is up, instead of just closing the keyboard.
  return (
    <FlatList
      style={styles.list}
      contentContainerStyle={styles.content}
      data={list}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <WideCarouselCard item={item} onPress={open} imageFirst />}
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={
        <LiveText style={styles.count}>
          {`${list.length} ${list.length === 1 ? 'result' : 'results'} found`}
        </LiveText>
      }
      ListFooterComponent={hasMore ? <NextPage hasFailed={hasFailed} onRetry={onFetchMore} /> : undefined}
      initialNumToRender={IS_ON_WIDE_SCREEN ? 12 : 6}
      windowSize={7}
      showsVerticalScrollIndicator={false}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      onEndReached={onFetchMore}
      onEndReachedThreshold={0.33}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: (CHIN_HEIGHT ?? 0) + 24 },
  count: { ...font.paragraphMedium, marginTop: 12, marginHorizontal: 16, color: COLORS.greys.medium },
});
