import { useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';

import { keptLines } from './keptLines';

type Props = {
  text: string;
  /** Must have a `lineHeight`: the number of lines is worked out by it. */
  textStyle: StyleProp<TextStyle>;
  linkStyle: StyleProp<TextStyle>;
  collapsedLines?: number;
};

/** A text cut to a few lines, with a link to the rest where there is one. */
export function ExpandableText({ text, textStyle, linkStyle, collapsedLines = 4 }: Props) {
  const [measured, setMeasured] = useState<{ text: string; kept?: number }>();
  const [isExpanded, setExpanded] = useState(false);
  const counted = useRef({ text, lines: [] as number[] });
  const isMeasured = measured?.text === text;
  const isLong = isMeasured && measured.kept !== undefined;
  const { lineHeight = 20 } = StyleSheet.flatten(textStyle) ?? {};
  const isWhole = isMeasured && (isExpanded || !isLong);
  const paragraphs = text.split('\n', collapsedLines + 1);

  function count(index: number, height: number) {
    if (counted.current.text !== text) counted.current = { text, lines: [] };
    const { lines } = counted.current;
    lines[index] = Math.round(height / lineHeight);
    if (paragraphs.every((_, at) => lines[at]))
      setMeasured({ text, kept: keptLines(paragraphs, lines, collapsedLines) });
  }

  return (
    <>
      {!isMeasured && (
        <View aria-hidden style={styles.copy}>
          {paragraphs.map((paragraph, index) => (
            <Text
              key={index}
              style={textStyle}
              onLayout={({ nativeEvent: { layout } }) => count(index, layout.height)}
            >
              {paragraph || ' '}
            </Text>
          ))}
        </View>
      )}
      <Text
        style={textStyle}
        numberOfLines={isWhole ? undefined : (isMeasured && measured.kept) || collapsedLines}
      >
        {text}
      </Text>
      {isLong && (
        <View style={styles.toggle}>
          <Pressable
            role="button"
            aria-expanded={isExpanded}
            onPress={() => setExpanded(!isExpanded)}
            style={styles.reach}
          >
            <Text style={linkStyle}>{isExpanded ? 'See less' : 'See more'}</Text>
          </Pressable>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  copy: { position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  // The link's area for fingers reaches up over the end of the text, and hardly down: what follows below has its own.
  toggle: { zIndex: 2, alignSelf: 'flex-start', marginTop: 4 - 25, marginBottom: -4 },
  reach: { paddingTop: 25, paddingBottom: 4 },
});
