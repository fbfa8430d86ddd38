import { useState } from 'react';
import { ActivityIndicator, Pressable, TextInput, View } from 'react-native';

import { useInputReveal } from '@/v2/components/useInputReveal';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { SendIcon } from '@/v2/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = {
  placeholder: string;
  /** Gets the trimmed text, never a blank one. Unless it answers true the text stays for another try. */
  onSend: (text: string) => Promise<boolean> | boolean;
  initialText?: string;
  autoFocus?: boolean;
  /** For a reply, inside another box. */
  small?: boolean;
  sendLabel?: string;
  onRevealInput?: (distance: number) => void;
};

/** A line to write in, with its send button. */
export function MessageField({
  placeholder,
  onSend,
  initialText = '',
  autoFocus,
  small = false,
  sendLabel = 'Send',
  onRevealInput,
}: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const [text, setText] = useState(initialText);
  const [isSending, setSending] = useState(false);
  const reveal = useInputReveal(onRevealInput);

  async function send() {
    const trimmed = text.trim();
    if (!trimmed || isSending) return;
    setSending(true);
    try {
      if (await onSend(trimmed)) setText('');
    } finally {
      setSending(false);
    }
  }

  return (
    <View style={[styles.pill, small && styles.smallPill]}>
      <TextInput
        {...reveal}
        value={text}
        onChangeText={setText}
        placeholder={placeholder}
        aria-label={placeholder}
        placeholderTextColor={palette.faceCmtTime}
        autoFocus={autoFocus}
        editable={!isSending}
        enterKeyHint="send"
        submitBehavior="submit"
        onSubmitEditing={send}
        style={[styles.input, small && styles.smallInput]}
      />
      <Pressable
        role="button"
        aria-label={sendLabel}
        aria-busy={isSending}
        disabled={isSending}
        hitSlop={6}
        onPress={send}
        style={[styles.send, small && styles.smallSend, isSending && styles.sending]}
      >
        {isSending ? <ActivityIndicator size="small" color="#FFFFFF" /> : <SendIcon size={small ? 15 : 18} />}
      </Pressable>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  pill: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 18,
    paddingRight: 5,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: palette.faceComposeBorder,
    backgroundColor: palette.faceComposeBg,
  },
  smallPill: { height: 40, paddingLeft: 14, paddingRight: 4, borderRadius: 20 },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontFamily: FONT_FAMILY_V2.regular,
    // Browsers on phones enlarge the page for smaller ones.
    fontSize: 16,
    color: palette.faceComposeText,
    outlineStyle: 'none',
  },
  smallInput: { fontSize: 15 },
  send: {
    width: 38,
    height: 38,
    marginLeft: 8,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS_V2.blue,
  },
  smallSend: { width: 30, height: 30, borderRadius: 15 },
  sending: { opacity: 0.7 },
}));
