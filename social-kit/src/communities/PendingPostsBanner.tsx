import { useMany } from '../data/useMany';
import { WaitingBanner } from '../elements/WaitingBanner';
import { useKitNavigation } from '../navigation/routes';
import { MOST_WAITING, waitingPosts } from './waitingPosts';

type Props = { communityId: string; isModerator: boolean };

/** Moderators see how many posts wait; everybody else finds their own there. */
export function PendingPostsBanner({ communityId, isModerator }: Props) {
  const navigation = useKitNavigation();
  const { data } = useMany(...waitingPosts(communityId));
  const count = data && `${data.length > MOST_WAITING ? 'More than ' : ''}${data.length} posts need approval`;
  return (
    <WaitingBanner
      title="Pending posts"
      text={isModerator ? count : 'Your posts are pending for review'}
      onPress={() => navigation.navigate('PendingPosts', { communityId, isModerator })}
    />
  );
}
