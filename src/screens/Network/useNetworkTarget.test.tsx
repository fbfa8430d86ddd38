/*
 * Runs useNetworkTarget inside a real tab navigator and reads its result as text, the visit number
 * followed by the target. The steps of the single test build on each other, so the expected
 * numbers hold only in this order.
 */
import { Text } from 'react-native';
import { createBottomTabNavigator, type BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { TabParams } from '@/navigation/routes';
import { useNetworkTarget } from './useNetworkTarget';

const Tab = createBottomTabNavigator<TabParams>();
const tabs = createNavigationContainerRef<TabParams>();

function Network(props: BottomTabScreenProps<TabParams, 'Network'>) {
  const { target, visit } = useNetworkTarget(props);
  // The target's values are joined, so a community kept beside the post would show up as well.
  return <Text testID="shown">{`${visit} ${Object.values(target ?? { home: 'home' }).join()}`}</Text>;
}
const Library = () => null;

/**
 * Finds the text even while the navigator has the tab hidden.
 */
const shown = () => screen.getByTestId('shown', { includeHiddenElements: true }).props.children;
const hand = (params: TabParams['Network']) => act(() => tabs.navigate('Network', params));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name: new RegExp(name) }));

test('a target opens at once and stays until the tab is pressed from another one', () => {
  render(
    <NavigationContainer ref={tabs}>
      <Tab.Navigator initialRouteName="Network">
        <Tab.Screen name="Library" component={Library} />
        <Tab.Screen name="Network" component={Network} />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  expect(shown()).toBe('0 home');
  // A community without a name is no target and starts no visit.
  hand({ communityId: 'without a name' });
  expect(shown()).toBe('0 home');
  hand({ postId: 'post', communityId: 'one', communityName: 'One' });
  expect(shown()).toBe('1 post');

  // Neither a press on the open tab nor a return without a press drops the target.
  press('Network');
  act(() => tabs.navigate('Library'));
  hand(undefined);
  expect(shown()).toBe('1 post');

  // The first press from Library clears the target and counts a visit; the second has nothing to
  // clear, so the number stays 2.
  press('Library');
  press('Network');
  expect(shown()).toBe('2 home');
  press('Library');
  press('Network');
  expect(shown()).toBe('2 home');

  // Handing over the same post twice counts two visits, from 2 to 4.
  hand({ postId: 'post' });
  hand({ postId: 'post' });
  expect(shown()).toBe('4 post');
});
