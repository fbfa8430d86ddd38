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

// Phones may begin an animation a picture late: without it nothing can be seen.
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
  /** What lies beneath stays in sight until this can be drawn. */
  screen: LateCode;
  /** Follows something whose picture fades out over it. */
  isAtOnce?: boolean;
  /** Something else comes over it, and it goes once it can't be seen. */
  isCovered?: boolean;
  /** Nothing can be seen of what lies beneath any more. */
  onSettled?: () => void;
  style?: StyleProp<ViewStyle>;
}>;

function Motion({ by, isAtOnce, isCovered, onSettled, style, ...view }: Omit<Props, 'screen'>) {
  const ref = useRef<View>(null);
  useInertOnceLeft(ref);
  const { entrance, exiting } = passings[by];
  // What a screen leaves for its second picture comes with the first that can be seen.
  const isDrawn = useIsDrawn();
  const [comes] = useState(!isAtOnce);
  // At the sign-out all goes at once: a picture that moves on would come up over the next screen.
  const isInFront = useIsFocused();
  // The browser measures the view for its way out: not while a press waits for its sound.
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

/** What opens over the tabs comes with a motion. What is left has gone at once: only its picture moves on. */
export const Passing = ({ screen, ...motion }: Props) => useIsDue(screen) && <Motion {...motion} />;

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
