import { useState } from 'react';
import { Pressable, StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';

type Props = {
  text: string;
  /** Needs a line height: lines are counted by it. */
  textStyle: StyleProp<TextStyle>;
  linkStyle: StyleProp<TextStyle>;
  collapsedLines?: number;
};

/** A text cut to a few lines, with a link to the rest where there is one. */
export function ExpandableText({ text, textStyle, linkStyle, collapsedLines = 4 }: Props) {
  const [counted, setCounted] = useState<{ text: string; isLong: boolean }>();
  const [isExpanded, setExpanded] = useState(false);
  const isCounted = counted?.text === text;
  const isLong = isCounted && counted.isLong;
  const { lineHeight = 20 } = StyleSheet.flatten(textStyle) ?? {};
  const isWhole = isCounted && (isExpanded || !isLong);

  return (
    <>
      {!isCounted && (
        <Text
          aria-hidden
          style={[textStyle, styles.copy]}
          onLayout={({ nativeEvent: { layout } }) =>
            setCounted({ text, isLong: Math.round(layout.height / lineHeight) > collapsedLines })
          }
        >
          {text}
        </Text>
      )}
      <Text style={textStyle} numberOfLines={isWhole ? undefined : collapsedLines}>
        {text}
      </Text>
      {isLong && (
        <Pressable
          role="button"
          aria-expanded={isExpanded}
          hitSlop={6}
          onPress={() => setExpanded(!isExpanded)}
          style={styles.toggle}
        >
          <Text style={linkStyle}>{isExpanded ? 'See less' : 'See more'}</Text>
        </Pressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  copy: { position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  toggle: { marginTop: 4, alignSelf: 'flex-start' },
});
