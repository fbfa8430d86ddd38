import { useAnimatedScrollHandler, useSharedValue, type SharedValue } from 'react-native-reanimated';

/** How far a screen's list has been scrolled. */
export type ScrollAnimation = SharedValue<number>;

/** For a header that follows the scrolling: `onScroll` belongs to an animated list of the same screen. */
export function useScrollAnimation() {
  const scrollAnimation: ScrollAnimation = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollAnimation.set(contentOffset.y));
  return { scrollAnimation, onScroll };
}
