import { Platform, View } from 'react-native';
import { BlurView as NativeView, type BlurViewProps } from 'expo-blur';

const GROUNDS = { dark: '9,16,26', light: '247,249,252' };

type Props = Pick<BlurViewProps, 'style'> & { tint: keyof typeof GROUNDS; intensity: number };

/**
 * A pane of frosted glass. Android blurs only what it is told of, and anew with each step of a list: there the pane is
 * nearly opaque, so that nothing behind it runs through the words on it.
 */
export function BlurView({ tint, intensity, style }: Props) {
  if (Platform.OS !== 'android') return <NativeView tint={tint} intensity={intensity} style={style} />;
  const opacity = Math.min(0.94, 0.56 + intensity / 160);
  return <View style={[{ backgroundColor: `rgba(${GROUNDS[tint]},${opacity})` }, style]} />;
}
