import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { UserRepository } from 'social-client/UserRepository';

import { TabName } from '../configuration/names';
import { useIsPrivateNetwork } from '../data/useIsPrivateNetwork';
import { useOne } from '../data/useOne';
import { EmptyText } from '../elements/EmptyText';
import { FloatingButton } from '../elements/FloatingButton';
import { LoadState } from '../elements/LoadState';
import type { KitScreenProps } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { store } from '../store/store';
import { themed } from '../theme/themed';
import { Feed } from '../timeline/Feed';
import { GalleryComponent } from '../timeline/GalleryComponent';
import { PrivateProfile } from './PrivateProfile';
import { profileContent } from './profileContent';
import { ProfileHead } from './ProfileHead';

/** A member of the network: who they are, and what they post on their own timeline. */
export default function UserProfile({ navigation, route }: KitScreenProps<'UserProfile'>) {
  const styles = useStyles();
  const { client } = useAuth();
  const userId = route.params?.userId ?? client.userId;
  const isOwn = userId === client.userId;
  const person = useOne(UserRepository.getUser, userId);
  const follows = useOne(UserRepository.Relationship.getFollowInfo, userId);
  const isPrivateNetwork = useIsPrivateNetwork();
  const [tab, setTab] = useState<string>(TabName.Timeline);
  const user = person.data;
  const followStatus = follows.data?.status;

  // The header's way to the settings takes them from the route.
  useEffect(() => navigation.setParams({ user, followStatus }), [navigation, user, followStatus]);

  if (!userId || person.state === 'notFound' || person.state === 'failed')
    return <LoadState state={person.state} retry={person.retry} what="the profile" />;

  const content = profileContent({ isOwn, status: followStatus, isPrivateNetwork });
  const hasTabs = content === 'posts' || content === 'private';
  const head = (
    <ProfileHead
      user={user}
      isOwn={isOwn}
      follows={follows.data}
      tabs={hasTabs ? (user?.roles.length ? [TabName.Timeline, TabName.Gallery] : [TabName.Timeline]) : []}
      tab={tab}
      onTabChange={setTab}
    />
  );
  const list = {
    targetType: 'user',
    targetId: userId,
    head,
    contentContainerStyle: styles.content,
  } as const;
  const write = () =>
    store.ui.openPostTypeChoiceModal({
      userId,
      targetId: userId,
      targetName: 'My Timeline',
      targetType: 'user',
    });

  return (
    <View style={styles.page}>
      {content !== 'posts' ? (
        <ScrollView showsVerticalScrollIndicator={false}>
          {head}
          {content === 'private' && <PrivateProfile />}
          {content === 'unknown' && (
            <LoadState
              state={follows.state === 'failed' ? 'failed' : 'loading'}
              retry={follows.retry}
              what="the profile"
            />
          )}
        </ScrollView>
      ) : tab === TabName.Gallery ? (
        <GalleryComponent {...list} />
      ) : (
        <Feed {...list} empty={<EmptyText>No posts yet</EmptyText>} />
      )}
      {isOwn && <FloatingButton isGlobalFeed={false} onPress={write} />}
    </View>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { paddingBottom: 120 },
}));
