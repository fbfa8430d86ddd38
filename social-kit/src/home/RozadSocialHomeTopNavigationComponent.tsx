/*
 * Draws the top row of the home page: a configured title, a search button and, while the current
 * tab is the newsfeed, a refresh button and a menu for writing. A choice in that menu is kept as
 * state and opens the modal that asks for the post's target, and the modal receives the chosen
 * type. Refreshing goes through the shared newsfeed store, which also says whether the button
 * shows as busy.
 */
import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';

import { RefreshButton } from '@/device/scrolling/refresh';
import { useStore } from '@/utils/createStore';
import { ComponentID, ElementID, PageID } from '../configuration/ids';
import { useUiKitConfig } from '../configuration/useUiKitConfig';
import { newsfeed as feed } from '../data/newsfeed';
import { SearchIcon } from '../elements/icons';
import { useKitNavigation } from '../navigation/routes';
import { useBehaviour } from '../providers/BehaviourProvider';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { CreateMenu, type PostType } from './CreateMenu';
import { CreatePostChooseTargetModal } from './CreatePostChooseTargetModal';
import { NARROW } from './narrow';
import { RoundButton } from './RoundButton';
import { useRoundStyles } from './useRoundStyles';
import { useTabLabels } from './useTabLabels';

/**
 * Asks the configuration for a single key, so the hook's result is read by its first place.
 */
const header = {
  page: PageID.social_home_page,
  component: ComponentID.top_navigation,
  element: ElementID.header_label,
  keys: ['text'],
};

/** The network's name, the way to its search, and beside the newsfeed a way to write. */
export function RozadSocialHomeTopNavigationComponent({ currentTab }: { currentTab: string }) {
  const styles = useStyles();
  const round = useRoundStyles();
  const { base } = useKitTheme();
  const isRefreshing = useStore(feed.state, (held) => held.isRefreshing);
  const [title] = useUiKitConfig(header);
  // Tabs are compared by label and not by a fixed id, so `currentTab` must hold exactly this text,
  // or the refresh button and the menu stay away.
  const [newsfeed] = useTabLabels();
  // The limit itself counts as narrow: a window of 380 gets the smaller title and sides, one of
  // 381 doesn't.
  const isNarrow = useWindowDimensions().width <= NARROW;
  const navigation = useKitNavigation();
  const { onPressCreate } = useBehaviour().RozadSocialHomeTopNavigationComponentBehaviour;
  // Undefined until the first choice. Closing the modal leaves the last type in place, and the
  // next choice replaces it.
  const [postType, setPostType] = useState<PostType>();
  const [isChoosing, setChoosing] = useState(false);

  // Both updates are drawn together, so the modal never opens with the type of an earlier choice.
  function choose(type: PostType) {
    setPostType(type);
    setChoosing(true);
  }
  // Serves the modal for giving up and for selecting alike, so this row does nothing more with the
  // selected target.
  const close = () => setChoosing(false);
  function refresh() {
    // Goes to the top before the new posts are asked for. The refresh isn't awaited, because the
    // button follows `isRefreshing` from the store.
    feed.goToTop();
    void feed.refresh();
  }

  return (
    <View testID="top_navigation" style={[styles.row, isNarrow && styles.narrowRow]}>
      <Text
        role="heading"
        aria-level={1}
        testID="top_navigation/header_label"
        style={[styles.title, isNarrow && styles.narrowTitle]}
      >
        {title}
      </Text>
      <RoundButton
        label="Search"
        testID="top_navigation/global_search_button"
        onPress={() => navigation.navigate('RozadSocialGlobalSearchPage')}
      >
        <SearchIcon color={base} width={20} height={20} />
      </RoundButton>
      {currentTab === newsfeed && (
        <>
          <RefreshButton refreshing={isRefreshing} onRefresh={refresh} color={base} style={round.button} />
          <CreateMenu onPressCreate={onPressCreate} onChoose={choose} />
        </>
      )}
      <CreatePostChooseTargetModal
        visible={isChoosing}
        onClose={close}
        onSelect={close}
        postType={postType}
      />
    </View>
  );
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingTop: 10,
    paddingBottom: 4,
    paddingHorizontal: 20,
    backgroundColor: colors.background,
  },
  narrowRow: { paddingHorizontal: 16 },
  title: { flex: 1, fontFamily: FONTS.bold, fontSize: 26, letterSpacing: -0.4, color: colors.base },
  narrowTitle: { fontSize: 23 },
}));
