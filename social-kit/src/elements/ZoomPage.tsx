/*
 * Turns gestures into three shared values, the scale and the place x and y, from which one
 * animated style draws the picture. They change without a React render; the parent learns just
 * whether the picture is enlarged, and that comes back as isZoomed. The prop then selects one of
 * two pans: moving an enlarged picture, or pulling one of normal size away to close the viewer.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Picture } from '@/device/pictures/Picture';

/**
 * Scales count from the picture fitted to the screen: a pinch stops at 4, a double tap goes to
 * 2.5.
 */
const MOST = 4;
const DOUBLE_TAP = 2.5;
/** A picture pulled this far up or down closes the viewer. */
const CLOSING_PULL = 120;
const EASE = { duration: 200 };

type Props = {
  uri: string | number;
  label: string;
  width: number;
  height: number;
  isZoomed: boolean;
  onZoom: (isZoomed: boolean) => void;
  onClose: () => void;
  swipeToClose: boolean;
  doubleTapToZoom: boolean;
  onLongPress?: () => void;
  delayLongPress: number;
};

/** One picture on the whole screen. Two fingers or a double tap enlarge it, a pull up or down puts it away. */
export function ZoomPage(props: Props) {
  const { uri, label, width, height, isZoomed, onZoom, onClose, onLongPress, delayLongPress } = props;
  // Also set when loading fails, so the spinner does not turn forever.
  const [isThere, setThere] = useState(false);
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  // Scale and place at the start of a gesture. Gesture events report totals since that start, so
  // updates build on these values; building on the current ones would add the same distance again
  // and again.
  const from = useSharedValue({ scale: 1, x: 0, y: 0 });

  const hold = () => {
    'worklet';
    from.set({ scale: scale.get(), x: x.get(), y: y.get() });
  };
  /** As far as the enlarged picture reaches beyond the screen. */
  const inside = (place: number, length: number) => {
    'worklet';
    // On a width of 400 at scale 2.5 the picture is 1000 wide and reaches 300 beyond each edge, so
    // x stays between -300 and 300.
    const most = (length * (scale.get() - 1)) / 2;
    return Math.min(Math.max(place, -most), most);
  };
  // Settles the picture after a pinch. A scale up to 1.05 counts as normal and glides back to 1 in
  // the middle; a larger one stays, and just the place is brought within its limits.
  const rest = () => {
    'worklet';
    const isLarge = scale.get() > 1.05;
    if (!isLarge) scale.set(withTiming(1, EASE));
    x.set(withTiming(isLarge ? inside(x.get(), width) : 0, EASE));
    y.set(withTiming(isLarge ? inside(y.get(), height) : 0, EASE));
    scheduleOnRN(onZoom, isLarge);
  };

  // From scale 2, spreading the fingers by 1.5 gives 3, and by 3 would give 6 but is held at 4.
  // Down to 0.8 the picture follows the fingers, and rest brings it back to 1.
  const pinch = Gesture.Pinch()
    .onStart(hold)
    .onUpdate((event) => scale.set(Math.min(Math.max(from.get().scale * event.scale, 0.8), MOST)))
    .onEnd(rest);
  const move = Gesture.Pan()
    .enabled(isZoomed)
    .onStart(hold)
    .onUpdate(({ translationX, translationY }) => {
      x.set(inside(from.get().x + translationX, width));
      y.set(inside(from.get().y + translationY, height));
    });
  // Starts after 14 points up or down and fails if the finger first goes 14 sideways, which leaves
  // that movement to the list. A second finger is left to the pinch.
  const pull = Gesture.Pan()
    .enabled(!isZoomed && props.swipeToClose)
    .maxPointers(1)
    .activeOffsetY([-14, 14])
    .failOffsetX([-14, 14])
    .onUpdate(({ translationY }) => y.set(translationY))
    .onEnd(({ translationY }) => {
      // Beyond 120 the picture stays where it was pulled while the viewer is told to close; a pull
      // of 120 or less glides back.
      if (Math.abs(translationY) > CLOSING_PULL) scheduleOnRN(onClose);
      else y.set(withTiming(0, EASE));
    });
  const doubleTap = Gesture.Tap()
    .enabled(props.doubleTapToZoom)
    .numberOfTaps(2)
    .maxDelay(250)
    .maxDistance(10)
    .onEnd((event) => {
      // A picture enlarged by pinching also goes back to 1 here, not on to 2.5.
      const next = scale.get() > 1 ? 1 : DOUBLE_TAP;
      // What was tapped stays under the finger.
      x.set(withTiming(next === 1 ? 0 : (width / 2 - event.x) * (next - 1), EASE));
      // A tap at 300 on a height of 800 lies 100 above the middle. Enlarging would put that point
      // 250 above it, so the picture moves down by (400 - 300) × 1.5 = 150.
      y.set(withTiming(next === 1 ? 0 : (height / 2 - event.y) * (next - 1), EASE));
      scale.set(withTiming(next, EASE));
      scheduleOnRN(onZoom, next > 1);
    });
  // This gesture runs on the JavaScript thread, so it calls the callback directly, without
  // scheduleOnRN.
  const longPress = Gesture.LongPress()
    .enabled(!!onLongPress)
    .minDuration(delayLongPress)
    .runOnJS(true)
    .onStart(() => onLongPress?.());

  // The picture fades as it is pulled: 0.76 at 120, and 0.4 from 300 on. An enlarged one stays
  // opaque, since its y is a place and not a pull. The translations stand before the scale, so x
  // and y count in screen points and are not multiplied by it.
  const placed = useAnimatedStyle(() => ({
    opacity: scale.get() > 1 ? 1 : 1 - Math.min(Math.abs(y.get()) / 500, 0.6),
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  return (
    <GestureDetector
      gesture={Gesture.Simultaneous(pinch, move, pull, doubleTap, longPress)}
      // The browser itself turns the pages when a finger moves sideways.
      touchAction={isZoomed ? 'none' : 'pan-x'}
    >
      <View style={{ width, height, overflow: 'hidden' }}>
        {!isThere && <ActivityIndicator color="#FFFFFF" style={StyleSheet.absoluteFill} />}
        <Animated.View style={[StyleSheet.absoluteFill, placed]}>
          <Picture
            first
            source={uri}
            label={label}
            fit="contain"
            onLoad={() => setThere(true)}
            onError={() => setThere(true)}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}
