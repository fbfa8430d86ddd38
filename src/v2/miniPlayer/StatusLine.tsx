import { useState } from 'react';
import { Text, type TextStyle } from 'react-native';

import { useAnnounced } from '@/device/announce/useAnnounced';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

type Props = { text: string; isCounting: boolean; color: string };

/** What the mini player is doing. A screen reader says how a countdown begins, not each of its seconds. */
export function StatusLine({ text, isCounting, color }: Props) {
  const [said, setSaid] = useState({ text, isCounting });
  if (isCounting !== said.isCounting || (!isCounting && text !== said.text)) setSaid({ text, isCounting });
  useAnnounced(said.text);
  return (
    <Text
      numberOfLines={1}
      aria-live={text === said.text ? 'polite' : 'off'}
      style={[styles.line, { color }]}
    >
      {text}
    </Text>
  );
}

const styles = {
  line: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 10.5,
    letterSpacing: 0.4,
    textTransform: 'uppercase',
  } satisfies TextStyle,
};
