/*
 * Draws a number, a text field and, for things to do, a round checkbox. The text and the done
 * state belong to the parent: each change goes out through a callback and comes back as a prop.
 * Focus is handled by useWriting, which gets all the props that this component doesn't use itself.
 * The parent also gets hold of the field through fieldRef, so that it can move the focus from line
 * to line.
 */
import { Pressable, Text, TextInput, View } from 'react-native';

import { described } from '@/device/text/described';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useWriting, type WritingProps } from './useWriting';

type Props = WritingProps & {
  /**
   * Called with null when the field goes away, so the parent must not keep a stale one.
   */
  fieldRef: (field: TextInput | null) => void;
  /** Goes on to the next line. The last one has none. */
  onNext?: () => void;
  /** From 1. */
  number: number;
  /** Nothing follows that it would have to be set off from. */
  isLast: boolean;
  /** The question that stands above the lines, for screen readers. */
  label: string;
  text: string;
  placeholder?: string | null;
  /**
   * Gets the whole text, not just what was typed. The field is controlled, so the parent has to
   * pass the new text back.
   */
  onChange: (text: string) => void;
  /** Given for things to do: whether this one is ticked off. */
  isDone?: boolean;
  /**
   * Without it there is no checkbox. With it, the checkbox still waits for text: a line of spaces
   * only has nothing to tick off.
   */
  onToggleDone?: () => void;
};

/** One numbered line to write in. */
export function LineInput({
  fieldRef,
  onNext,
  number,
  isLast,
  label,
  text,
  placeholder,
  onChange,
  isDone = false,
  onToggleDone,
  ...writing
}: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { ref, isFocused, focus, blur } = useWriting(writing);
  // With onNext, the enter key submits but keeps the focus, so the keyboard stays up while onNext
  // moves to the next field. On the last line it also blurs, which closes the keyboard.
  return (
    <View style={[styles.row, isLast && styles.last, isFocused && styles.focused]}>
      <Text style={styles.number}>{`${number}.`}</Text>
      <TextInput
        ref={(field) => {
          // The field has two holders, the ref of useWriting and the parent. This callback is
          // written inline, so React may call it again with null and then the same field after a
          // render; fieldRef has to bear that.
          ref.current = field;
          fieldRef(field);
        }}
        aria-label={`${label} ${number}.`}
        value={text}
        onChangeText={onChange}
        placeholder={placeholder ?? undefined}
        placeholderTextColor={palette.journalDow}
        enterKeyHint={onNext ? 'next' : 'done'}
        submitBehavior={onNext ? 'submit' : 'blurAndSubmit'}
        onSubmitEditing={onNext}
        onFocus={focus}
        onBlur={blur}
        style={[styles.input, isDone && styles.done]}
      />
      {onToggleDone && !!text.trim() && (
        <Pressable
          role="checkbox"
          aria-label="Mark done"
          {...described(text)}
          aria-checked={isDone}
          hitSlop={8}
          onPress={onToggleDone}
          style={[styles.toggle, isDone && styles.ticked]}
        >
          {isDone && <CheckIcon size={13} color="#FFFFFF" />}
        </Pressable>
      )}
    </View>
  );
}

/**
 * The input's 45 and the border's 1 make up the row's 46. The last line's border is made
 * transparent, not removed, so all rows are equally high. The focused style comes after it in the
 * list and still colours the border of the last line.
 */
const useStyles = themed(({ palette }) => ({
  row: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    borderBottomColor: palette.journalLineBorder,
  },
  last: { borderBottomColor: 'transparent' },
  focused: { borderBottomColor: palette.journalQCheck },
  number: {
    minWidth: 18,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 15,
    color: palette.journalDow,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 45,
    padding: 0,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 16,
    color: palette.journalInputText,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  done: { textDecorationLine: 'line-through', color: palette.journalTodoDoneText },
  toggle: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 12,
    borderColor: palette.journalTodoCheckBorder,
  },
  ticked: { borderColor: palette.journalQCheck, backgroundColor: palette.journalQCheck },
}));
