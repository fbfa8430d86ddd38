/*
 * Spreads a user's fields over the props of the general avatar. While the user is null or
 * undefined these props are undefined, and the avatar is rendered all the same.
 */
import type { ComponentProps } from 'react';
import type { User } from 'social-client/types';

import { AvatarElement } from './AvatarElement';

type Props = Pick<ComponentProps<typeof AvatarElement>, 'pageID' | 'componentID' | 'style'> & {
  /** Unset until they are known. */
  user?: Pick<User, 'userId' | 'displayName' | 'avatarFileId' | 'avatarCustomUrl'> | null;
};

export const UserAvatar = ({ user, ...look }: Props) => (
  <AvatarElement
    {...look}
    targetType="user"
    userId={user?.userId}
    displayName={user?.displayName}
    avatarId={user?.avatarFileId}
    avatarCustomUrl={user?.avatarCustomUrl}
  />
);
