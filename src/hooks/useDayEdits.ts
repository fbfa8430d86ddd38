import { use, useEffect, useState } from 'react';

import { JournalingContext } from '@/contexts/JournalingContext';
import { watchAppPresence } from '@/device/appState';
import { createDayEdits, type Edit, type JournalLine } from './createDayEdits';
import { useStable } from './useStable';

/** What is typed into one day's journal. It is written whichever way the screen or the application is left. */
export function useDayEdits(date: Date, comingFrom = 'journal') {
  const { saveJournalingAnswers, keepJournalingAnswer } = use(JournalingContext);
  const toInput = (line: JournalLine, { text, before }: Edit) => ({
    ...line,
    data: text,
    before,
    date,
    comingFrom,
  });
  const save = useStable<[JournalLine, Edit], void>(
    (line, edit) => void saveJournalingAnswers(toInput(line, edit)),
  );
  const keep = useStable<[JournalLine, Edit], void>((line, edit) =>
    keepJournalingAnswer(toInput(line, edit)),
  );
  const [edits] = useState(() => createDayEdits({ save, keep }));
  useEffect(() => {
    const release = watchAppPresence((presence) => presence === 'background' && edits.flushAll());
    return () => {
      release();
      edits.flushAll();
    };
  }, [edits]);
  return edits;
}
