/*
 * Takes one answer as text, either as a numbered row of a list or as a free field that fills the
 * space. The text is held by the parent and comes back through the props, while the focus is also
 * tracked here for the look of the row. Focus, blur and submit are passed on, so that the parent
 * can decide where to go next.
 */
import { useState, type Ref } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

type Props = {
  /**
   * Reaches the TextInput itself, so that the parent can focus it.
   */
  ref: Ref<TextInput>;
  /**
   * Read aloud as the name of the field, since the number beside it is a separate text.
   */
  label: string;
  /** For one line of a list. Without it the field takes a running text. */
  number?: string;
  placeholder?: string;
  /**
   * The field shows just this, so the parent has to store what onChange brings, or the typing is
   * undone.
   */
  text: string;
  onChange: (text: string) => void;
  onFocus: () => void;
  onBlur: () => void;
  /** The return key ends the answer, so that none holds a line break. */
  onSubmit: () => void;
};

export function AnswerInput({
  ref,
  label,
  number,
  placeholder,
  text,
  onChange,
  onFocus,
  onBlur,
  onSubmit,
}: Props) {
  // Only for the border and the underline of a numbered row. The underline shows while the row is
  // empty and not focused.
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={number ? [styles.row, isFocused && styles.focused] : styles.free}>
      {!!number && <Text style={styles.number}>{number}</Text>}
      <TextInput
        ref={ref}
        aria-label={label}
        multiline
        submitBehavior="blurAndSubmit"
        returnKeyType="next"
        autoCapitalize="none"
        placeholder={placeholder}
        placeholderTextColor={COLORS.greys.medium}
        value={text}
        onChangeText={onChange}
        onFocus={() => {
          // The own state is set beside the parent's callback, since the field has room for one
          // handler only.
          setFocused(true);
          onFocus();
        }}
        onBlur={() => {
          setFocused(false);
          onBlur();
        }}
        onSubmitEditing={onSubmit}
        style={[styles.input, !number && styles.freeInput]}
      />
      {!!number && !text && !isFocused && <View style={styles.underline} />}
    </View>
  );
}

const { font } = AppStylesCSS;

/**
 * The row carries a transparent border all the time, so focus changes its colour and moves
 * nothing. The outline of the input has no width, which leaves that border as the sign of focus in
 * a row.
 */
const styles = StyleSheet.create({
  row: {
    borderWidth: 1,
    borderColor: 'transparent',
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: RADIUS.big,
    backgroundColor: COLORS.blues.veryDark,
  },
  focused: { borderColor: COLORS.blue },
  free: { flexGrow: 1 },
  number: { ...font.paragraphMedium, color: COLORS.greys.darker },
  input: {
    ...font.paragraphMedium,
    flex: 1,
    minWidth: 0,
    paddingVertical: 16,
    color: COLORS.white,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  freeInput: { flexGrow: 1, minHeight: 120, paddingTop: 0, textAlignVertical: 'top' },
  underline: {
    position: 'absolute',
    right: 16,
    bottom: 12,
    left: 40,
    height: 1,
    backgroundColor: COLORS.greys.darker,
    opacity: 0.3,
    pointerEvents: 'none',
  },
});
