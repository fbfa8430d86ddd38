/*
 * Draws a text field of many lines whose height follows its content. The text belongs to the
 * parent, while the height is kept here and set from the size that the field reports. Focus goes
 * through useWriting, as in LineInput, and its focus function is called again when the text grows
 * during writing.
 */
import { useState } from 'react';
import { TextInput } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useWriting, type WritingProps } from './useWriting';

/**
 * The height of a field with little or no text.
 */
const LEAST_HEIGHT = 110;

type Props = WritingProps & {
  label: string;
  text: string;
  /**
   * If it is missing or empty, a general invitation to write is shown.
   */
  placeholder?: string | null;
  onChange: (text: string) => void;
};

/** Room for whatever else there is to say. It grows with the text. */
export function MindInput({ label, text, placeholder, onChange, ...writing }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // 0 until the field first reports its size, which gives max(110, 0 + 2) = 110. A content height
  // of 150 gives 152; the 2 matches the borders of 1 above and below.
  const [height, setHeight] = useState(0);
  const { ref, isFocused, focus, blur } = useWriting(writing);
  return (
    <TextInput
      ref={ref}
      aria-label={label}
      multiline
      value={text}
      onChangeText={onChange}
      placeholder={placeholder || 'Any feeling, thought or ideas…'}
      placeholderTextColor={palette.journalDow}
      onContentSizeChange={({ nativeEvent }) => {
        setHeight(nativeEvent.contentSize.height);
        // The text has a new line, which must not go under the keyboard.
        if (isFocused) focus();
      }}
      onFocus={focus}
      onBlur={blur}
      style={[styles.input, { height: Math.max(LEAST_HEIGHT, height + 2) }, isFocused && styles.focused]}
    />
  );
}

const useStyles = themed(({ palette }) => ({
  input: {
    marginTop: 12,
    padding: 14,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: palette.journalWriteBorder,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 16,
    lineHeight: 23,
    textAlignVertical: 'top',
    color: palette.journalInputText,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: palette.journalQCheck },
}));
