/*
 * Lists the communities that the member belongs to, with a button for creating one at the foot.
 * `LiveList` gets the live data together with what to show for a row, while waiting and when there
 * is nothing. A press on a row goes to the configured behaviour if there is one, and otherwise to
 * the community's page. The empty state leads to the explore screen.
 */
import { View } from 'react-native';
import type { Community } from 'social-client/types';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { PageID, ComponentID } from '../configuration/ids';
import { useRozadComponent } from '../configuration/useRozadElement';
import { useCommunities } from '../data/communities';
import { LiveList } from '../elements/LiveList';
import { CreateCommunityButton } from '../explore/CreateCommunityButton';
import { useKitNavigation } from '../navigation/routes';
import { useBehaviour } from '../providers/BehaviourProvider';
import { themed } from '../theme/themed';
import { MyCommunityRow } from './MyCommunityRow';
import { RozadEmptyNewsFeedComponent } from './RozadEmptyNewsFeedComponent';

/**
 * Without these props the wildcard ids are used, as on the screen that shows this list alone. They
 * serve the lookup of the component and are handed to each row.
 */
type Props = { pageId?: string; componentId?: string };

/** The communities that the member belongs to. */
export function RozadMyCommunitiesComponent({
  pageId = PageID.WildCardPage,
  componentId = ComponentID.WildCardComponent,
}: Props) {
  const { isExcluded, accessibilityId, themeStyles } = useRozadComponent({ pageId, componentId });
  const styles = useStyles(themeStyles.colors);
  const navigation = useKitNavigation();
  const { onPressCommunity } = useBehaviour().RozadMyCommunitiesComponentBehaviour;
  const live = useCommunities();

  function open({ communityId, displayName }: Community) {
    // The configured handler replaces the navigation and is called without arguments, so it does
    // not learn which community was pressed.
    if (onPressCommunity) onPressCommunity();
    else navigation.navigate('CommunityHome', { communityId, communityName: displayName });
  }

  // Comes after the hooks, which must run in the same order whether or not the component is
  // excluded.
  if (isExcluded) return null;
  return (
    <LiveList
      testID={accessibilityId}
      live={live}
      keyOf={({ communityId }) => communityId}
      row={(community) => (
        <MyCommunityRow community={community} pageID={pageId} componentID={componentId} onPress={open} />
      )}
      foot={<CreateCommunityButton />}
      what="your communities"
      waiting={<Waiting />}
      empty={<RozadEmptyNewsFeedComponent onPressExploreCommunity={() => navigation.navigate('Explore')} />}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * Six grey rows in the place of the list while it loads. At a height of 86 they take up 6 × 86 =
 * 516.
 */
function Waiting() {
  const styles = useStyles();
  // The index is good enough as a key, since these rows are never reordered, added or removed.
  return Array.from({ length: 6 }, (_, index) => (
    <View key={index} style={styles.waiting}>
      <Shimmer style={styles.avatar} />
      <View style={styles.bars}>
        <Shimmer style={styles.first} />
        <Shimmer style={styles.second} />
      </View>
    </View>
  ));
}

/**
 * The large bottom padding of `content` lets the last row and the foot scroll well clear of the
 * lower edge. The two bars and their gap make 8 + 10 + 8 = 26, less than the avatar's 40, and both
 * are centred in the row.
 */
const useStyles = themed((colors) => ({
  list: { flex: 1, backgroundColor: colors.background },
  content: { paddingTop: 4, paddingBottom: 120, paddingHorizontal: 20 },
  waiting: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 86,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  avatar: { width: 40, height: 40, borderRadius: 20 },
  bars: { gap: 10 },
  first: { width: 188, height: 8 },
  second: { width: 152, height: 8 },
}));
