import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';

import type { TextSweepComponent, TextSweepProps } from './types';

const easing = 'cubic-bezier(0.25, 0.1, 0.25, 1)';

/** A text with a band of light that runs across its letters. */
export function TextSweep({
  text,
  style,
  colors,
  locations,
  angle,
  bandWidth,
  from,
  to,
  delay,
  duration,
  playKey,
}: TextSweepProps) {
  const shining = useRef<Text>(null);

  useEffect(() => {
    const letters = shining.current as unknown as HTMLElement | null;
    if (!letters || playKey === undefined) return;
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    // Measured when the animation begins, because the text gets another width once its font is loaded.
    const { width } = letters.getBoundingClientRect();
    const at = (share: number) => ({ backgroundPositionX: `${share * width}px` });
    const sweep = letters.animate([at(from), at(to)], { delay, duration, easing, fill: 'both' });
    return () => sweep.cancel();
  }, [playKey, from, to, delay, duration]);

  const stops = colors.map((color, index) => `${color} ${locations[index] * 100}%`);
  // `backgroundClip: 'text'` shows the background only where there are letters.
  const light = {
    color: 'transparent',
    backgroundImage: `linear-gradient(${angle}deg, ${stops.join(', ')})`,
    backgroundClip: 'text',
    WebkitBackgroundClip: 'text',
    backgroundRepeat: 'no-repeat',
    backgroundSize: `${bandWidth * 100}% 100%`,
    backgroundPositionX: '-10000px',
  } as TextStyle;
  return (
    <View>
      <Text style={style}>{text}</Text>
      <Text ref={shining} aria-hidden style={[style, styles.over, light]}>
        {text}
      </Text>
    </View>
  );
}

TextSweep satisfies TextSweepComponent;

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
