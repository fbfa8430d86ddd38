/*
 * A controlled text field that keeps mentions attached to their places while the text changes. The
 * parent holds the value, text and mentions together, and each edit hands it a new pair through
 * `onChange`. The component itself holds the focus, the caret and, for a moment after a pick, a
 * forced selection. From value and caret it derives the keyword of the mention being typed; while
 * there is one, the suggestions show, and picking a person replaces the value and moves the caret.
 */
import { useRef, useState } from 'react';
import { View, type StyleProp, type TextInput, type TextInputProps, type ViewStyle } from 'react-native';

import { focusWithin } from '@/device/text/focusWithin';
import { MarkedInput } from '@/device/text/MarkedInput';
import type { MentionCandidate } from '../data/search';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { caretAfter, insertMention, mentionKeyword, moveMentions, type Mentioned } from './mentionSpans';
import { MentionSuggestions } from './MentionSuggestions';

/**
 * These are left out because the component sets them itself or, like `value` and `onChange`, gives
 * them another type.
 */
type Props = Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText' | 'onFocus' | 'onBlur' | 'style'> & {
  value: Mentioned;
  onChange: (value: Mentioned) => void;
  /** Only its members are suggested. */
  privateCommunityId?: string;
  /** Suggestions stand below the field, not above it. */
  isBottomMentionSuggestionsRender?: boolean;
  /** The field's frame. */
  containerStyle?: StyleProp<ViewStyle>;
  /** A field of several lines grows between the two, then scrolls. */
  minHeight?: number;
  maxHeight?: number;
};

/** A field in which "@" and a few letters offer people to mention. */
export function RozadMentionInput({
  value,
  onChange,
  privateCommunityId,
  isBottomMentionSuggestionsRender = false,
  containerStyle,
  minHeight,
  maxHeight = 300,
  ...input
}: Props) {
  const styles = useStyles();
  const { primary, baseShade2 } = useKitTheme();
  const field = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  const [caret, setCaret] = useState(0);
  /** The place of the caret after a name was picked. It is set here until the field reports the same place. */
  const [placed, setPlaced] = useState<{ start: number; end: number }>();
  const focus = focusWithin(setFocused);
  // Derived on each draw and not stored, so it cannot lag behind the value or the caret. Without
  // focus there is none, which closes the suggestions.
  const keyword = isFocused ? mentionKeyword(value, caret) : undefined;

  function type(text: string) {
    // `value` is still the old one here, and both calls need it: comparing old and new text tells
    // where the caret went and how the mentions moved. Setting the caret at once lets the keyword
    // fit the new text without waiting for the field's selection event.
    setCaret(caretAfter(value.text, text));
    onChange({ text, mentions: moveMentions(value, text) });
  }
  function pick(person: MentionCandidate) {
    const { caret: end, text, mentions } = insertMention(value, caret, person);
    // A name that would make the text too long is not inserted at all: with a limit of 100, a
    // result of 103 leaves text, caret and suggestions as they were. Without a limit every length
    // passes.
    if (text.length > (input.maxLength ?? Infinity)) return;
    onChange({ text, mentions });
    setCaret(end);
    // Needed beside the caret state, which serves the keyword alone: this one moves the caret in
    // the field itself.
    setPlaced({ start: end, end });
    field.current?.focus();
  }

  // Compares with undefined, so an empty keyword still shows the suggestions.
  const suggestions = keyword !== undefined && (
    <MentionSuggestions keyword={keyword} privateCommunityId={privateCommunityId} onPick={pick} />
  );
  // The order of the field's props counts: the caller's may replace the label and the placeholder
  // color, which stand before them, but not the focus handlers, value or selection, which stand
  // after.
  return (
    <View {...focus.group} style={styles.column}>
      {!isBottomMentionSuggestionsRender && suggestions}
      <View style={[styles.frame, containerStyle]}>
        <MarkedInput
          aria-label={input.placeholder}
          placeholderTextColor={baseShade2}
          {...input}
          {...focus.field}
          ref={field}
          value={value.text}
          marks={value.mentions}
          markStyle={{ fontFamily: FONTS.semibold, color: primary }}
          maxHeight={maxHeight}
          selection={placed}
          onChangeText={type}
          onSelectionChange={({ nativeEvent }) => {
            // Takes the end, so with a marked range the caret counts as standing behind it.
            setCaret(nativeEvent.selection.end);
            // Gives the selection back to the field. Were it kept, the field would be held at the
            // picked place while the member types on.
            setPlaced(undefined);
          }}
          style={[styles.text, { minHeight }]}
        />
      </View>
      {isBottomMentionSuggestionsRender && suggestions}
    </View>
  );
}

const useStyles = themed((colors) => ({
  column: { gap: 8 },
  frame: { borderWidth: 1, borderRadius: 12, borderColor: colors.line, overflow: 'hidden' },
  text: {
    paddingVertical: 10,
    paddingHorizontal: 14,
    fontFamily: FONTS.regular,
    fontSize: 16,
    lineHeight: 24,
    textAlignVertical: 'top',
    color: colors.base,
  },
}));
