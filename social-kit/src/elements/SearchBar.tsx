/*
 * Draws a search field with a magnifier, a clear button and a cancel button beside it. The text
 * belongs to the caller: each keystroke goes out through `onChange` and comes back as `text`.
 * `onSearch` serves both the magnifier and the keyboard's search key; without it the magnifier is
 * a mere picture, with no role or label. Cancelling only calls `onCancel` and leaves the text as
 * it is.
 */
import { useRef } from 'react';
import { Pressable, Text, TextInput, View } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { CircleCloseIcon, SearchIcon } from './icons';

type Props = {
  text: string;
  /**
   * Runs on each keystroke and with '' on clearing. Nothing is delayed here, so a caller with a
   * costly search has to hold back its requests itself.
   */
  onChange: (text: string) => void;
  /**
   * Doubles as the field's accessible name, which remains once typing has hidden the placeholder.
   */
  placeholder: string;
  /**
   * "Cancel" when left out.
   */
  cancelLabel?: string;
  onCancel: () => void;
  /** Makes the magnifier a button. */
  onSearch?: () => void;
  /** For a page that is there for nothing but the search. */
  autoFocus?: boolean;
  /** The configuration's name for this bar. */
  testID?: string;
};

/** Where a name is typed, at the top of a search. Every change counts at once. */
export function SearchBar({ text, onChange, placeholder, onSearch, autoFocus, testID, ...cancel }: Props) {
  // `cancel` is what remains of the props: `onCancel` and `cancelLabel`.
  const styles = useStyles();
  const { base, quiet } = useKitTheme();
  // Needed only to give the focus back after clearing.
  const field = useRef<TextInput>(null);
  return (
    <View testID={testID} style={styles.bar}>
      <View style={styles.box}>
        <Pressable
          role={onSearch && 'button'}
          aria-label={onSearch && 'Search'}
          disabled={!onSearch}
          onPress={onSearch}
          style={styles.search}
        >
          <SearchIcon color={base} width={20} height={20} />
        </Pressable>
        <TextInput
          ref={field}
          autoFocus={autoFocus}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={quiet}
          value={text}
          onChangeText={onChange}
          autoCorrect={false}
          returnKeyType="search"
          onSubmitEditing={onSearch}
          style={styles.input}
        />
        {!!text && (
          <Pressable
            role="button"
            aria-label="Clear"
            testID={testID && `${testID}/clear_button`}
            onPress={() => {
              // The empty text takes this very button away on the next render. Focusing the field
              // afterwards lets the member go on typing without another tap.
              onChange('');
              field.current?.focus();
            }}
            style={styles.clear}
          >
            <CircleCloseIcon width={20} height={20} />
          </Pressable>
        )}
      </View>
      <Pressable
        role="button"
        testID={testID && `${testID}/cancel_button`}
        hitSlop={8}
        onPress={cancel.onCancel}
        style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}
      >
        <Text style={styles.cancelText}>{cancel.cancelLabel ?? 'Cancel'}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The box, the field and the buttons inside it share a height of 44, so the clear button can come
 * and go without moving the row. A width of 0 for the outline removes the browser's focus ring
 * from the field.
 */
const useStyles = themed((colors) => ({
  bar: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8, paddingLeft: 16 },
  box: {
    flex: 1,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: colors.line,
  },
  search: { width: 44, height: 44, marginRight: -2, alignItems: 'center', justifyContent: 'center' },
  input: {
    flex: 1,
    // Without this, browsers never make a field narrower than about twenty letters.
    minWidth: 0,
    height: 44,
    paddingRight: 10,
    fontFamily: FONTS.regular,
    fontSize: 16,
    color: colors.base,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  cancel: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  pressed: { opacity: 0.6 },
  cancelText: { fontFamily: FONTS.regular, fontSize: 16, color: colors.base },
}));
