/*
 * A multiline field for notes whose text belongs to the caller, while only focus and measured
 * height are kept here. Gaining or losing focus is reported to two hooks, one that was given the
 * caller's callbacks and one that brings the field into view. A change of content height resizes
 * the field.
 */
import { useState } from 'react';
import { TextInput } from 'react-native';

import { useFieldFocus } from '@/v2/components/useFieldFocus';
import { useInputReveal } from '@/v2/components/useInputReveal';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * The measured height is 0 until the content was laid out, so the field starts with this one. With
 * the 2 added below, content of 40 gives max(66, 42) = 66, and content of 100 gives 102.
 */
const MIN_HEIGHT = 66;

export type WritingProps = {
  onRevealInput: (distance: number) => void;
  /** While somebody writes, the page must not move by itself. */
  onFocusChange: (isFocused: boolean) => void;
};

type Props = WritingProps & {
  text: string;
  onChange: (text: string) => void;
  onBlur?: () => void;
  editable?: boolean;
};

export function NotesInput({ text, onChange, onBlur, editable = true, onRevealInput, onFocusChange }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { ref, ...reveal } = useInputReveal(onRevealInput);
  const [isFocused, setFocused] = useFieldFocus(
    () => onFocusChange(true),
    () => {
      // The page hears first that writing has ended, then the optional `onBlur` runs.
      onFocusChange(false);
      onBlur?.();
    },
  );
  // Not every platform makes a field higher when lines are added, so the height is set here.
  const [height, setHeight] = useState(0);
  return (
    <TextInput
      ref={ref}
      multiline
      value={text}
      editable={editable}
      onChangeText={onChange}
      placeholder="Write your own takeaways from this session…"
      aria-label="My notes"
      placeholderTextColor={palette.playerNotesLabel}
      onFocus={() => {
        setFocused(true);
        reveal.onFocus();
      }}
      onBlur={() => {
        setFocused(false);
        reveal.onBlur();
      }}
      onContentSizeChange={({ nativeEvent }) => {
        setHeight(nativeEvent.contentSize.height);
        // A new line can push the lower edge out of sight, so the reveal runs again for the new
        // size. Without focus, a text that changes from outside leaves the page where it is.
        if (isFocused) reveal.onFocus();
      }}
      style={[styles.field, { height: Math.max(MIN_HEIGHT, height + 2) }, isFocused && styles.focused]}
    />
  );
}

const useStyles = themed(({ palette }) => ({
  field: {
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.playerNotesInputBorder,
    backgroundColor: palette.playerNotesInputBg,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 16,
    lineHeight: 22,
    textAlignVertical: 'top',
    color: palette.playerNotesInputText,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: '#1FA2F0' },
}));
