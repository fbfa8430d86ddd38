import { ComponentID } from '../../configuration/ids';
import { useIsBrandUser } from '../../data/brandUsers';
import { useIsExpertUser } from '../../data/experts';
import { useIsCommunityModerator } from '../../data/moderators';
import { ExpertBadgeElement } from './ExpertBadgeElement';
import { ModeratorBadgeElement } from './ModeratorBadgeElement';

type Who = {
  userId?: string;
  userRoles?: readonly string[];
  displayName?: string;
  /** The community in which they write; none on a timeline. */
  communityId?: string;
};

/** The one badge that an author has in the second place: expert before moderator, none for the brand. */
export function useRoleBadge({ communityId, ...who }: Who) {
  const { isBrand } = useIsBrandUser(who);
  const { isExpert } = useIsExpertUser(who);
  const { isCommunityModerator } = useIsCommunityModerator({ userId: who.userId, communityId });
  if (isBrand) return undefined;
  return isExpert ? 'expert' : isCommunityModerator ? 'moderator' : undefined;
}

type Props = Who & { pageID?: string; componentID?: string };

export function RoleBadge({ communityId, componentID = ComponentID.post_content, ...who }: Props) {
  const props = { ...who, componentID };
  const badge = useRoleBadge({ ...props, communityId });
  if (badge === 'expert') return <ExpertBadgeElement {...props} />;
  return badge ? <ModeratorBadgeElement {...props} communityId={communityId} /> : null;
}
