import { PixelRatio } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** From here on the system has a bar of its own at the bottom, below which nothing of ours may lie. */
const BAR_FROM = 32;

export function useNavBarInset() {
  const { bottom } = useSafeAreaInsets();
  return bottom >= BAR_FROM ? PixelRatio.roundToNearestPixel(bottom) : 0;
}
