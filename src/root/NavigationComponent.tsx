/*
 * Draws the root of the application: a navigation container around the providers, and in them a
 * stack built from the table of root routes. What start-up knows of the user decides who the
 * person is, and that decides which address may open and which screen comes first. From then on
 * changes of the navigation state pass through one function, which rewrites the address and logs
 * the screen view. Beside it an effect checks for a demanded update and watches presence, memory
 * and the way back. A demanded update cuts the routes down to a single one.
 */
import { useEffect, useRef, useState, type PropsWithChildren } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { DefaultTheme, NavigationContainer, type Theme } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';

import { STORAGE_KEYS } from '@/defines';
import { watchAppPresence } from '@/device/appState';
import { followScreens } from '@/device/back';
import { screenDepth } from '@/device/back/screenDepth';
import { ScreenFrame } from '@/device/inert/ScreenFrame';
import { getUsedMemory } from '@/device/info';
import { ProjectStorage } from '@/device/storage';
import { navigationRef } from '@/navigation/navigationRef';
import type { RootParams } from '@/navigation/routes';
import { rootScreenOptions } from '@/navigation/transitions';
import { backendAnalytics } from '@/services/backendAnalytics';
import { followRoutes, measure } from '@/services/crashReports';
import { COLORS } from '@/theme/colors';
import { LEGACY_PHONE_COLUMN_WIDTH } from '@/theme/layout';
import { clock } from '@/utils/clock';
import { useStore } from '@/utils/createStore';
import { addressBar } from './addressBar';
import { addressOf, stateOf, type Person } from './addresses';
import { createForceUpdateCheck } from './forceUpdate';
import { Providers } from './Providers';
import { rootRoutes } from './rootRoutes';
import type { StartUp } from './startUp';

/**
 * A plain timer, not tied to the animation itself: a transition made longer than this would
 * overlap with the logging.
 */
const TRANSITION_MS = 400;
/**
 * Counted from the moment the effect runs, not from an actual drawing.
 */
const FIRST_SCREEN_MS = 500;

const Stack = createStackNavigator<RootParams>();

const NavigationTheme: Theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: COLORS.blues.veryDark },
};

/**
 * Used on route changes and handed to `followScreens` as well. Without a state `addressOf` gives
 * '/', and on phones the write does nothing.
 */
const writeAddress = () => addressBar.write(addressOf(navigationRef.getRootState()));

async function setFirstOpenedDate() {
  // Any stored value ends it here, so later starts leave the first date as it is.
  if (await ProjectStorage.getItem(STORAGE_KEYS.firstOpenedDate)) return;
  await ProjectStorage.setItem(STORAGE_KEYS.firstOpenedDate, clock.date().toISOString());
}

/**
 * The label becomes part of the name that is measured: 'onForeground' gives
 * 'memoryUsed-at-onForeground'.
 */
async function reportMemory(label?: string) {
  const bytes = await getUsedMemory();
  // A missing figure or a zero is not reported.
  if (bytes) await measure('memoryUsage', label ? `memoryUsed-at-${label}` : 'memoryUsed', bytes);
}

/** Gives the update that is demanded, if one is. */
function useHousekeeping() {
  // The function itself is passed, so React calls it for the first render only. The store and the
  // time of the last titled answer live in that one object; a new one on each render would lose
  // both and restart the effect below.
  const [forceUpdate] = useState(createForceUpdateCheck);
  useEffect(() => {
    void setFirstOpenedDate();
    // The check costs as much time as drawing a screen, so it waits until the first screen is there.
    const firstCheck = setTimeout(() => void forceUpdate.check(), FIRST_SCREEN_MS);
    // Browsers send no memory warnings, and react-native-web gives no subscription for them.
    const memoryWarning: { remove: () => void } | undefined = AppState.addEventListener(
      'memoryWarning',
      () => void reportMemory(),
    );
    // Each entry undoes one thing that the effect started. Whatever is added here has to be a
    // function, as the cleanup calls them all.
    const releases = [
      () => clearTimeout(firstCheck),
      () => memoryWarning?.remove(),
      watchAppPresence((presence) => {
        // Not `check`: a recent answer with a title lets this return pass without a question to
        // the backend.
        if (presence === 'active') void forceUpdate.checkAgain();
        // Whatever is not 'active' counts as the background.
        void reportMemory(presence === 'active' ? 'onForeground' : 'onBackground');
      }),
      followScreens({
        // The container may not be ready when this is asked; until then the depth is 0.
        depth: () => (navigationRef.isReady() ? screenDepth(navigationRef.getRootState()) : 0),
        goBack: () => navigationRef.goBack(),
        subscribe: (listener) => navigationRef.addListener('state', listener),
        writeAddress,
      }),
    ];
    return () => releases.forEach((release) => release());
  }, [forceUpdate]);
  // Undefined until an update is demanded. The change draws the component again, now with the
  // shortened routes.
  return useStore(forceUpdate.store, ({ demanded }) => demanded);
}

