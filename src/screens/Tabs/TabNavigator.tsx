/*
 * Builds the bottom tabs of the older interface and handles their arrival on the root stack. The
 * routes beneath this one decide whether the member can go back, and player params on the route
 * open the player once the app is idle. Tab views are reported on presses, with a single report on
 * focus for the home tab.
 */
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { afterIdle } from '@/device/animation/afterIdle';
import { useNoWayBack } from '@/device/back';
import { ScreenFrame } from '@/device/inert/ScreenFrame';
import { lazyScreen } from '@/device/waiting/lazyScreen';
import { useCodeAhead } from '@/device/waiting/useCodeAhead';
import type { RootScreenProps, TabParams } from '@/navigation/routes';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { ExpertsTab } from './ExpertsTab';
import { HomeTab } from './HomeTab';
import { JournalTab } from './JournalTab';
import { LibraryTab } from './LibraryTab';
import { tabBarScreenOptions } from './tabBar/tabBarScreenOptions';

const Tab = createBottomTabNavigator<TabParams>();
const Community = lazyScreen(() => import('@/screens/Network/Community'));
/**
 * Stands outside the component so that useCodeAhead gets the same array on each render.
 */
const nextScreens = [Community];

/** The older interface: five tabs. */
export default function TabNavigator({ navigation, route }: RootScreenProps<'App'>) {
  const { sendEvent } = use(AnalyticsContext);
  const { routes } = navigation.getState();
  // Only routes below this one count: [RedesignPreview, App] leaves the first in the slice and
  // gives true, while [App] alone leaves an empty slice and gives false.
  const hasHomeBeneath = routes
    .slice(
      0,
      routes.findIndex(({ key }) => key === route.key),
    )
    .some(isHome);

  useCodeAhead(nextScreens, true);

  // Whoever came from the redesigned home returns there; for everybody else the tabs are the home.
  useNoWayBack(!hasHomeBeneath);
  useEffect(
    () => navigation.setOptions({ gestureEnabled: hasHomeBeneath, gestureDirection: 'horizontal' }),
    [navigation, hasHomeBeneath],
  );

  // Opens the player over the tabs once these stand still. The end of their transition would be no sign of that: it may
  // pass before their code has come.
  const openPlayer = useEffectEvent(() => {
    if (route.params?.playerParams) navigation.navigate('Player', route.params.playerParams);
  });
  // The empty dependencies make this run once per mount, while the effect event still reads the
  // params as they are when idle comes. What afterIdle returns becomes the effect's cleanup.
  useEffect(() => afterIdle(() => openPlayer()), []);

  // A ref, as noting the report needs no new render.
  const isHomeReported = useRef(false);
  const report = (tab: keyof TabParams) => void sendEvent(EVENTS.tab_view({ tab }));

  return (
    <Tab.Navigator
      initialRouteName="Home"
      screenOptions={tabBarScreenOptions}
      screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
      screenListeners={({ route: { name } }) => ({
        tabPress: () => report(name),
        focus: () => {
          // Home opens without a press, so its first focus is reported instead. Coming back to it
          // from another screen adds nothing; pressing its tab reports as for the others.
          if (name !== 'Home' || isHomeReported.current) return;
          isHomeReported.current = true;
          report(name);
        },
      })}
    >
      <Tab.Screen name="Home" component={HomeTab} />
      <Tab.Screen name="Library" component={LibraryTab} />
      <Tab.Screen name="Experts" component={ExpertsTab} />
      <Tab.Screen name="Journal" component={JournalTab} />
      <Tab.Screen name="Network" component={Community} />
    </Tab.Navigator>
  );
}

/**
 * Matches the redesigned home by its route name, not the Home tab of this navigator.
 */
const isHome = ({ name }: { name: string }) => name === 'RedesignPreview';
