import { useState } from 'react';
import { ActivityIndicator, FlatList, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ContentGroup } from '@/api/contentGroup/types';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import type { MyListEntry } from '@/v2/models';
import { ErrorLine } from '@/v2/profile/ErrorLine';
import { FilterChips } from '@/v2/profile/FilterChips';
import { listFilters, type ListFilter } from './listFilters';
import { useListStyles } from './listStyles';
import { MyListRow } from './MyListRow';
import { TopBar } from '@/v2/profile/TopBar';
import type { OnToast, PlaySessionByTitle } from '@/contexts/ShellContext';
import type { MyListLoad } from '@/v2/profile/types';
import { COLORS_V2 } from '@/v2/theme/constants';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = {
  items: readonly MyListEntry[];
  load?: MyListLoad;
  onBack: () => void;
  onPressItem: PlaySessionByTitle;
  onPressGroup?: (group: ContentGroup) => void;
  onRemoveItem?: (item: Pick<MyListEntry, 'contentGroupId' | 'lessonId'>) => void;
  onToast?: OnToast;
};

const keyOf = ({ contentGroupId, lessonId, title }: MyListEntry) => contentGroupId ?? lessonId ?? title;

/** All that the member keeps. */
export default function MyListScreen({ items, load, onBack, onPressItem, onPressGroup, ...actions }: Props) {
  const styles = useListStyles();
  const { pageMaxWidth } = useV2Theme();
  const { bottom } = useSafeAreaInsets();
  const [chosen, setChosen] = useState<ListFilter>('all');
  const { chips, filter, shown } = listFilters(items, chosen);

  const rowHandlers = useStableHandlers({
    onPress({ title, color, realLesson, contentGroup }: MyListEntry) {
      if (contentGroup && onPressGroup) onPressGroup(contentGroup);
      else onPressItem(title, color, realLesson);
    },
    onRemove({ contentGroupId, lessonId }: MyListEntry) {
      actions.onRemoveItem?.({ contentGroupId, lessonId });
      actions.onToast?.('Removed from bookmarks');
    },
  });

  return (
    <View style={[styles.screen, { maxWidth: pageMaxWidth('activity') }]}>
      <TopBar title="My list" onBack={onBack} />
      <FlatList
        data={shown}
        keyExtractor={keyOf}
        initialNumToRender={12}
        style={styles.list}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 40 }]}
        ListHeaderComponent={
          chips.length > 2 ? (
            <View style={styles.chips}>
              <FilterChips chips={chips} selected={filter} onSelect={setChosen} inset={16} />
            </View>
          ) : null
        }
        ListEmptyComponent={
          load?.isLoading || load?.hasFailed ? null : (
            <Text style={styles.empty}>
              No bookmarks yet. Swipe a session card right, or tap its bookmark icon, to add it here.
            </Text>
          )
        }
        ListFooterComponent={
          <>
            {load?.hasFailed && (
              <ErrorLine
                text={items.length ? 'Couldn’t load all of your list.' : 'Couldn’t load your list.'}
                retryLabel="Retry loading your list"
                onRetry={load.retry}
              />
            )}
            {load?.isLoading && (
              <ActivityIndicator aria-label="Loading" color={COLORS_V2.blue} style={styles.spinner} />
            )}
          </>
        }
        renderItem={({ item }) => (
          <MyListRow item={item} opensGroup={!!item.contentGroup && !!onPressGroup} {...rowHandlers} />
        )}
      />
    </View>
  );
}
