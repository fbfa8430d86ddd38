import { use } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { CardTitle } from '@/components/CardTitle';
import { PressCard } from '@/components/PressCard';
import { NotesContext } from '@/contexts/NotesContext';
import { useToday } from '@/hooks/useToday';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';

/** The lesson that the note is about, and since when there is one. */
export function LessonCard({ lesson }: { lesson: Lesson }) {
  const { lastSavedNote } = use(NotesContext);
  const { initializePlayer } = usePlayerNavigation();
  const today = useToday();
  const since = lastSavedNote?.linkedContentId === lesson.id ? lastSavedNote.createdAtDate : today;
  const play = () => void initializePlayer(lesson, 'edit_note');
  return (
    <PressCard onPress={play} style={styles.card}>
      <View style={styles.texts}>
        <CardTitle title={lesson.title} onPress={play} style={styles.title} />
        <Text style={styles.date}>{parseDateToStringWithFormat(since, format.shortMonthDayYear)}</Text>
      </View>
      <View style={styles.play}>
        <PlayIcon size={16} />
      </View>
    </PressCard>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    margin: 16,
    padding: 16,
    borderRadius: RADIUS.regular,
    backgroundColor: COLORS.greys.veryDark,
  },
  texts: { width: '80%', gap: 4 },
  title: font.paragraphBold,
  date: { ...font.small, color: COLORS.greys.medium },
  play: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: COLORS.blues.dark,
  },
});
