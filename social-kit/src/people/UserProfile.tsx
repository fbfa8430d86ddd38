/*
 * Loads a person and the member's relation to them, then lets `profileContent` choose what stands
 * under the head. The head is built once and handed either to `TimelinePage`, for posts, or to a
 * plain scroll view. User and follow status are also written to the route, where the header finds
 * them.
 */
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { UserRepository } from 'social-client/UserRepository';

import { TabName } from '../configuration/names';
import { useIsPrivateNetwork } from '../data/useIsPrivateNetwork';
import { useOne } from '../data/useOne';
import { CustomTab } from '../elements/CustomTab';
import { LoadState } from '../elements/LoadState';
import type { KitScreenProps } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { store } from '../store/store';
import { themed } from '../theme/themed';
import { TimelinePage } from '../timeline/TimelinePage';
import { PrivateProfile } from './PrivateProfile';
import { profileContent } from './profileContent';
import { ProfileHead } from './ProfileHead';

/** A member of the network: who they are, and what they post on their own timeline. */
export default function UserProfile({ navigation, route }: KitScreenProps<'UserProfile'>) {
  const styles = useStyles();
  const { client } = useAuth();
  // Opened without an id, the screen shows the member's own profile.
  const userId = route.params?.userId ?? client.userId;
  const isOwn = userId === client.userId;
  const person = useOne(UserRepository.getUser, userId);
  const follows = useOne(UserRepository.Relationship.getFollowInfo, userId);
  const isPrivateNetwork = useIsPrivateNetwork();
  // Passed on as it came from `useOne`. An object built here would be new at each render, and the
  // effect below would set the params over and over.
  const user = person.data;
  const followStatus = follows.data?.status;

  // The navigator draws the header, and its button for the settings takes both from the route.
  useEffect(() => navigation.setParams({ user, followStatus }), [navigation, user, followStatus]);

  // A person who is still loading does not stop here: the head copes with a missing `user`. The
  // hooks stand above this return because their order must be the same at each render.
  if (!userId || person.state === 'notFound' || person.state === 'failed')
    return <LoadState state={person.state} retry={person.retry} what="the profile" />;

  // One's own profile gives 'posts' at once, without waiting for the status. For another person
  // with status 'none', the answer is 'unknown' until the network's setting is there, then
  // 'private' or 'posts'.
  const content = profileContent({ isOwn, status: followStatus, isPrivateNetwork });
  // Only people with a role have a gallery.
  const tabs = user?.roles.length ? [TabName.Timeline, TabName.Gallery] : [TabName.Timeline];
  const head = <ProfileHead user={user} isOwn={isOwn} follows={follows.data} />;
  const write = () =>
    store.ui.openPostTypeChoiceModal({
      userId,
      targetId: userId,
      targetName: 'My Timeline',
      targetType: 'user',
    });

  if (content === 'posts')
    return (
      <TimelinePage
        targetType="user"
        targetId={userId}
        head={head}
        tabs={tabs}
        onWrite={isOwn ? write : undefined}
      />
    );
  // For 'nothing', a blocked person, neither branch below applies and the head stands alone.
  // 'unknown' reads as failed just when the follow info failed; while the network's setting is
  // awaited it shows as loading.
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.page}>
      {head}
      {content === 'private' && (
        <>
          <CustomTab tabName={tabs} />
          <PrivateProfile />
        </>
      )}
      {content === 'unknown' && (
        <LoadState
          state={follows.state === 'failed' ? 'failed' : 'loading'}
          retry={follows.retry}
          what="the profile"
        />
      )}
    </ScrollView>
  );
}

const useStyles = themed((colors) => ({ page: { flex: 1, backgroundColor: colors.background } }));
