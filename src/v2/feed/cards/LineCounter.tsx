import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';

const MOST = 3;

type Props = { text: string; style: StyleProp<TextStyle>; onCount: (lines: number) => void };

/** An unseen copy of a text that tells how many lines it takes, three at most. */
export function LineCounter({ text, style, onCount }: Props) {
  const { lineHeight = 1 } = StyleSheet.flatten(style) ?? {};
  return (
    <Text
      allowFontScaling={false}
      style={style}
      onLayout={({ nativeEvent: { layout } }) =>
        onCount(Math.min(MOST, Math.max(1, Math.round(layout.height / lineHeight))))
      }
    >
      {text}
    </Text>
  );
}
