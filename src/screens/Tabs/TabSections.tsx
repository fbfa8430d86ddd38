/*
 * Draws one tab's sections from the shared tabs data, each through AppSection. Gaining focus asks
 * the context for a refresh, and what it brings comes back through the same context. An empty list
 * shows placeholders or, once a fetch has failed and none is running, a cell to try again.
 */
import { use, useEffect, useEffectEvent, type ComponentProps, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import Animated from 'react-native-reanimated';

import { FailedCell } from '@/components/states/FailedCell';
import { BigContentCardPlaceholder } from '@/components/states/placeholders';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { APP_TABS_SCROLL_PADDING_TOP } from '@/theme/layout';
import { asLoading } from '@/utils/asLoading';
import { AppSection } from './AppSection';
import type { ContextScreen } from './types';

type Props = {
  /**
   * Picks the tab's part of the shared data, and goes on to each section.
   */
  contextScreen: ContextScreen;
  /** Of `useScrollAnimation`, for a header that follows the scrolling. */
  onScroll?: ComponentProps<typeof Animated.FlatList>['onScroll'];
  /** The space above the first section; as high as a header that lies over the list unless given. */
  paddingTop?: number;
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
};

const PADDING_TOP = APP_TABS_SCROLL_PADDING_TOP + 24;

/**
 * Also stands for a tab that came back without sections, as long as no fetch has failed: the list
 * can't tell that from data still on its way.
 */
const EmptyTabPlaceholder = () => (
  <View {...asLoading()}>
    {Array.from({ length: 5 }, (_, index) => (
      <BigContentCardPlaceholder key={index} />
    ))}
  </View>
);

/** A tab's sections, as the backend lays them out for the member. */
export function TabSections({
  contextScreen,
  onScroll,
  paddingTop = PADDING_TOP,
  ListHeaderComponent,
  ListFooterComponent,
}: Props) {
  // A failed fetch shows only while the list is empty. Sections that are already there stay on the
  // screen.
  const { tabsData, isFetching, hasFailed, refreshData } = use(TabsDataContext);
  const isFocused = useIsFocused();
  // Names the tab in the reason, for example isFocused-journal. As an effect event it uses the
  // latest refreshData without being a dependency that could run the effect again.
  const refresh = useEffectEvent(() => void refreshData(`isFocused-${contextScreen}`));
  // Runs on mount and whenever the focus changes, but refreshes only on gaining it.
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);

  return (
    <Animated.FlatList
      style={styles.list}
      data={tabsData.tabs[contextScreen]?.sections ?? []}
      keyExtractor={({ type }, index) => `${type}-${index}`}
      renderItem={({ item }) => <AppSection section={item} contextScreen={contextScreen} />}
      ListHeaderComponent={ListHeaderComponent}
      ListFooterComponent={ListFooterComponent}
      ListEmptyComponent={
        hasFailed && !isFetching ? (
          <FailedCell what="this page" onRetry={() => void refreshData('retry', true)} />
        ) : (
          EmptyTabPlaceholder
        )
      }
      contentContainerStyle={{ paddingTop }}
      showsVerticalScrollIndicator={false}
      initialNumToRender={5}
      windowSize={7}
      onScroll={onScroll}
      scrollEventThrottle={16}
    />
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
