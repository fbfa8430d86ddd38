import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';

import { moveMentions, type Mentioned } from '../text/mentionSpans';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText' | 'style'> & {
  value: Mentioned;
  onChange: (value: Mentioned) => void;
};

/** A text of several lines, as high as what stands in it. */
export function CommentInput({ value, onChange, ...input }: Props) {
  const styles = useStyles();
  const { baseShade2 } = useKitTheme();
  return (
    <View style={styles.box}>
      {/* Browsers don't let a field grow. The letter without width gives an empty last line its height. */}
      <Text aria-hidden style={styles.text}>{`${value.text}\u200b`}</Text>
      <TextInput
        multiline
        aria-label={input.placeholder}
        placeholderTextColor={baseShade2}
        {...input}
        value={value.text}
        onChangeText={(text) => onChange({ text, mentions: moveMentions(value, text) })}
        style={[styles.text, styles.field]}
      />
    </View>
  );
}

const useStyles = themed((colors) => ({
  box: { maxHeight: 144, overflow: 'hidden' },
  text: {
    paddingVertical: 10,
    paddingHorizontal: 14,
    fontFamily: FONTS.regular,
    fontSize: 16,
    lineHeight: 22,
    color: 'transparent',
  },
  field: {
    ...StyleSheet.absoluteFill,
    textAlignVertical: 'top',
    color: colors.base,
    // Both: a browser's own ring has no width to take away.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}));
