/*
 * Puts the audio and the video player on one stack, each inside a `ScreenFrame`, with the route
 * parameters typed by `PlayerParams`.
 */
import { createStackNavigator } from '@react-navigation/stack';

import { ScreenFrame } from '@/device/inert/ScreenFrame';
import type { PlayerParams } from '@/navigation/routes';
import { nestedScreenOptions, pushAnimationOptions } from '@/navigation/transitions';
import { AudioPlayer } from './AudioPlayer';
import { VideoPlayer } from './VideoPlayer';

const Stack = createStackNavigator<PlayerParams>();

/** The older interface's full-screen players. */
export default function PlayerNavigator() {
  // The push options are spread last, so they win wherever both sets define the same option.
  return (
    <Stack.Navigator
      screenOptions={{ ...nestedScreenOptions, ...pushAnimationOptions }}
      screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
    >
      <Stack.Screen name="AudioPlayer" component={AudioPlayer} />
      <Stack.Screen name="VideoPlayer" component={VideoPlayer} />
    </Stack.Navigator>
  );
}
