import { use, useEffect, useState } from 'react';
import { Pressable, Text, TextInput, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { NotesContext } from '@/contexts/NotesContext';
import { createNoteDraft, type NoteDraftState } from '@/hooks/createNoteDraft';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { useInputReveal } from '@/v2/components/useInputReveal';
import { notifyNotesSaved } from '@/v2/lib/notesEvents';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const STATUS: Record<NoteDraftState['save'], string> = {
  idle: '',
  saving: 'Saving…',
  saved: 'Saved',
  failed: 'Not saved',
};

type Props = {
  onRevealInput: (distance: number) => void;
  /** While somebody writes, the page must not move by itself. */
  onFocusChange: (isFocused: boolean) => void;
};

type FieldProps = Props & {
  text: string;
  onChange: (text: string) => void;
  onBlur?: () => void;
  editable?: boolean;
};

function Field({ text, onChange, onBlur, editable = true, onRevealInput, onFocusChange }: FieldProps) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { ref, ...reveal } = useInputReveal(onRevealInput);
  const [isFocused, setFocused] = useState(false);
  // Some platforms give a field of several lines no room for the lines that are added.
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
        onFocusChange(true);
        reveal.onFocus();
      }}
      onBlur={() => {
        setFocused(false);
        onFocusChange(false);
        reveal.onBlur();
        onBlur?.();
      }}
      onContentSizeChange={({ nativeEvent }) => {
        setHeight(nativeEvent.contentSize.height);
        if (isFocused) reveal.onFocus();
      }}
      style={[styles.field, { height: Math.max(MIN_HEIGHT, height + 2) }, isFocused && styles.focused]}
    />
  );
}

/** The member's own notes on one lesson: give every lesson its own by `key`. */
export function NotesField({ lesson, ...props }: Props & { lesson: Lesson }) {
  const styles = useStyles();
  const { getNoteByLinkedContentId, saveNote } = use(NotesContext);
  const notes = {
    getNoteByLinkedContentId: useStable(getNoteByLinkedContentId),
    saveNote: useStable(saveNote),
    onSaved: notifyNotesSaved,
  };
  const [draft] = useState(() => createNoteDraft(lesson, notes));
  const { note, text, save } = useStore(draft.store, (state) => state);

  useEffect(() => {
    draft.load();
    return () => void draft.flush();
  }, [draft]);

  const retry = note === 'failed' ? draft.load : save === 'failed' ? draft.flush : undefined;
  return (
    <View>
      <View style={styles.head}>
        <Text style={styles.label}>MY NOTES</Text>
        <Text aria-live="polite" style={styles.status}>
          {note === 'failed' ? "Couldn't load your note" : STATUS[save]}
        </Text>
        {retry && (
          <Pressable role="button" hitSlop={10} onPress={retry}>
            <Text style={styles.retry}>Try again</Text>
          </Pressable>
        )}
      </View>
      <Field
        {...props}
        text={text}
        editable={note === 'ready'}
        onChange={draft.change}
        onBlur={draft.flush}
      />
    </View>
  );
}

/** Of a card without a lesson: whatever is written stays here. */
export function DemoNotesField(props: Props) {
  const styles = useStyles();
  const [text, setText] = useState('');
  return (
    <View>
      <View style={styles.head}>
        <Text style={styles.label}>MY NOTES</Text>
      </View>
      <Field {...props} text={text} onChange={setText} />
    </View>
  );
}

const MIN_HEIGHT = 66;

const useStyles = themed(({ palette }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 10 },
  label: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 1.1,
    color: palette.playerNotesLabel,
  },
  status: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12.5, color: palette.playerNotesLabel },
  retry: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12.5, color: '#1FA2F0' },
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
