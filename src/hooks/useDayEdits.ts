/*
 * Holds one set of edits for as long as the screen is mounted, with one function that saves a line
 * and one that only keeps it. Both add the day to what was typed.
 */
import { use, useEffect, useState } from 'react';

import { JournalingContext } from '@/contexts/JournalingContext';
import { watchAppPresence } from '@/device/appState';
import { createDayEdits, type JournalLine } from './createDayEdits';
import { useStable } from './useStable';

/** What is typed into one day's journal. It is written whichever way the screen or the application is left. */
export function useDayEdits(date: Date, comingFrom = 'journal') {
  const { saveJournalingAnswers, keepJournalingAnswer } = use(JournalingContext);
  const save = useStable<[JournalLine, string], void>(
    (line, data) => void saveJournalingAnswers({ ...line, data, shown: data, date, comingFrom }),
  );
  const keep = useStable<[JournalLine, string, string], void>((line, data, shown) =>
    keepJournalingAnswer({ ...line, data, shown, date }),
  );
  // Created on the first render only. A new object on each render would make the effect below
  // clean up and flush every time.
  const [edits] = useState(() => createDayEdits({ save, keep }));
  useEffect(() => {
    const release = watchAppPresence((presence) => presence === 'background' && edits.flushAll());
    // Leaving the screen ends here, so what is still held gets written even if the app never went
    // to the background.
    return () => {
      release();
      edits.flushAll();
    };
  }, [edits]);
  return edits;
}
