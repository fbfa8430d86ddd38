import { useState } from 'react';
import { View } from 'react-native';

import type { JournalQuestion, JournalTabData } from '@/api/journal/types';
import { useDayEdits } from '@/hooks/useDayEdits';
import { useStore } from '@/utils/createStore';
import { LoadState } from '@/v2/components/LoadState';
import { buildThrowbackEntry, type ThrowbackEntry } from '@/v2/lib/throwback';
import { EditableJournal } from './EditableJournal';
import { EntryBlocks } from './EntryBlocks';
import { useJournalCard } from './journalCard';
import { JournalSkeleton } from './JournalSkeleton';
import { SectionLabel } from './SectionLabel';
import type { WritingProps } from './useWriting';

type Props = Pick<WritingProps, 'onRevealInput'> & {
  date: Date;
  isToday: boolean;
  /** As it was loaded: the same one while its answers change. */
  record?: JournalTabData;
  questions: readonly JournalQuestion[];
  isLoading: boolean;
  retry: () => void;
  onFocusChange: (isFocused: boolean) => void;
};

/** One day's questions. Give every day its own by `key`. */
export function DailyJournal({ date, isToday, record, questions, isLoading, retry, ...writing }: Props) {
  const { card } = useJournalCard();
  const edits = useDayEdits(date);
  const isTouched = useStore(edits.store, ({ texts }) => Object.keys(texts).length > 0);

  // What was on a past day when it was loaded is there to be read. What is being written stays open.
  const [past, setPast] = useState<{ record?: JournalTabData; entry?: ThrowbackEntry }>({});
  if (record !== past.record)
    setPast({ record, entry: record && !isToday ? buildThrowbackEntry(date, questions) : undefined });

  return (
    <View>
      <SectionLabel icon="pen" text="DAILY JOURNAL" />
      {past.entry && !isTouched ? (
        <View style={card}>
          <EntryBlocks entry={past.entry} />
        </View>
      ) : questions.length ? (
        <EditableJournal questions={questions} edits={edits} {...writing} />
      ) : (
        <View style={card}>
          <LoadState
            isInCard
            isLoading={isLoading}
            hasFailed={!record}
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
