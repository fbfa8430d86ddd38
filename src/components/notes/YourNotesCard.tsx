/*
 * Invites the member to write a note on a lesson, or shows how the existing one begins. The note
 * can come from two places: the read through useLoad and the last note saved, held in
 * NotesContext. The newer of the two goes through notePreview, and whether a preview comes back
 * decides both the subtitle and the words of the action.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { getNoteForLinkedContent } from '@/api/notes';
import { NotesContext } from '@/contexts/NotesContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { BalancedText } from '@/device/text/BalancedText';
import { useLoad } from '@/hooks/useLoad';
import { COLORS } from '@/theme/colors';
import { EditNoteIcon } from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';
import { notePreview } from './notePreview';

/** The way to the member's note on a lesson, with its beginning. */
export function YourNotesCard({ content, onPress }: { content: Lesson; onPress: () => void }) {
  const { lastSavedNote } = use(NotesContext);
  const profileId = use(ProfileContext).currentProfile?.id;
  const { data: read } = useLoad(profileId, getNoteForLinkedContent, content.id, profileId ?? '');
  // The context holds one last saved note, which may belong to another lesson, so it counts only
  // if its linkedContentId matches. With a save at 10:05 and a read stamped 10:00 the saved note
  // is shown; a read stamped 10:10 would win, and on a tie the saved one stays.
  const saved = lastSavedNote?.linkedContentId === content.id ? lastSavedNote : undefined;
  // Another device may have written since.
  const note = saved && read && read.updatedAtDate > saved.updatedAtDate ? read : (saved ?? read);
  // Without a note, or with only white space in it, this is '' and the card shows its invitation.
  const preview = notePreview(note?.text);
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <EditNoteIcon size={28} color={COLORS.white} />
      <Text style={styles.title}>Write your own notes</Text>
      <BalancedText style={styles.subtitle}>
        {preview || 'Capture your thoughts and key insights while you learn'}
      </BalancedText>
      <Text style={styles.action}>{preview ? 'Update your notes' : 'Add your own notes'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 8,
    marginTop: 24,
    marginHorizontal: 16,
    padding: 24,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.08)',
  },
  title: { ...font.h4Bold, textAlign: 'center', color: COLORS.white },
  subtitle: { ...font.paragraph, textAlign: 'center', color: COLORS.greys.medium },
  action: { ...font.paragraphBold, marginTop: 4, textAlign: 'center', color: COLORS.blue },
  pressed: { opacity: 0.7 },
});
