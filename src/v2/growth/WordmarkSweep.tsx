import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { LARGEST_TEXT } from '@/defines';
import { TextSweep } from '@/device/textSweep/TextSweep';

type Props = {
  text: string;
  color: string;
  style?: StyleProp<TextStyle>;
  /** Each new one lets the word shine, 0 never. */
  sweepKey: number;
};

/** Kept outside the component: if the word is drawn anew, it must not shine again for the same key. */
let lastSwept = 0;

export function WordmarkSweep({ text, color, style, sweepKey }: Props) {
  const [sweptBefore] = useState(() => lastSwept);
  const playKey = sweepKey && sweepKey !== sweptBefore ? sweepKey : undefined;

  useEffect(() => {
    if (sweepKey) lastSwept = sweepKey;
  }, [sweepKey]);

  return (
    <TextSweep
      text={text}
      maxFontSizeMultiplier={LARGEST_TEXT}
      style={[style, { color }]}
      colors={['rgba(46,166,240,0)', '#2EA6F0', '#5BC8FF', '#2EA6F0', 'rgba(46,166,240,0)']}
      locations={[0.24, 0.4, 0.5, 0.6, 0.76]}
      angle={94}
      bandWidth={2.2}
      from={-2.16}
      to={0.96}
      delay={250}
      duration={1500}
      playKey={playKey}
    />
  );
}
