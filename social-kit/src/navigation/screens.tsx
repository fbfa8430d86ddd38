/** Every screen of the network, loaded when it is first opened. Finished ones take their row here. */
import type { ComponentType } from 'react';

import { PlaceholderScreen } from './PlaceholderScreen';
import type { KitRoute, KitScreenProps } from './routes';

const later = (name: string) =>
  function Later() {
    return <PlaceholderScreen name={name} />;
  };

// A finished screen: `Home: lazy(() => import('../home/Home')),`
export const screens: { [Name in KitRoute]: ComponentType<KitScreenProps<Name>> } = {
  Home: later('Home'),
  Community: later('Community'),
  Explore: later('Explore'),
  PreloadCommunityHome: later('PreloadCommunityHome'),
  PostDetail: later('PostDetail'),
  CategoryList: later('CategoryList'),
  CommunityHome: later('CommunityHome'),
  PendingPosts: later('PendingPosts'),
  CommunitySearch: later('CommunitySearch'),
  CommunityMemberDetail: later('CommunityMemberDetail'),
  CommunitySetting: later('CommunitySetting'),
  CreateCommunity: later('CreateCommunity'),
  AllNetworks: later('AllNetworks'),
  CommunityList: later('CommunityList'),
  RozadSocialGlobalSearchPage: later('RozadSocialGlobalSearchPage'),
  MyCommunity: later('MyCommunity'),
  CreatePost: later('CreatePost'),
  CreatePoll: later('CreatePoll'),
  UserProfile: later('UserProfile'),
  MyUserProfile: later('MyUserProfile'),
  Newsfeed: later('Newsfeed'),
  EditProfile: later('EditProfile'),
  EditCommunity: later('EditCommunity'),
  UserProfileSetting: later('UserProfileSetting'),
  EditPost: later('EditPost'),
  FollowerList: later('FollowerList'),
  UserPendingRequest: later('UserPendingRequest'),
};

/** The sheet that asks what kind of post to write; it stands above all screens. */
export const PostTypeChoiceModal: ComponentType = () => null;
