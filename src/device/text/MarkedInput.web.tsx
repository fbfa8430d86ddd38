import { StyleSheet, Text, TextInput, View, type TextStyle } from 'react-native';

import type { MarkedInputComponent, MarkedInputProps } from './types';

/** A browser's field can't draw parts of its text in another style, and doesn't grow by itself. */
export function MarkedInput({ marks: _, markStyle: __, maxHeight, style, ...input }: MarkedInputProps) {
  if (!input.multiline) return <TextInput {...input} style={[style, styles.plain]} />;
  return (
    <View style={[styles.box, { maxHeight }]}>
      {/* The invisible character at the end gives an empty last line its height. */}
      <Text
        aria-hidden
        style={[style, styles.measure]}
      >{`${input.value || input.placeholder || ''}\u200b`}</Text>
      <TextInput {...input} style={[style, styles.field, styles.plain]} />
    </View>
  );
}

MarkedInput satisfies MarkedInputComponent;

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  measure: { color: 'transparent' },
  field: StyleSheet.absoluteFill as TextStyle,
  // Both are needed: a browser's own focus ring ignores the width as long as the style is "auto".
  plain: { outlineStyle: 'solid', outlineWidth: 0 },
});
