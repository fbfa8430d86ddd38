/*
 * Puts together the home page: top navigation, tabs and, below them, a body chosen from the
 * current tab and the state of the member's communities. Tabs are told apart by their labels,
 * which also serve as the state. A press on a tab and the button of the empty feed take the same
 * path, which the configured behaviour can replace. On the side, the page starts the automatic
 * joining of communities and loads the post page's code ahead of time.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { afterIdle } from '@/device/animation/afterIdle';
import { log } from '@/utils/log';
import { ComponentID, PageID } from '../configuration/ids';
import { useCommunities } from '../data/communities';
import { newsfeed } from '../data/newsfeed';
import { LoadState } from '../elements/LoadState';
import { Explore } from '../explore/Explore';
import { useBehaviour } from '../providers/BehaviourProvider';
import { useCommunityConfig } from '../providers/CommunityConfigProvider';
import { useAuth } from '../session/AuthContextProvider';
import { NewsFeedLoadingComponent } from '../timeline/NewsFeedLoadingComponent';
import { CustomSocialTab } from './CustomSocialTab';
import { PageTop } from './PageTop';
import { RozadEmptyNewsFeedComponent } from './RozadEmptyNewsFeedComponent';
import { RozadMyCommunitiesComponent } from './RozadMyCommunitiesComponent';
import { RozadNewsFeedComponent } from './RozadNewsFeedComponent';
import { RozadSocialHomeTopNavigationComponent } from './RozadSocialHomeTopNavigationComponent';
import { useAutoJoinCommunities } from './useAutoJoinCommunities';
import { useTabLabels } from './useTabLabels';

const pageId = PageID.social_home_page;

/**
 * Only warms up the module, so a failed import is swallowed here and does not become an unhandled
 * rejection.
 */
const fetchPostPage = () => void import('../postPage/PostDetail').catch(() => undefined);

/** Where the network opens: what is new, what there is, and where the member belongs. */
export default function Home() {
  const tabs = useTabLabels();
  // Read by position: the first label is the news feed and the second is explore. Another order
  // from `useTabLabels` would change which page a tab opens.
  const [newsfeedTab, exploreTab] = tabs;
  const [currentTab, setCurrentTab] = useState<string>(newsfeedTab);
  const { onChooseTab } = useBehaviour().RozadSocialHomePageBehaviour;
  // A configured `onChooseTab` takes the place of the local setter. The tab shown here then stays
  // the first one, as nothing else changes `currentTab`.
  const chooseTab = onChooseTab ?? setCurrentTab;

  const { userId } = useAuth().client;
  const { communityIds } = useCommunityConfig();
  // Communities joined here can change what the feed contains, so it is loaded anew when the
  // joining is done.
  useAutoJoinCommunities(userId, communityIds, () => {
    log('[Home] Auto-join completed, refreshing communities...');
    void newsfeed.loadAnew();
  });

  // Loads the code of a post's page, which is opened next most often.
  useEffect(() => afterIdle(fetchPostPage), []);

  const { state, communities, retry } = useCommunities();

  function body() {
    // Comes before the tab checks, so explore waits as well while the communities load.
    if (state === 'loading') return <NewsFeedLoadingComponent />;
    // Stands before the checks on `communities`, so explore can be opened even when their loading
    // failed or the member has none.
    if (currentTab === exploreTab) return <Explore />;
    if (!communities) return <LoadState state={state} retry={retry} what="your communities" />;
    // An empty list shows the same hint under both remaining tabs. It is told apart from a missing
    // list, which the line before handles with a retry.
    if (!communities.length)
      return (
        <RozadEmptyNewsFeedComponent pageId={pageId} onPressExploreCommunity={() => chooseTab(exploreTab)} />
      );
    if (currentTab === newsfeedTab) return <RozadNewsFeedComponent pageId={pageId} />;
    // Any label that is neither explore nor news feed ends here.
    return <RozadMyCommunitiesComponent pageId={pageId} componentId={ComponentID.my_communities} />;
  }

  return (
    <PageTop testID={pageId}>
      <RozadSocialHomeTopNavigationComponent currentTab={currentTab} />
      <CustomSocialTab tabNames={tabs} activeTab={currentTab} onTabChange={chooseTab} />
      <View style={styles.body}>{body()}</View>
    </PageTop>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
