import { useEffect, useEffectEvent, useRef, useState, type PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type View, type ViewStyle } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import Animated, { FadeOut, SlideOutDown } from 'react-native-reanimated';

import { afterIdle } from '@/device/animation/afterIdle';
import { moving } from '@/device/animation/moving';
import { useInertOnceLeft } from '@/device/inert/useInertOnceLeft';
import type { LateCode } from '@/device/waiting/types';
import { useIsDue } from '@/device/waiting/useIsDue';
import { useIsDrawn } from '@/hooks/useIsDrawn';
import { curves, easeOut } from '@/v2/theme/motion';

// Phones may begin an animation one picture late. The view starts transparent, so that it doesn't flash up before that.
const coming = { opacity: 0, animationFillMode: 'forwards' } as const;

const passings = {
  fade: {
    entrance: moving({
      ...coming,
      animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
      animationDuration: 180,
    }),
    exiting: FadeOut.duration(160),
  },
  rise: {
    entrance: moving({
      ...coming,
      animationName: {
        from: { opacity: 1, transform: [{ translateY: '100%' }] },
        to: { opacity: 1, transform: [{ translateY: '0%' }] },
      },
      animationDuration: 280,
      animationTimingFunction: curves.easeOut,
    }),
    exiting: SlideOutDown.duration(240).easing(easeOut),
  },
};

type Props = PropsWithChildren<{
  by: keyof typeof passings;
  /** The code of what comes in. Until it is loaded, what lies beneath stays in sight. */
  screen: LateCode;
  /** It takes the place of something that fades out over it, so it is there at once. */
  isAtOnce?: boolean;
  /** Something else comes over it, so it goes without a motion. */
  isCovered?: boolean;
  /** Nothing can be seen of what lies beneath any more. */
  onSettled?: () => void;
  style?: StyleProp<ViewStyle>;
}>;

function Motion({ by, isAtOnce, isCovered, onSettled, style, ...view }: Omit<Props, 'screen'>) {
  const ref = useRef<View>(null);
  useInertOnceLeft(ref);
  const { entrance, exiting } = passings[by];
  // Screens may leave a part for their second drawing (`useIsDrawn`). This view is hidden during the first one, so that
  // it comes in whole.
  const isDrawn = useIsDrawn();
  const [comes] = useState(!isAtOnce);
  // At the sign-out everything goes at once: what still fades out would lie over the next screen.
  const isInFront = useIsFocused();
  // With `exiting`, Reanimated measures the view in browsers. That waits for a quiet moment, because a press may be
  // waiting for its sound.
  const [isSettled, setSettled] = useState(false);
  const settle = useEffectEvent(() => {
    setSettled(true);
    onSettled?.();
  });
  useEffect(() => (isDrawn ? afterIdle(() => settle()) : undefined), [isDrawn]);
  return (
    <Animated.View
      {...view}
      ref={ref}
      exiting={isSettled && !isCovered && isInFront ? exiting : undefined}
      style={[style, comes && !isSettled && (isDrawn ? entrance : styles.hidden)]}
    />
  );
}

/**
 * What opens over the tabs comes in with a motion. What closes is removed at once: only a picture of it still moves
 * out.
 */
export const Passing = ({ screen, ...motion }: Props) => useIsDue(screen) && <Motion {...motion} />;

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
