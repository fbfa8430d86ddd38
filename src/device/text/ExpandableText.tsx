import { useState } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';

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
  // A finger meets it on the end of the text, too; what may follow close below keeps its own area.
  toggle: { zIndex: 2, alignSelf: 'flex-start', marginTop: 4 - 25, marginBottom: -4 },
  reach: { paddingTop: 25, paddingBottom: 4 },
});
