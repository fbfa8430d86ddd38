import { use, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { createStackNavigator } from '@react-navigation/stack';

import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { ScreenFrame } from '@/device/inert/ScreenFrame';
import { arrive } from '@/device/waiting/arrival';
import type { OnboardingParams, RootScreenProps } from '@/navigation/routes';
import { nestedScreenOptions } from '@/navigation/transitions';
import { firstRoute } from './firstRoute';
import { onboardingRoutes } from './onboardingRoutes';

const Stack = createStackNavigator<OnboardingParams>();
const names = onboardingRoutes.map(({ name }) => name);

/**
 * Tells that the screen beside it is drawn. While the screen's code is still being loaded, React draws neither of them.
 */
function Arrival() {
  useLayoutEffect(arrive, []);
  return null;
}

/** Sign-in and every onboarding flow. */
export default function OnboardingNavigator({ route }: RootScreenProps<'Onboarding'>) {
  const { getOnboardingEntryScreen, refreshRemoteConfigValues } = use(RemoteConfigContext);
  // Chosen once: nobody is taken to another screen when the route or the configuration changes later.
  const [initialRouteName] = useState(() => firstRoute(route.params, getOnboardingEntryScreen, names));

  const refresh = useEffectEvent(refreshRemoteConfigValues);
  useEffect(() => void refresh(), []);

  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenOptions={nestedScreenOptions}
      screenLayout={({ children }) => (
        <ScreenFrame>
          {children}
          <Arrival />
        </ScreenFrame>
      )}
    >
      {onboardingRoutes.map(({ name, screen, options }) => (
        <Stack.Screen key={name} name={name} component={screen} options={options} />
      ))}
    </Stack.Navigator>
  );
}
