/*
 * Shows the selected day's questions and notes in groups, with placeholders or a failure in their
 * place. Everything comes from JournalingContext, where the selected date and the date of the
 * loaded data are kept apart. The content is shown only while the two are the same day. A press on
 * a question opens the form for the selected date, a press on a note opens the note screen.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { NotesCard } from '@/components/notes/NotesCard';
import { DISTANCE_BETWEEN_SECTIONS } from '@/components/sections/Section';
import { FailedCell } from '@/components/states/FailedCell';
import { SmallContentCardPlaceholder, TitleCardPlaceholder } from '@/components/states/placeholders';
import { JournalingContext } from '@/contexts/JournalingContext';
import { useOpenForm } from '@/screens/Journal/useOpenForm';
import { asLoading } from '@/utils/asLoading';
import { checkIsSameDay } from '@/utils/dateFormat';
import { CardGroup } from './CardGroup';
import { DailyJournalTabCard } from './DailyJournalTabCard';
import { JournalTabHeader } from './JournalTabHeader';
import { ReflectionCard } from './ReflectionCard';

/** The journal of the selected day: its questions, and the notes taken on it. */
export function JournalTabSection() {
  // The first date is the one the member chose, journalTabDataDate the one the loaded data belongs
  // to. They differ while another day is on its way.
  const { currentJournalingDate, journalTabData, journalTabDataDate, hasFailed, retry } =
    use(JournalingContext);
  const { navigate } = useNavigation();
  const openForm = useOpenForm('journal');
  // Keeps one day's answers from showing under another's date. With Tuesday selected and Monday's
  // data still held this is false, so the lists below are empty and the placeholders appear,
  // unless loading has failed.
  const isOfDay = checkIsSameDay(currentJournalingDate, journalTabDataDate);
  // A false or absent left side falls back to an empty object, and the defaults then give empty
  // lists, so no group is drawn and nothing below needs a null check.
  const {
    reflectionQuestions = [],
    journalQuestions = [],
    notes = [],
    dailyLesson,
  } = (isOfDay && journalTabData) || {};
  // Both cards share this handler and give only the key. The list holds the questions of both
  // groups, so progress is counted over the day and not over one group.
  const press = (questionKey: string) =>
    openForm(questionKey, currentJournalingDate, [...reflectionQuestions, ...journalQuestions]);

  return (
    <View style={styles.section}>
      <JournalTabHeader date={currentJournalingDate} />
      {!isOfDay && !hasFailed && (
        <View {...asLoading()} style={styles.loading}>
          <TitleCardPlaceholder />
          <SmallContentCardPlaceholder />
          <TitleCardPlaceholder />
          <SmallContentCardPlaceholder />
        </View>
      )}
      {hasFailed && <FailedCell what="this day" onRetry={retry} />}
      {reflectionQuestions.length > 0 && (
        <CardGroup kind="reflection">
          {reflectionQuestions.map((question) => (
            <ReflectionCard key={question.key} data={question} onPress={press} />
          ))}
        </CardGroup>
      )}
      {journalQuestions.length > 0 && (
        <CardGroup kind="journal">
          {journalQuestions.map((question) => (
            <DailyJournalTabCard key={question.key} data={question} onPress={press} />
          ))}
        </CardGroup>
      )}
      {(dailyLesson || notes.length > 0) && (
        <CardGroup kind="notes">
          {dailyLesson && (
            <NotesCard lesson={dailyLesson} onNotePress={(content) => navigate('AddNote', { content })} />
          )}
          {notes.map((note) => (
            <NotesCard
              key={note.id}
              note={note}
              onNotePress={(content) => navigate('AddNote', { content })}
            />
          ))}
        </CardGroup>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 24, marginBottom: DISTANCE_BETWEEN_SECTIONS },
  loading: { gap: 8, marginHorizontal: 16 },
});
