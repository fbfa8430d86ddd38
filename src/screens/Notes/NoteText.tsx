import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';

import { FailedCell } from '@/components/states/FailedCell';
import { ContentListActivityIndicator } from '@/components/states/indicators';
import { afterIdle } from '@/device/animation/afterIdle';
import { LiveText } from '@/device/text/LiveText';
import type { useNoteDraft } from '@/hooks/useNoteDraft';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

const STATUS = { idle: '', saving: 'Saving…', saved: 'Saved', failed: 'Not saved. Tap to try again.' };

/** The note's field, and below it whether the text is saved. */
export function NoteText({ note, text, save, ...editor }: ReturnType<typeof useNoteDraft>) {
  const input = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const isReady = note === 'ready';
  useEffect(() => (isReady ? afterIdle(() => input.current?.focus()) : undefined), [isReady]);

  if (note === 'loading') return <ContentListActivityIndicator />;
  if (note === 'failed') return <FailedCell what="your note" onRetry={editor.load} />;
  return (
    <View style={styles.column}>
      <TextInput
        ref={input}
        multiline
        value={text}
        onChangeText={editor.change}
        aria-label="Note"
        placeholder="Write down feelings, thoughts or ideas..."
        placeholderTextColor={COLORS.greys.medium}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.text, isFocused && styles.focused]}
      />
      <Pressable
        role={save === 'failed' ? 'button' : undefined}
        disabled={save !== 'failed'}
        onPress={editor.saveNow}
      >
        <LiveText style={styles.status}>{STATUS[save]}</LiveText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, paddingHorizontal: 16, paddingBottom: 8 },
  text: {
    ...font.paragraphSpacedOut,
    flex: 1,
    padding: 16,
    borderRadius: RADIUS.regular,
    textAlignVertical: 'top',
    color: COLORS.white,
    backgroundColor: COLORS.greys.veryDark,
    borderWidth: 1,
    borderColor: 'transparent',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: COLORS.blues.medium },
  status: { ...font.small, minHeight: 16, marginVertical: 6, letterSpacing: 0.2, color: COLORS.greys.medium },
});
