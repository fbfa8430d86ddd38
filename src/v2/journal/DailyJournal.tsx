/*
 * Shows one day of the journal in one of three ways: as text to be read, as fields to write in, or
 * as a card that says it is loading, failed or empty. The choice depends on whether the day was
 * today at mount, on the day's edits, and on answers that were refused. Refused answers come from
 * the journaling context and are narrowed to this day; their keys also mark questions in
 * `EditableJournal`.
 */
import { use, useState } from 'react';
import { View } from 'react-native';

import { journalDayId } from '@/api/journal/journalRecord';
import type { JournalQuestion } from '@/api/journal/types';
import { JournalingContext } from '@/contexts/JournalingContext';
import { useDayEdits } from '@/hooks/useDayEdits';
import { useStore } from '@/utils/createStore';
import { LoadState } from '@/v2/components/LoadState';
import { buildThrowbackEntry } from '@/v2/lib/throwback';
import { EditableJournal } from './EditableJournal';
import { EntryBlocks } from './EntryBlocks';
import { useJournalCard } from './journalCard';
import { JournalSkeleton } from './JournalSkeleton';
import { NotSaved } from './NotSaved';
import { SectionLabel } from './SectionLabel';
import type { WritingProps } from './useWriting';

/**
 * What is left after the named props, `onRevealInput` and `onFocusChange`, goes on to
 * `EditableJournal` untouched.
 */
type Props = Pick<WritingProps, 'onRevealInput'> & {
  date: Date;
  isToday: boolean;
  /** Nothing when the day could not be read, or not yet. */
  questions?: readonly JournalQuestion[];
  isLoading: boolean;
  retry: () => void;
  onFocusChange: (isFocused: boolean) => void;
};

/** One day's questions. Give every day its own by `key`. */
export function DailyJournal({ date, isToday, questions, isLoading, retry, ...writing }: Props) {
  const { card } = useJournalCard();
  const edits = useDayEdits(date);
  const { refusedAnswers, retryRefusedAnswers } = use(JournalingContext);
  // The context holds refused answers of other days and other types of question too, so both are
  // compared.
  const refused = refusedAnswers
    .filter(({ questionType, dayId }) => questionType === 'journal' && dayId === journalDayId(date))
    .map(({ questionKey }) => questionKey);
  const isTouched = useStore(edits.store, (state) => state.isTouched);

  // A past day is there to be read. Its fields stay open if it was today when the journal opened, or if something in
  // them isn't saved yet.
  const [wasToday] = useState(isToday);
  // `useState` keeps its first value, so a journal opened before midnight stays open after it,
  // though `isToday` turns false. Without a `key` for each day, the value of the day before would
  // be carried over to the next.
  const isOpen = wasToday || isTouched || refused.length > 0;
  // Falsy for an open day and for one without questions, and then the branches below decide: a
  // list with questions gets the fields, while an empty or absent list gets the `LoadState` card.
  const past = !isOpen && questions && buildThrowbackEntry(date, questions);

  return (
    <View>
      <View style={styles.head}>
        <SectionLabel icon="pen" text="DAILY JOURNAL" />
        {refused.length > 0 && <NotSaved onRetry={retryRefusedAnswers} />}
      </View>
      {past ? (
        <View style={card}>
          <EntryBlocks entry={past} />
        </View>
      ) : questions?.length ? (
        <EditableJournal questions={questions} refused={refused} edits={edits} {...writing} />
      ) : (
        <View style={card}>
          <LoadState
            isInCard
            isLoading={isLoading}
            hasFailed={!questions}
            retry={retry}
            what="your journal"
            emptyText="There are no questions for this day."
            skeleton={<JournalSkeleton />}
          />
        </View>
      )}
    </View>
  );
}

const styles = { head: { flexDirection: 'row', justifyContent: 'space-between' } } as const;
