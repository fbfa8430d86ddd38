import { memo, useState } from 'react';

import { useUser } from '../data/users';
import { UserItem } from '../elements/UserItem';
import { useKitNavigation } from '../navigation/routes';
import { FollowerMenu } from './FollowerMenu';

type Props = {
  userId: string;
  /** Whose list it is. */
  currentProfileId: string;
  activeTab: string;
};

export const FollowerListItem = memo(function FollowerListItem({ userId, ...list }: Props) {
  const navigation = useKitNavigation();
  const user = useUser(userId);
  // A blank until the name is known: an empty name would be shown as that of somebody without one.
  const displayName = user?.displayName ?? ' ';
  // The menu is drawn only once the member has asked for it.
  const [menu, setMenu] = useState<'open' | 'closed'>();
  return (
    <>
      <UserItem
        user={{ ...user, userId, displayName }}
        showThreeDot
        onPress={() => navigation.push('UserProfile', { userId })}
        onThreeDotTap={() => setMenu('open')}
      />
      {menu && (
        <FollowerMenu {...list} userId={userId} isOpen={menu === 'open'} onClose={() => setMenu('closed')} />
      )}
    </>
  );
});
