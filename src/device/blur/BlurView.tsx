import { Platform, View } from 'react-native';
import { BlurView as NativeView, type BlurViewProps } from 'expo-blur';

const GROUNDS = { dark: '9,16,26', light: '247,249,252' };

type Props = Pick<BlurViewProps, 'style'> & { tint: keyof typeof GROUNDS; intensity: number };

/**
 * A pane of frosted glass. On Android expo-blur has to be told which view to blur, and blurs it anew at each step of a
 * scrolling list. So the pane is nearly opaque there, and nothing behind it disturbs the words on it.
 */
export function BlurView({ tint, intensity, style }: Props) {
  if (Platform.OS !== 'android') return <NativeView tint={tint} intensity={intensity} style={style} />;
  const opacity = Math.min(0.94, 0.56 + intensity / 160);
  return <View style={[{ backgroundColor: `rgba(${GROUNDS[tint]},${opacity})` }, style]} />;
}
