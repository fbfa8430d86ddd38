import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { Community, FollowInfo, User } from 'social-client/types';

import type { FormattedPost } from '../store/formattedPost';

type Target = { targetId: string; targetType: 'community' | 'user'; community?: Community };

/** What each of the network's screens reads from its route. */
export type KitRoutes = {
  Home: undefined;
  Community: undefined;
  Explore: undefined;
  PreloadCommunityHome: undefined;
  PostDetail: { postId: string };
  CategoryList: undefined;
  CommunityHome: {
    communityId: string;
    communityName: string;
    isModerator?: boolean;
    /** True when it is left out. */
    isBackEnabled?: boolean;
  };
  PendingPosts: { communityId: string; isModerator?: boolean };
  CommunitySearch: undefined;
  CommunityMemberDetail: { communityId: string; isModerator?: boolean };
  CommunitySetting: { communityId: string; communityName: string; isModerator?: boolean };
  CreateCommunity: undefined;
  AllNetworks: undefined;
  CommunityList: { categoryId: string; categoryName: string };
  RozadSocialGlobalSearchPage: undefined;
  MyCommunity: undefined;
  CreatePost: Target & { tags?: string[] };
  CreatePoll: Target;
  /** The member's own without `userId`. The screen adds `user` and `followStatus` for its header. */
  UserProfile:
    | { userId?: string; isBackEnabled?: boolean; user?: User; followStatus?: FollowInfo['status'] }
    | undefined;
  MyUserProfile: undefined;
  Newsfeed: undefined;
  EditProfile: { user: User };
  EditCommunity: { communityData: Community };
  UserProfileSetting: { user: User; follow?: FollowInfo['status'] };
  EditPost: { post: FormattedPost; community?: Community };
  FollowerList: Pick<User, 'userId' | 'displayName'>;
  UserPendingRequest: undefined;
};

export type KitRoute = keyof KitRoutes;
export type KitNavigation<Name extends KitRoute = KitRoute> = StackNavigationProp<KitRoutes, Name>;

/** What a screen of the network is given: `function PostDetail({ route }: KitScreenProps<'PostDetail'>)`. */
export type KitScreenProps<Name extends KitRoute> = {
  navigation: KitNavigation<Name>;
  route: { key: string; name: Name; params: KitRoutes[Name] };
};

/** How the network's screens open each other: `useKitNavigation().navigate('PostDetail', { postId })`. */
export const useKitNavigation = () => useNavigation<KitNavigation>();
