import { useState } from 'react';
import { ActivityIndicator, Pressable, TextInput, View } from 'react-native';

import { described } from '@/device/text/described';
import { SendIcon } from '@/theme/icons/LineIcons';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useInputReveal } from './useInputReveal';

/** The height of the line and of its button, and how far the text stands from the edge. */
const SIZES = {
  small: { height: 40, button: 30, inset: 14, fontSize: 15 },
  medium: { height: 48, button: 38, inset: 18, fontSize: 16 },
  large: { height: 56, button: 40, inset: 20, fontSize: 16 },
};

type Props = {
  placeholder: string;
  /** What is asked, where the placeholder doesn't say it. */
  label?: string;
  /** Gets the trimmed text, never a blank one. Unless it answers true the text stays for another try. */
  onSend: (text: string) => Promise<boolean> | boolean;
  /** Called with each change, for texts that must survive a reload. */
  onType?: (text: string) => void;
  /** When it changes, it replaces what was typed: the text was changed elsewhere. */
  initialText?: string;
  autoFocus?: boolean;
  /** For a reply inside another box. */
  small?: boolean;
  /** For an answer that stands alone. */
  large?: boolean;
  sendLabel?: string;
  onRevealInput?: (distance: number) => void;
};

/** A line to write in, with its send button. */
export function MessageField({
  placeholder,
  label = placeholder,
  onSend,
  onType,
  initialText = '',
  autoFocus,
  small = false,
  large = false,
  sendLabel = 'Send',
  onRevealInput,
}: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const [text, setText] = useState(initialText);
  const [given, setGiven] = useState(initialText);
  if (initialText !== given) {
    setGiven(initialText);
    // Typing changes `initialText`, too, where `onType` keeps the text. Blanks alone are kept as an empty text: they
    // stay in the field.
    if (initialText.trim() !== text.trim()) setText(initialText);
  }
  const [isSending, setSending] = useState(false);
  const [isFocused, setFocused] = useState(false);
  const { ref, onFocus, onBlur } = useInputReveal(onRevealInput);
  const { height, button, inset, fontSize } = SIZES[small ? 'small' : large ? 'large' : 'medium'];

  async function send() {
    const trimmed = text.trim();
    if (!trimmed || isSending) return;
    setSending(true);
    // Not `try … finally`: React Compiler 1.0 doesn't compile components that hold one.
    const answer = Promise.resolve(trimmed).then(onSend);
    if (await answer.finally(() => setSending(false))) setText('');
  }

  return (
    <View
      style={[
        styles.pill,
        { height, borderRadius: height / 2, paddingLeft: inset, paddingRight: (height - button) / 2 - 1 },
        isFocused && styles.focused,
      ]}
    >
      <TextInput
        ref={ref}
        onFocus={() => {
          setFocused(true);
          onFocus();
        }}
        onBlur={() => {
          setFocused(false);
          onBlur();
        }}
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          onType?.(typed);
        }}
        placeholder={placeholder}
        aria-label={label}
        placeholderTextColor={palette.faceCmtTime}
        autoFocus={autoFocus}
        editable={!isSending}
        enterKeyHint="send"
        submitBehavior="submit"
        // react-native-web 0.21 doesn't know `submitBehavior`. This is the older name for the same.
        blurOnSubmit={false}
        onSubmitEditing={send}
        style={[styles.input, { fontSize }]}
      />
      <Pressable
        role="button"
        aria-label={sendLabel}
        {...described(label === placeholder ? undefined : label)}
        aria-busy={isSending}
        disabled={isSending}
        hitSlop={6}
        onPress={send}
        style={[
          styles.send,
          { width: button, height: button, borderRadius: button / 2 },
          isSending && styles.sending,
        ]}
      >
        {isSending ? (
          <ActivityIndicator aria-label="Sending" size="small" color="#FFFFFF" />
        ) : (
          <SendIcon size={Math.round(button * 0.46)} />
        )}
      </Pressable>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: palette.faceComposeBorder,
    backgroundColor: palette.faceComposeBg,
  },
  focused: { borderColor: COLORS_V2.blue },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontFamily: FONT_FAMILY_V2.regular,
    color: palette.faceComposeText,
    // Both are needed: browsers draw their own focus ring (`outline-style: auto`) at any width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  send: {
    marginLeft: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS_V2.blue,
  },
  sending: { opacity: 0.7 },
}));
