/*
 * Draws the app's root stack and keeps the address bar in step with it. At the first mount the
 * address is read and turned into the initial state; from then on data flows the other way, and
 * the root state is written back as an address. Both that writing and the back handling reach the
 * state through `navigationRef`, so the container must hold this ref.
 */
import { useEffect } from 'react';
import { DefaultTheme, NavigationContainer, type Theme } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';

import { followScreens } from '@/device/back';
import { screenDepth } from '@/device/back/screenDepth';
import { addressBar } from '@/navigation/addressBar';
import { addressOf, stateOf } from '@/navigation/addresses';
import { navigationRef } from '@/navigation/navigationRef';
import { rootRoutes } from '@/navigation/rootRoutes';
import type { RootParams } from '@/navigation/routes';
import { ScreenFrame } from '@/navigation/ScreenFrame';
import { rootScreenOptions } from '@/navigation/transitions';
import { Providers } from '@/Providers';
import type { StartUp } from '@/startUp';

const Stack = createStackNavigator<RootParams>();

const NavigationTheme: Theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: '#00111D' },
};

/**
 * Reads the root state at call time, so the same function serves the container's two callbacks and
 * `followScreens`.
 */
const writeAddress = () => addressBar.write(addressOf(navigationRef.getRootState()));

export function NavigationComponent({
  initialUser,
  shouldOnboard,
  shouldOnboardValue,
  onboardingCurrentStep,
}: StartUp) {
  // An id alone is not enough: a user with an id and `shouldOnboard` true still starts as a
  // visitor, at 'Onboarding'.
  const isMember = !!initialUser?.id && !shouldOnboard;

  // The callbacks ask the ref when called, so the empty dependency list leaves no stale state.
  // What `followScreens` returns becomes the effect's cleanup.
  useEffect(
    () =>
      followScreens({
        depth: () => screenDepth(navigationRef.getRootState()),
        goBack: () => navigationRef.goBack(),
        subscribe: (listener) => navigationRef.addListener('state', listener),
        writeAddress,
      }),
    [],
  );

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={NavigationTheme}
      documentTitle={{ formatter: () => 'Kelo' }}
      initialState={stateOf(addressBar.read() ?? '/', isMember ? 'member' : 'visitor')}
      onReady={writeAddress}
      onStateChange={writeAddress}
    >
      <Providers>
        <Stack.Navigator
          initialRouteName={isMember ? 'RedesignPreview' : 'Onboarding'}
          screenOptions={rootScreenOptions}
          screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
        >
          {rootRoutes.map(({ name, options, screen }) => (
            <Stack.Screen
              key={name}
              name={name}
              options={options}
              component={screen}
              initialParams={
                name === 'Onboarding'
                  ? { shouldOnboard, shouldOnboardValue, currentStep: onboardingCurrentStep }
                  : undefined
              }
            />
          ))}
        </Stack.Navigator>
      </Providers>
    </NavigationContainer>
  );
}
