/** The headers of the network's screens. Screens without a row here have their route's name as title. */
import { Platform } from 'react-native';
import { DefaultTheme, type Theme } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';

import { BackButton } from '../elements/BackButton';
import { HeaderMenuButton } from '../elements/HeaderMenuButton';
import type { KitTheme } from '../theme/createTheme';
import { FONTS } from '../theme/fonts';
import type { KitRoute, KitScreenProps } from './routes';

type Options<Name extends KitRoute> =
  StackNavigationOptions | ((screen: KitScreenProps<Name>) => StackNavigationOptions);

const HEADER_HEIGHT = 48;
const hidden = { headerShown: false } as const;
const back = { headerLeft: () => <BackButton /> } as const;

/** `startsInCommunity`: the network was opened on a community, so nothing lies beneath its page. */
export const headers = (startsInCommunity: boolean): { [Name in KitRoute]?: Options<Name> } => ({
  Home: hidden,
  Explore: hidden,
  PreloadCommunityHome: hidden,
  PostDetail: hidden,
  CategoryList: { title: 'Category' },
  CommunityHome: ({ navigation, route: { params } }) => {
    const leave = () => {
      const isFirst = navigation.getState().index === 0;
      if (isFirst && startsInCommunity) navigation.navigate('Home');
      else navigation.goBack();
    };
    return {
      title: params.communityName,
      headerLeft: () => params.isBackEnabled !== false && <BackButton goBack={false} onPress={leave} />,
      headerRight: () => (
        <HeaderMenuButton
          label="Settings"
          onPress={() => {
            const { communityId, communityName, isModerator } = params;
            navigation.navigate('CommunitySetting', { communityId, communityName, isModerator });
          }}
        />
      ),
    };
  },
  CommunitySearch: hidden,
  CommunityMemberDetail: { ...back, title: 'Member' },
  CommunitySetting: ({ route }) => ({ ...back, title: route.params.communityName }),
  RozadSocialGlobalSearchPage: hidden,
  MyCommunity: hidden,
  CreatePost: hidden,
  CreatePoll: hidden,
  UserProfile: ({ navigation, route: { params } }) => ({
    // The page's own heading is the name.
    headerTitle: () => null,
    headerLeft: () => params?.isBackEnabled !== false && <BackButton />,
    headerRight: () => {
      const { user, followStatus } = params ?? {};
      return (
        user && (
          <HeaderMenuButton
            label="Settings"
            onPress={() => navigation.navigate('UserProfileSetting', { user, follow: followStatus })}
          />
        )
      );
    },
  }),
  UserProfileSetting: ({ route }) => ({ title: route.params.user.displayName }),
  MyUserProfile: hidden,
  Newsfeed: hidden,
  CreateCommunity: hidden,
  EditCommunity: hidden,
  EditProfile: hidden,
  EditPost: hidden,
  FollowerList: ({ route }) => ({ ...back, title: route.params.displayName }),
  UserPendingRequest: { ...back, title: 'Follow Requests' },
});

/** `top`: what the status bar takes. */
export const commonOptions = (colors: KitTheme, top: number): StackNavigationOptions => ({
  // Named, because React Navigation shows no animation in browsers otherwise. On older Androids the usual one draws a
  // new page smaller at first, and the room for the keyboard is measured in that moment.
  animation: Platform.OS === 'android' ? 'fade_from_right' : 'default',
  headerLeft: ({ canGoBack }) => canGoBack && <BackButton />,
  headerRightContainerStyle: { paddingRight: 4 },
  headerShadowVisible: false,
  // As high as the headers that pages draw themselves.
  headerStyle: { height: HEADER_HEIGHT + top, backgroundColor: colors.background },
  headerTitleAlign: 'center',
  headerTitleStyle: { fontFamily: FONTS.semibold, fontSize: 17, color: colors.base },
  // Without this, a page in the browser grows with its content and can't scroll.
  cardStyle: { height: '100%', backgroundColor: colors.background },
});

export const containerTheme = (colors: KitTheme, dark: boolean): Theme => ({
  ...DefaultTheme,
  dark,
  colors: {
    primary: colors.primary,
    background: colors.background,
    card: colors.background,
    text: colors.base,
    border: colors.baseShade4,
    notification: colors.alert,
  },
});