/** The older screens are drawn for a phone, also in a wide window; the redesigned ones fill it. */
function Column({ children, wide }: PropsWithChildren<{ wide: boolean }>) {
  // Without a column width, older screens fill the window too.
  if (wide || !LEGACY_PHONE_COLUMN_WIDTH) return children;
  return <View style={styles.column}>{children}</View>;
}

export function NavigationComponent({ shouldOnboard, shouldOnboardValue, ...startUp }: StartUp) {
  const { initialUser, onboardingCurrentStep: currentStep } = startUp;
  // The missing id is tested first, so without a user `shouldOnboard` makes no difference: the
  // person is a visitor. A newcomer gets no state from any address and so starts at 'Onboarding'.
  const person: Person = !initialUser?.id ? 'visitor' : shouldOnboard ? 'newcomer' : 'member';
  // A ref, as a new name needs no new drawing. Undefined means that no route has been seen yet.
  const routeName = useRef<string>(undefined);
  const demandedUpdate = useHousekeeping();
  // Nothing leads away from a demanded update: no link, no sign-in that was open, no sign-out elsewhere.
  const routes = demandedUpdate ? rootRoutes.filter(({ name }) => name === 'ForceUpdate') : rootRoutes;

  function followRoute() {
    // Before the comparison of names, so that the address is kept up even when the early return
    // below is taken.
    writeAddress();
    // The innermost open route: with the library tab open this is 'Library', not 'App'.
    const name = navigationRef.getCurrentRoute()?.name ?? 'Unknown';
    // Has to be read before the ref is set below. The first route is remembered but not logged
    // here: a start on 'Settings' logs nothing, and going on to 'Account' logs 'Account' after 400
    // ms.
    const isFirst = routeName.current === undefined;
    if (name === routeName.current) return;
    routeName.current = name;
    // Once the transition is over.
    if (!isFirst)
      setTimeout(
        () => void backendAnalytics.logEvent('screen_view', { screen_name: name, screen_class: name }),
        TRANSITION_MS,
      );
  }

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={NavigationTheme}
      documentTitle={{ formatter: () => 'Kelo' }}
      initialState={stateOf(addressBar.read() ?? '/', person)}
      onReady={() => {
        // The initial state causes no `onStateChange`, so the first route is taken up here.
        followRoute();
        void followRoutes(navigationRef);
      }}
      onStateChange={followRoute}
    >
      <Providers initialUser={initialUser} initialRemoteConfig={startUp.initialRemoteConfig}>
        <Stack.Navigator
          initialRouteName={person === 'member' ? 'RedesignPreview' : 'Onboarding'}
          screenOptions={rootScreenOptions}
          screenLayout={({ children, route }) => (
            <ScreenFrame role="main">
              <Column wide={route.name === 'RedesignPreview'}>{children}</Column>
            </ScreenFrame>
          )}
        >
          {routes.map(({ name, options, screen }) => (
            <Stack.Screen
              key={name}
              name={name}
              options={options}
              component={screen}
              initialParams={
                name === 'Onboarding'
                  ? { shouldOnboard, shouldOnboardValue, currentStep }
                  : name === 'ForceUpdate'
                    ? demandedUpdate
                    : undefined
              }
            />
          ))}
        </Stack.Navigator>
      </Providers>
    </NavigationContainer>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, width: LEGACY_PHONE_COLUMN_WIDTH, alignSelf: 'center' },
});
