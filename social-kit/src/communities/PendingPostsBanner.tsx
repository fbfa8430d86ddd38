/*
 * Sums up a community's waiting posts in a banner that opens the PendingPosts screen for the same
 * community and with the same moderator flag.
 */
import { WaitingBanner } from '../elements/WaitingBanner';
import { useKitNavigation } from '../navigation/routes';
import { useWaitingPosts, WAITING_PAGE } from './useWaitingPosts';

type Props = { communityId: string; isModerator: boolean };

/** Moderators see how many posts wait; everybody else finds their own there. */
export function PendingPostsBanner({ communityId, isModerator }: Props) {
  const navigation = useKitNavigation();
  const { data } = useWaitingPosts(communityId);
  const more = data && data.length > WAITING_PAGE ? 'More than ' : '';
  // Undefined until the data is there, so a moderator's banner has no count at first; an empty
  // list gives "0 posts need approval".
  const forModerators = data && `${more}${data.length} posts need approval`;
  return (
    <WaitingBanner
      title="Pending posts"
      text={isModerator ? forModerators : 'Your posts are pending for review'}
      onPress={() => navigation.navigate('PendingPosts', { communityId, isModerator })}
    />
  );
}
