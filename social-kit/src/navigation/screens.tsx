/** Every screen of the network, loaded when it is first opened. */
import { lazy, type ComponentType } from 'react';

import type { KitRoute, KitScreenProps } from './routes';

export const screens: { [Name in KitRoute]: ComponentType<KitScreenProps<Name>> } = {
  Home: lazy(() => import('../home/Home')),
  Community: lazy(() => import('../home/Home')),
  Explore: lazy(() => import('../home/ExploreScreen')),
  PreloadCommunityHome: lazy(() => import('../communities/PreloadCommunityHome')),
  PostDetail: lazy(() => import('../postPage/PostDetail')),
  CategoryList: lazy(() => import('../explore/CategoryList')),
  CommunityHome: lazy(() => import('../communities/CommunityHome')),
  PendingPosts: lazy(() => import('../communities/PendingPosts')),
  CommunitySearch: lazy(() => import('../search/CommunitySearch')),
  CommunityMemberDetail: lazy(() => import('../communities/CommunityMemberDetail')),
  CommunitySetting: lazy(() => import('../communities/CommunitySetting')),
  CreateCommunity: lazy(() => import('../communities/CreateCommunity')),
  AllNetworks: lazy(() => import('../explore/AllNetworks')),
  CommunityList: lazy(() => import('../explore/CommunityList')),
  RozadSocialGlobalSearchPage: lazy(() => import('../search/RozadSocialGlobalSearchPage')),
  MyCommunity: lazy(() => import('../home/MyCommunityScreen')),
  CreatePost: lazy(() => import('../composer/CreatePost')),
  CreatePoll: lazy(() => import('../composer/CreatePoll')),
  UserProfile: lazy(() => import('../people/UserProfile')),
  MyUserProfile: lazy(() => import('../people/OwnProfileRedirect')),
  Newsfeed: lazy(() => import('../home/NewsfeedScreen')),
  EditProfile: lazy(() => import('../people/EditProfile')),
  EditCommunity: lazy(() => import('../communities/EditCommunity')),
  UserProfileSetting: lazy(() => import('../people/UserProfileSetting')),
  EditPost: lazy(() => import('../composer/EditPost')),
  FollowerList: lazy(() => import('../people/FollowerList')),
  UserPendingRequest: lazy(() => import('../people/UserPendingRequest')),
};

/** The sheet that asks what kind of post to write; it stands above all screens. */
export { PostTypeChoiceModal } from '../composer/PostTypeChoiceModal';
