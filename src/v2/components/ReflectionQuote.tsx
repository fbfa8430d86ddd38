/*
 * Sets a quote as large as its length and the room allow. A first size comes from the number of
 * characters; then the outer view reports the room and the inner one the height of the text, and
 * `measured` lowers `fit` while the text is too high. Each new size is laid out and measured
 * again, until it fits or reaches the least size.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** Longer quotes are set smaller. */
function sizeFor({ length }: string, largest: number) {
  // With `largest` 40, 150 characters give 34 and 300 give 25.
  if (length <= 110) return largest;
  return Math.round(largest * (length <= 170 ? 0.85 : length <= 240 ? 0.72 : 0.62));
}

/** Smaller than this part of its size no quote is set. */
const LEAST_FIT = 0.6;

type Props = { quote: string; author?: string; largest: number; isLoose: boolean };

/** The quote in the middle of a card. Where the card's height leaves it too little room, it is set smaller. */
export function ReflectionQuote({ quote, author, largest, isLoose }: Props) {
  const styles = useStyles();
  const [fit, setFit] = useState(1);
  // The two heights arrive in separate calls, and neither should render by itself. 0 means not
  // measured yet.
  const heights = useRef({ room: 0, text: 0 });

  function measured(change: Partial<typeof heights.current>) {
    const { room, text } = Object.assign(heights.current, change);
    if (!room || text <= room + 1) return;
    // This height belongs to the old size; kept, it could shrink the quote twice.
    heights.current.text = 0;
    // Smaller type has lower lines and also fewer of them, hence the root: room 200 for text 250
    // gives 0.89. Each step takes at least 5%.
    setFit(Math.max(LEAST_FIT, fit * Math.min(0.95, Math.sqrt(room / text))));
  }

  const fontSize = Math.round(sizeFor(quote, largest) * fit);
  return (
    <View
      onLayout={({ nativeEvent }) => measured({ room: nativeEvent.layout.height })}
      style={isLoose ? undefined : styles.room}
    >
      <View
        onLayout={({ nativeEvent }) => measured({ text: nativeEvent.layout.height })}
        style={isLoose ? styles.loose : styles.text}
      >
        <BalancedText
          allowFontScaling={false}
          style={[styles.quote, { fontSize, lineHeight: Math.round(fontSize * 1.26) }]}
        >
          {quote}
        </BalancedText>
        {!!author && <Text style={styles.author}>{author}</Text>}
      </View>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  room: { flexGrow: 1, flexShrink: 1, justifyContent: 'center' },
  text: { paddingVertical: 18 },
  loose: { paddingVertical: 34 },
  quote: { fontFamily: FONT_FAMILY_V2.bold, textAlign: 'center', color: palette.cardTitle },
  author: {
    marginTop: 14,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 14,
    textAlign: 'center',
    color: palette.cardMembers,
  },
}));
