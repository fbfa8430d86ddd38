/*
 * Sets up a navigation tree of its own, apart from the application's, and fills it with the
 * network's screens. The opening routes are worked out once and given to the container, while the
 * navigator itself is drawn when the session is connected; until then a spinner stands in its
 * place. Each change of the navigation state updates whether the system's way back is handled
 * here. The post type sheet and the toast lie beside the navigator, so they are there on each
 * screen and during the wait.
 */
import { useRef, useState, type ComponentType } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import {
  BaseNavigationContainer,
  NavigationIndependentTree,
  type NavigationContainerRef,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSystemBack } from '@/device/back';
import { ScreenFrame } from '@/device/inert/ScreenFrame';
import { log } from '@/utils/log';
import { Toast } from '../elements/Toast';
import { useAuth } from '../session/AuthContextProvider';
import { useIsDark, useKitTheme } from '../theme/ThemeProvider';
import { commonOptions, containerTheme, headers } from './headers';
import type { KitRoute, KitRoutes } from './routes';
import { PostTypeChoiceModal, screens } from './screens';
import { startStack, type InitialParams } from './startStack';

const Stack = createStackNavigator<KitRoutes>();

type Props = { screen?: KitRoute; initialParams?: InitialParams };

/**
 * The whole of the members' network. `screen` and `initialParams` count only at first: give another target another
 * `key`.
 */
export function SocialNavigator({ screen, initialParams }: Props) {
  const colors = useKitTheme();
  const isDark = useIsDark();
  const { top } = useSafeAreaInsets();
  const { isConnected, client } = useAuth();
  const container = useRef<NavigationContainerRef<KitRoutes>>(null);
  // The initializer runs on the first render alone, which is why later props change nothing. A
  // `postId` gives Home -> PostDetail. A community without the composer gives CommunityHome as the
  // first route, so `startsInCommunity` is true; with the composer Home comes first, and it is
  // false.
  const [start] = useState(() => {
    const routes = startStack(screen, initialParams);
    log('[SOCIAL_NAVIGATOR] Opens on:', routes.map(({ name }) => name).join(' -> '));
    return { routes, startsInCommunity: routes[0].name === 'CommunityHome' };
  });
  // Counted from the opening routes, so that a start on Home -> PostDetail can go back before any
  // change of state is reported. Afterwards the index decides: 0 or a missing state means no.
  const [canGoBack, setCanGoBack] = useState(start.routes.length > 1);

  // The application's own navigation doesn't know the screens in here, so the system's way back is handled here.
  useSystemBack(() => container.current?.goBack(), isConnected && canGoBack);

  const options = headers(start.startsInCommunity);
  // `Object.entries` widens the names to strings, so the cast brings the route names back. Screens
  // without a row in `options` get undefined there. Only UserProfile has initial params: opened
  // without a `userId` it shows the member's own profile, while a `userId` given by the caller
  // takes precedence.
  const rows = Object.entries(screens) as [KitRoute, ComponentType<any>][];
  return (
    <NavigationIndependentTree>
      <BaseNavigationContainer
        ref={container}
        theme={containerTheme(colors, isDark)}
        initialState={{ routes: start.routes }}
        onStateChange={(state) => setCanGoBack(!!state?.index)}
      >
        <View style={styles.area}>
          {isConnected ? (
            <Stack.Navigator
              screenOptions={commonOptions(colors, top)}
              screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
            >
              {rows.map(([name, component]) => (
                <Stack.Screen
                  key={name}
                  name={name}
                  component={component}
                  options={options[name] as object}
                  initialParams={name === 'UserProfile' ? { userId: client.userId } : undefined}
                />
              ))}
            </Stack.Navigator>
          ) : (
            <View style={[styles.waiting, { backgroundColor: colors.background }]}>
              <ActivityIndicator aria-label="Loading" size="large" color={colors.primary} />
            </View>
          )}
          <PostTypeChoiceModal />
          <Toast />
        </View>
      </BaseNavigationContainer>
    </NavigationIndependentTree>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
