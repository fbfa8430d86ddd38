import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { TabName } from '../configuration/names';
import { useCommunity } from '../data/communities';
import { useIsCommunityModerator } from '../data/moderators';
import { EmptyText } from '../elements/EmptyText';
import { FloatingButton } from '../elements/FloatingButton';
import { LoadState } from '../elements/LoadState';
import type { KitScreenProps } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { store } from '../store/store';
import { themed } from '../theme/themed';
import { Feed } from '../timeline/Feed';
import { GalleryComponent } from '../timeline/GalleryComponent';
import { CommunityHead } from './CommunityHead';

/** The page of one community: what it is, what is written there, and its pictures. */
export default function CommunityHome({ navigation, route }: KitScreenProps<'CommunityHome'>) {
  const styles = useStyles();
  const { communityId } = route.params;
  const { client } = useAuth();
  const { community, state, retry } = useCommunity(communityId);
  const { isCommunityModerator: isModerator } = useIsCommunityModerator({
    userId: client.userId,
    communityId,
  });
  const [tab, setTab] = useState<string>(TabName.Timeline);
  const storedName = community?.displayName;
  const communityName = storedName ?? route.params.communityName;

  // The header knows only what the route says.
  useEffect(() => {
    navigation.setParams({ isModerator, ...(storedName && { communityName: storedName }) });
  }, [navigation, isModerator, storedName]);

  function write() {
    store.ui.openPostTypeChoiceModal({
      userId: client.userId,
      targetId: communityId,
      targetName: communityName,
      targetType: 'community',
      isPublic: community?.isPublic,
      postSetting: community?.postSetting,
      needApprovalOnPostCreation: community?.needApprovalOnPostCreation,
    });
  }

  if (state === 'notFound' || state === 'failed')
    return <LoadState state={state} retry={retry} what="the page" />;
  const content = {
    targetType: 'community',
    targetId: communityId,
    head: (
      <CommunityHead
        communityId={communityId}
        communityName={communityName}
        community={community}
        isModerator={isModerator}
        tab={tab}
        onTabChange={setTab}
      />
    ),
    contentContainerStyle: styles.content,
  } as const;
  return (
    <View style={styles.page}>
      {tab === TabName.Gallery ? (
        <GalleryComponent {...content} />
      ) : (
        <Feed {...content} empty={<EmptyText>No posts yet</EmptyText>} />
      )}
      {community?.isJoined && <FloatingButton isGlobalFeed={false} onPress={write} />}
    </View>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { paddingBottom: 120 },
}));
