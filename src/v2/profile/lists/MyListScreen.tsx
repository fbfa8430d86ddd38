/*
 * Lists everything the member keeps, with chips to narrow it by kind. `listFilters` derives the
 * chips, the filter in force and the visible entries from the items and the chosen chip on each
 * render, so nothing has to be synchronised when an entry goes. Presses and removals pass from the
 * row through one pair of handlers to the callbacks in the props.
 */
import { useState } from 'react';
import { FlatList, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { OnToast, PlaySessionByTitle } from '@/contexts/ShellContext';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import { FilterChips } from '@/v2/components/FilterChips';
import { LoadState } from '@/v2/components/LoadState';
import { PageFrame } from '@/v2/components/PageFrame';
import type { MyListEntry } from '@/v2/profile/myList';
import type { MyListLoad } from '@/v2/profile/types';
import { listFilters, type ListFilter } from './listFilters';
import { useListStyles } from './listStyles';
import { MyListRow } from './MyListRow';

type Props = {
  items: readonly MyListEntry[];
  /**
   * Without it the list counts as neither loading nor failed.
   */
  load?: MyListLoad;
  onBack: () => void;
  onPressItem: PlaySessionByTitle;
  onPressGroup?: (group: ContentGroup) => void;
  /** True when the entry is gone and the member hasn't been told yet. */
  onRemoveItem?: (item: Pick<MyListEntry, 'contentGroupId' | 'lessonId'>) => Promise<boolean>;
  onToast?: OnToast;
};

const EMPTY_TEXT = 'No bookmarks yet. Swipe a session card right, or tap its bookmark icon, to add it here.';

/**
 * Takes the first id there is. Entries with no id at all are told apart by title alone, so those
 * titles must differ.
 */
const keyOf = ({ contentGroupId, lessonId, title }: MyListEntry) => contentGroupId ?? lessonId ?? title;

/** All that the member keeps. */
export default function MyListScreen({ items, load, onBack, onPressItem, onPressGroup, ...actions }: Props) {
  const styles = useListStyles();
  // Holds the member's wish, which can differ from `filter`: once the last course is removed, the
  // filter in force becomes "all" while the choice remains "course". The chips must therefore mark
  // `filter`.
  const [chosen, setChosen] = useState<ListFilter>('all');
  const { chips, filter, shown } = listFilters(items, chosen);

  // The rows are memoised, so these handlers have to stay the same functions from render to
  // render.
  const rowHandlers = useStableHandlers({
    onPress({ title, color, realLesson, contentGroup }: MyListEntry) {
      // A group opens only if there is a handler for it; otherwise the entry is played.
      // `opensGroup` below tests the same two things, so the row's spoken "Open" or "Play" matches
      // what a press does.
      if (contentGroup && onPressGroup) onPressGroup(contentGroup);
      else onPressItem(title, color, realLesson);
    },
    async onRemove({ contentGroupId, lessonId }: MyListEntry) {
      // The toast waits for the removal and needs a result of true. A missing handler yields
      // undefined and stays silent.
      if (await actions.onRemoveItem?.({ contentGroupId, lessonId }))
        actions.onToast?.('Removed from bookmarks');
    },
  });

  // "All" and a single kind make two chips that would show the same entries, so chips appear only
  // from three on, such as all, sessions and courses.
  return (
    <PageFrame title="My list" onBack={onBack} kind="activity">
      {(scroll) => (
        <FlatList
          {...scroll}
          data={shown}
          keyExtractor={keyOf}
          initialNumToRender={12}
          ListHeaderComponent={
            chips.length > 2 ? (
              <View style={styles.chips}>
                <FilterChips chips={chips} selected={filter} onSelect={setChosen} inset={16} />
              </View>
            ) : null
          }
          ListFooterComponent={
            <LoadState
              isLoading={!!load?.isLoading}
              hasFailed={load?.hasFailed}
              retry={load?.retry}
              what={items.length ? 'all of your list' : 'your list'}
              emptyText={!shown.length && EMPTY_TEXT}
            />
          }
          renderItem={({ item }) => (
            <MyListRow item={item} opensGroup={!!item.contentGroup && !!onPressGroup} {...rowHandlers} />
          )}
        />
      )}
    </PageFrame>
  );
}
