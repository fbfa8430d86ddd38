/*
 * Renders a text field of fixed height inside a frame that reacts to focus and content. The text
 * belongs to the parent and passes through value and onChange, while only the focus is kept here.
 * Focus changes the frame's background and content its border, so both can show at once.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

/**
 * Used for the input's limit and for the count, so that the two agree.
 */
const LONGEST = 280;
/**
 * Line height and field height both come from this: 4 * 22 = 88 shows four whole lines. Keep the 4
 * in step with numberOfLines.
 */
const LINE = 22;

type Props = { label: string; value: string; onChange: (value: string) => void };

/** A few sentences in the member's own words, with a count of their letters. */
export function LongAnswer({ label, value, onChange }: Props) {
  // Lets a press on the frame's padding, outside the input itself, put the cursor into the field.
  const input = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  // The frame is only a larger target for touch or mouse: it is left out of the tab order and
  // isn't an accessibility element, so the input inside remains the one to reach. Three spaces
  // count as 3/280 but leave the border unfilled, since that test trims the text. The count is in
  // UTF-16 units, so one emoji can add two or more.
  return (
    <View>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={() => input.current?.focus()}
        style={[styles.frame, isFocused && styles.focused, !!value.trim() && styles.filled]}
      >
        <TextInput
          ref={input}
          aria-label={label}
          multiline
          numberOfLines={4}
          maxLength={LONGEST}
          autoCapitalize="sentences"
          placeholder="Write it here..."
          placeholderTextColor={COLORS.greys.medium}
          value={value}
          onChangeText={onChange}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={styles.input}
        />
      </Pressable>
      <Text style={styles.count}>{`${value.length}/${LONGEST}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    padding: 14,
    borderWidth: 2,
    borderRadius: RADIUS.big,
    borderColor: 'transparent',
    backgroundColor: '#12262F',
    cursor: 'auto',
  },
  focused: { backgroundColor: '#1A323D' },
  filled: { borderColor: COLORS.blues.primary2 },
  input: {
    ...font.paragraphMedium,
    height: 4 * LINE,
    padding: 0,
    fontSize: 16,
    lineHeight: LINE,
    textAlignVertical: 'top',
    color: COLORS.white,
    // The field needs no ring of its own: the whole frame shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  count: { ...font.small, letterSpacing: 0.2, marginTop: 8, textAlign: 'right', color: COLORS.greys.medium },
});
