/*
 * Shows one section's whole list for three routes. The route name picks the play context, the row
 * gap and whether lessons are listed instead of groups. `useSeeAll` delivers the items page by
 * page along with its loading flags, and `content` turns those into a spinner, a failure, an empty
 * state or the list. One `style` value feeds both the list's layout and each group's row, so the
 * two stay in step.
 */
import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { TabSection } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Note } from '@/api/notes/types';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { ContentGroupRenderedItem } from '@/components/groups/ContentGroupRenderedItem';
import { getContentGroupStyle } from '@/components/groups/getContentGroupStyle';
import { NextPage } from '@/components/lists/NextPage';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import { FailedCell } from '@/components/states/FailedCell';
import { ContentListActivityIndicator } from '@/components/states/indicators';
import { useMouseDrag } from '@/device/scrolling/useMouseDrag';
import type { RootScreenProps } from '@/navigation/routes';
import { useOpenGroup } from '@/playback/useOpenGroup';
import { SeeAllNote } from './SeeAllNote';
import { useSeeAll } from './useSeeAll';

type Name = 'SeeAll' | 'RecentlyPlayedSeeAll' | 'SeeAllLessons';

/** What tells the lists apart. `context` names where a play started, `gap` is the space between the rows of a grid. */
const lists: Record<Name, { context: string; gap: number; ofLessons?: boolean }> = {
  SeeAll: { context: 'home', gap: 16 },
  RecentlyPlayedSeeAll: { context: 'library', gap: 32 },
  SeeAllLessons: { context: 'SeeAllLessons', gap: 16, ofLessons: true },
};

const USUAL_TITLES: Record<string, string> = { collectionList: 'Collections', bundleList: 'Bundles' };

/**
 * `||` rather than `??` makes an empty title fall through as well. A `bundleList` section without
 * either title becomes 'Bundles', and a type missing from the table becomes 'Kelo'.
 */
const titleOf = ({ type, title, seeAllConfig }: TabSection) =>
  seeAllConfig?.title || title || USUAL_TITLES[type] || 'Kelo';

const isNote = (item: ContentGroup | Note): item is Note => item.type === 'note';

/** One section of the tabs in full. */
export default function SeeAll({ route }: RootScreenProps<Name>) {
  const { section } = route.params;
  const { context, gap, ofLessons } = lists[route.name];
  const { items, isLoadingFirst, isLoading, hasFailed, hasMore, loadMore } = useSeeAll(section, ofLessons);
  const { pressGroup, openGroup } = useOpenGroup(context);
  // A section's own config wins, even for notes. Only a notes section without one gets the note
  // cell type.
  const style = section.seeAllConfig ?? (section.type === 'notes' ? { cellType: 'note' } : undefined);
  const { list, addSeparator } = getContentGroupStyle(style, true);
  const rows = useRef<FlatList>(null);
  // The last argument turns true only when rows exist and run sideways. Before that no FlatList is
  // mounted and the ref is still null.
  useMouseDrag(rows, 1, items.length > 0 && !!list.horizontal);

  function content() {
    // This comes before the checks below, so a load that runs while nothing is listed shows the
    // spinner and not the failure or the empty state.
    if (isLoadingFirst || (isLoading && !items.length)) return <ContentListActivityIndicator />;
    // A failure takes over the screen only when there are no rows. Once some are shown they stay,
    // and the footer reports the failure and offers the retry.
    if (!items.length)
      return hasFailed ? (
        <FailedCell what="this list" onRetry={loadMore} />
      ) : (
        <EmptyStateCell emptyStateItem={{ normalText: section.placeholderText }} />
      );
    // The index is part of the key because several cards can share one group id. `list` is spread
    // last, so its props override those set above it. The next page is asked for when a third of a
    // visible length is left.
    return (
      <FlatList
        ref={rows}
        style={[styles.list, list.horizontal && styles.row]}
        data={items}
        keyExtractor={({ id }, index) => `${id}-${index}`}
        renderItem={({ item, index }) =>
          isNote(item) ? (
            <SeeAllNote note={item} />
          ) : (
            <ContentGroupRenderedItem
              item={item}
              style={style}
              section={section}
              index={index}
              onlyOneIsVisible={items.length === 1}
              onPress={(group) => pressGroup(group, section.title)}
              onGoToContentGroup={(group) => openGroup(group, section.title)}
            />
          )
        }
        ItemSeparatorComponent={
          addSeparator ? <View style={{ width: 16, height: list.horizontal ? 0 : gap }} /> : undefined
        }
        ListFooterComponent={hasMore ? <NextPage hasFailed={hasFailed} onRetry={loadMore} /> : undefined}
        windowSize={7}
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={false}
        onEndReached={loadMore}
        onEndReachedThreshold={0.33}
        {...list}
      />
    );
  }

  return (
    <ProjectScreenContainer title={titleOf(section)} hasSimpleBack>
      {content()}
    </ProjectScreenContainer>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 }, row: { marginTop: 24 } });
