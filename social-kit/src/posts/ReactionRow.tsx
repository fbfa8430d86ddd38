/*
 * Draws one person's reaction as a user row that reports its userId when pressed. The person is
 * looked up by id, and until there is a user the name, label and picture are undefined. Any
 * reactionName other than 'like' gets the love icon.
 */
import { memo } from 'react';
import type { Reaction } from 'social-client/types';

import { useNameOf } from '../configuration/terms';
import { useUser } from '../data/users';
import { KitIcon } from '../elements/KitIcon';
import { ResultRow } from '../elements/ResultRow';

type Props = Reaction & { onPress: (userId: string) => void };

export const ReactionRow = memo(function ReactionRow({ userId, reactionName, onPress }: Props) {
  const user = useUser(userId);
  const nameOf = useNameOf();
  return (
    <ResultRow
      type="user"
      id={userId}
      name={user?.displayName}
      label={user ? nameOf(user) : undefined}
      avatarFileId={user?.avatarFileId}
      avatarCustomUrl={user?.avatarCustomUrl}
      onPress={() => onPress(userId)}
      end={
        <KitIcon name={reactionName === 'like' ? 'likeReaction' : 'loveReaction'} width={18} height={18} />
      }
    />
  );
});
