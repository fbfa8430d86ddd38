import { StyleSheet, View } from 'react-native';

import { useV2ColorScheme } from '@/theme/colorScheme';
import { frameColors } from '@/v2/theme/palette/frame';

const [dark, light] = frameColors.screenBg;

/** What the home fades in over: its own plain colour, and nothing of the screen before it. */
export function HomeGround() {
  const backgroundColor = useV2ColorScheme() === 'dark' ? dark : light;
  return <View style={[StyleSheet.absoluteFill, { backgroundColor }]} />;
}
