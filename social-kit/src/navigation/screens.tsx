/** Every screen of the network, loaded when it is first opened. */
import type { ComponentType } from 'react';

import { lazyScreen } from '@/device/waiting/lazyScreen';
import type { KitRoute, KitScreenProps } from './routes';

const Home = lazyScreen<KitScreenProps<'Home'>>(() => import('../home/Home'));
// Loaded at once, because the network opens with it. If this fails, the error is shown when the screen is drawn.
Home.fetch().catch(() => {});

export const screens: { [Name in KitRoute]: ComponentType<KitScreenProps<Name>> } = {
  Home,
  Community: lazyScreen(() => import('../home/Home')),
  Explore: lazyScreen(() => import('../home/ExploreScreen')),
  PreloadCommunityHome: lazyScreen(() => import('../communities/PreloadCommunityHome')),
  PostDetail: lazyScreen(() => import('../postPage/PostDetail')),
  CategoryList: lazyScreen(() => import('../explore/CategoryList')),
  CommunityHome: lazyScreen(() => import('../communities/CommunityHome')),
  PendingPosts: lazyScreen(() => import('../communities/PendingPosts')),
  CommunitySearch: lazyScreen(() => import('../search/CommunitySearch')),
  CommunityMemberDetail: lazyScreen(() => import('../communities/CommunityMemberDetail')),
  CommunitySetting: lazyScreen(() => import('../communities/CommunitySetting')),
  CreateCommunity: lazyScreen(() => import('../communities/CreateCommunity')),
  AllNetworks: lazyScreen(() => import('../explore/AllNetworks')),
  CommunityList: lazyScreen(() => import('../explore/CommunityList')),
  RozadSocialGlobalSearchPage: lazyScreen(() => import('../search/RozadSocialGlobalSearchPage')),
  MyCommunity: lazyScreen(() => import('../home/MyCommunityScreen')),
  CreatePost: lazyScreen(() => import('../composer/CreatePost')),
  CreatePoll: lazyScreen(() => import('../composer/CreatePoll')),
  UserProfile: lazyScreen(() => import('../people/UserProfile')),
  MyUserProfile: lazyScreen(() => import('../people/OwnProfileRedirect')),
  Newsfeed: lazyScreen(() => import('../home/NewsfeedScreen')),
  EditProfile: lazyScreen(() => import('../people/EditProfile')),
  EditCommunity: lazyScreen(() => import('../communities/EditCommunity')),
  UserProfileSetting: lazyScreen(() => import('../people/UserProfileSetting')),
  EditPost: lazyScreen(() => import('../composer/EditPost')),
  FollowerList: lazyScreen(() => import('../people/FollowerList')),
  UserPendingRequest: lazyScreen(() => import('../people/UserPendingRequest')),
};

/** The sheet that asks what kind of post to write; it stands above all screens. */
export { PostTypeChoiceModal } from '../composer/PostTypeChoiceModal';
