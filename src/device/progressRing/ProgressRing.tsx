/*
 * Draws two circles of the same geometry: a full track and, over it, a dash as long as the reached
 * share of the circumference. The drawing lies absolutely in the box, so it takes no part in
 * placing the children. Only with a label does the box report a percentage to screen readers.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

type Props = PropsWithChildren<{
  size: number;
  strokeWidth: number;
  /** From 0 to 1. */
  progress: number;
  color: string;
  trackColor?: string;
  label?: string;
}>;

/** A ring that fills clockwise from the top, with its children in the middle. */
export function ProgressRing({
  size,
  strokeWidth,
  progress,
  color,
  trackColor = 'transparent',
  label,
  children,
}: Props) {
  // `|| 0` catches NaN, which `Math.min` and `Math.max` would pass on; 1.2 becomes 1.
  const share = Math.min(1, Math.max(0, progress || 0));
  // Half the stroke lies outside its path: size 100 and stroke 10 give radius 45.
  const radius = (size - strokeWidth) / 2;
  const round = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' };
  return (
    <View
      style={[styles.box, { width: size, height: size }]}
      {...(label && {
        accessible: true,
        role: 'progressbar',
        'aria-label': label,
        'aria-valuemin': 0,
        'aria-valuemax': 100,
        'aria-valuenow': Math.round(share * 100),
      })}
    >
      <Svg width={size} height={size} style={styles.ring}>
        <Circle {...circle} stroke={trackColor} />
        {share > 0 && (
          <Circle
            {...circle}
            stroke={color}
            strokeLinecap="round"
            strokeDasharray={`${round * share} ${round}`}
          />
        )}
      </Svg>
      {children}
    </View>
  );
}

/**
 * A circle's outline begins at three o'clock; the quarter turn back moves that to the top.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
});
