import { SocialNavigator } from './SocialNavigator';

/* The network, opened on one of its screens. */
export const ExplorePage = () => <SocialNavigator screen="Explore" />;
export const MyCommunityPage = () => <SocialNavigator screen="MyCommunity" />;
export const Newsfeed = () => <SocialNavigator screen="Newsfeed" />;
export const UserProfile = () => <SocialNavigator screen="UserProfile" />;
/** The member's first community. */
export const CommunityHome = () => <SocialNavigator screen="PreloadCommunityHome" />;
export const MyUserProfile = () => <SocialNavigator screen="MyUserProfile" />;
