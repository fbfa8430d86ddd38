import { useEffect, useState, type PropsWithChildren } from 'react';
import Animated from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { useIsDrawn } from '@/hooks/useIsDrawn';
import { curves } from '@/v2/theme/motion';

const TURN_MS = 480;

type Props = PropsWithChildren<{
  isOpen: boolean;
  /** The card opens on one of its faces: that face is there from the start and doesn't turn in. */
  startsOpen: boolean;
}>;

/** Turns a card's faces in over its front, and out again. It is made with the first face that opens. */
export function FaceLayer({ isOpen, startsOpen, children }: Props) {
  const isDrawn = useIsDrawn();
  const isIn = isOpen && (startsOpen || isDrawn);
  const [settled, setSettled] = useState(isIn);
  useEffect(() => {
    const timer = setTimeout(setSettled, TURN_MS, isIn);
    return () => clearTimeout(timer);
  }, [isIn]);

  // While it turns, phones draw it as one picture.
  const isTurning = settled !== isIn;
  return (
    <Animated.View
      shouldRasterizeIOS={isTurning}
      renderToHardwareTextureAndroid={isTurning}
      style={[out, isIn && inPlace]}
    >
      {children}
    </Animated.View>
  );
}

// Turned away, the faces are seen edge-on. The turn is a CSS transition, which runs on while JavaScript is busy.
const out = {
  position: 'absolute',
  inset: 0,
  pointerEvents: 'box-none',
  opacity: 0,
  transform: [{ perspective: 1200 }, { rotateY: '90deg' }],
  ...moving({
    transitionProperty: ['opacity', 'transform'],
    transitionDuration: [250, TURN_MS],
    transitionTimingFunction: [curves.easeOut, curves.turn],
  }),
} as const;

const inPlace = {
  opacity: 1,
  transform: [{ perspective: 1200 }, { rotateY: '0deg' }],
  ...moving({ transitionDuration: [0, TURN_MS] }),
} as const;
