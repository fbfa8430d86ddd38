import { getJournalTabData } from '@/api/journal';
import {
  journalDayId,
  markReflectionQuestionsAsSeen,
  readStoredAnswers,
  withStoredAnswers,
} from '@/api/journal/days';
import { keepQuestions, keptQuestions } from '@/api/journal/keptQuestions';
import type { JournalTabData } from '@/api/journal/types';
import type { Answer } from '@/api/journal/unsavedAnswers';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { JournalAnswerInput, JournalChange, JournalingContextValue } from '@/contexts/JournalingContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import type { ToastContextValue } from '@/contexts/ToastContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import {
  checkIsSameDay,
  format,
  getStartOfLocalDay,
  getStartOfToday,
  parseDateToStringWithFormat,
} from '@/utils/dateFormat';
import { getProjectErrorForCode, isProjectError } from '@/utils/errors';
import { createUnsaved } from './createUnsaved';
import { createWeekMarks, fetchMarks } from './createWeekMarks';
import { marksOf, mergeChange } from './merge';

export type JournalingHelpers = Pick<AnalyticsContextValue, 'sendEvent'> &
  Pick<TabsDataContextValue, 'refreshData'> &
  Pick<ToastContextValue, 'showToast'>;

/** `journalTabData` and `homeJournalData` stay the same records while saves change their lists. */
export type JournalingState = Pick<
  JournalingContextValue,
  | 'currentJournalingDate'
  | 'journalTabData'
  | 'journalTabDataDate'
  | 'homeJournalData'
  | 'calendarOverview'
  | 'isSwitchingBetweenDatesAndDataIsLoading'
  | 'revision'
  | 'loads'
  | 'hasFailed'
  | 'refusedAnswers'
>;

const nothingHeld = {
  journalTabData: undefined,
  journalTabDataDate: undefined,
  homeJournalData: undefined,
  calendarOverview: undefined,
  isSwitchingBetweenDatesAndDataIsLoading: true,
  hasFailed: false,
} satisfies Partial<JournalingState>;

/** Between two lines of one evening the day doesn't change. */
const BETWEEN_LINES_MS = 5000;

const isToday = (date?: Date | number) => checkIsSameDay(date, clock.now());

const toAnswer = ({ date, data, questionType, questionKey, responseKey }: JournalAnswerInput): Answer => ({
  questionType,
  dayId: journalDayId(date),
  questionKey,
  responseKey,
  data: data || null,
});

/** The member's journal: the selected day with its data, today's, and the marks of the week. */
export function createJournaling({ sendEvent, refreshData, showToast }: JournalingHelpers) {
  const store = createStore<JournalingState>({
    ...nothingHeld,
    currentJournalingDate: clock.date(),
    revision: 0,
    loads: 0,
    refusedAnswers: [],
  });
  let member: string | undefined;
  let home: { data: JournalTabData; fetchedAt: number } | undefined;
  /** The home data are on their way: today need not be asked for. */
  let isHomeComing = false;
  /** Grows with every load, a change of member included: the answer to an earlier one is dropped. */
  let latestLoad = 0;
  const seen = new Set<string>();
  /** The day that was today when the selected one was chosen. */
  let knownToday = getStartOfToday();
  let writers = 0;

  const week = createWeekMarks({
    get: () => store.get().calendarOverview,
    set: (calendarOverview) => store.set({ calendarOverview }),
  });
  const unsaved = createUnsaved({
    memberId: () => member,
    showRefused(refusedAnswers) {
      if (refusedAnswers.length || store.get().refusedAnswers.length) store.set({ refusedAnswers });
    },
    onRefused(memberId) {
      // Its mark was set already.
      week.setDue(true);
      void week.load(store.get().currentJournalingDate, () => member !== memberId);
    },
    onJoined: loadDay,
  });

  const todaysHome = () => (isToday(home?.fetchedAt) ? home?.data : undefined);

  function show(memberId: string, journalTabData: JournalTabData, journalTabDataDate: Date) {
    store.set(({ loads }) => ({ journalTabData, journalTabDataDate, loads: loads + 1 }));
    const keys = journalTabData.reflectionQuestions.map(({ key }) => key).filter((key) => !seen.has(key));
    if (!keys.length) return;
    keys.forEach((key) => seen.add(key));
    markReflectionQuestionsAsSeen(memberId, keys);
  }
  const showNothing = () => store.set({ journalTabData: undefined, journalTabDataDate: undefined });

  /** What the member wrote meanwhile is not in answers that were read before. */
  async function readAnswers(memberId: string, dayId: string) {
    for (;;) {
      const { revision } = store.get();
      const answers = await readStoredAnswers(memberId, dayId);
      if (revision === store.get().revision) return unsaved.among(answers, memberId, dayId);
    }
  }

  /** Today as the home data brought it, then with what the member's own documents know. */
  async function showHome(memberId: string, date: Date, ofHome: JournalTabData, isLate: () => boolean) {
    const dayId = journalDayId(date);
    show(memberId, ofHome, date);
    store.set({ isSwitchingBetweenDatesAndDataIsLoading: false, hasFailed: false });
    keepQuestions(memberId, dayId, ofHome);
    const data = withStoredAnswers(ofHome, await readAnswers(memberId, dayId));
    if (isLate() || !home || data === ofHome) return;
    home = { ...home, data };
    store.set({ homeJournalData: data });
    show(memberId, data, date);
  }

  async function fetchDay(memberId: string, date: Date, isLate: () => boolean) {
    const dayId = journalDayId(date);
    store.set({ isSwitchingBetweenDatesAndDataIsLoading: true });
    const answer = await getJournalTabData.orError(date.toISOString());
    const stored = await readAnswers(memberId, dayId);
    if (isLate()) return;
    const hasFailed = !!isProjectError(answer);
    if (hasFailed) {
      // Empty lines would be written over those that are there.
      if (!stored.isKnown && !isToday(date)) showNothing();
      else {
        const kept = keptQuestions(memberId, dayId);
        const known = { journalQuestions: [], reflectionQuestions: [], notes: [], ...kept };
        show(memberId, withStoredAnswers(known, stored), date);
      }
    } else if (answer) {
      keepQuestions(memberId, dayId, answer);
      show(memberId, withStoredAnswers(answer, stored), date);
    } else if (isToday(date)) showNothing();
    store.set({ isSwitchingBetweenDatesAndDataIsLoading: false, hasFailed });
  }

  async function loadDay() {
    const load = (latestLoad += 1);
    const isLate = () => load !== latestLoad;
    if (!member) return;
    const date = store.get().currentJournalingDate;
    const ofHome = todaysHome();
    store.set({ homeJournalData: ofHome });
    if (!isToday(date)) await fetchDay(member, date, isLate);
    else if (ofHome) await showHome(member, date, ofHome, isLate);
    else if (isHomeComing) return;
    else await fetchDay(member, date, isLate);
    if (!isLate()) await week.load(date, isLate);
  }

  function select(date: Date) {
    knownToday = getStartOfToday();
    store.set({ currentJournalingDate: date });
    void loadDay();
  }

  /** Whoever left the journal on its today finds the new one there. A day that was chosen stays. */
  function followToday(isBack = false) {
    if (knownToday === getStartOfToday() || (writers && !isBack)) return;
    const wasToday = getStartOfLocalDay(store.get().currentJournalingDate) === knownToday;
    if (wasToday) return select(clock.date());
    knownToday = getStartOfToday();
    store.set({ homeJournalData: todaysHome() });
  }

  function updateJournalData(change: JournalChange) {
    const { date, modifiedQuestionsAnswers, modifiedNote } = change;
    const { journalTabData, journalTabDataDate, homeJournalData, revision } = store.get();
    const held = new Set([
      checkIsSameDay(date, journalTabDataDate) ? journalTabData : undefined,
      isToday(date) && todaysHome() ? homeJournalData : undefined,
    ]);
    for (const day of held) {
      if (!day) continue;
      mergeChange(day, change);
      if (modifiedQuestionsAnswers) week.mark(date, marksOf(day, modifiedQuestionsAnswers));
    }
    // A note stands in the calendar on the day on which it was begun. Emptied, it may not have been that day's only one.
    if (modifiedNote?.text) week.mark(modifiedNote.createdAtDate, { hasNote: true });
    else if (modifiedNote) week.setDue(true);
    store.set({ revision: revision + 1 });
    void refreshData('updateJournalData');
  }

  return {
    store,
    followToday,
    writeUnsaved: () => void unsaved.writeAll(),
    takeBack: unsaved.takeBack,
    setMember(memberId?: string) {
      if (memberId === member) return;
      // What was there before the first member is theirs; what was there before another one is not.
      if (member) home = undefined;
      member = memberId;
      seen.clear();
      week.setDue(false);
      const { currentJournalingDate } = store.get();
      store.set(nothingHeld);
      unsaved.tell();
      select(isToday(currentJournalingDate) ? currentJournalingDate : clock.date());
      void unsaved.writeAll();
    },
    setHomeData(data?: JournalTabData, fetchedAt?: number, isComing = false) {
      home = data && fetchedAt ? { data, fetchedAt } : undefined;
      isHomeComing = isComing;
      void loadDay();
    },
    operations: {
      setCurrentJournalingDate: select,
      stayOnDay() {
        writers += 1;
        return () =>
          void setTimeout(() => {
            writers -= 1;
            followToday();
          }, BETWEEN_LINES_MS);
      },
      fetchJournalCalendarOverviewForDates: (startDate, endDate) =>
        fetchMarks(store.get().currentJournalingDate, startDate, endDate),
      updateJournalData,
      async updateJournalDataAsync(change) {
        updateJournalData(change);
        return 1;
      },
      async saveJournalingAnswers(input) {
        const { questionType, questionKey, responseKey, data, comingFrom } = input;
        if (!member) return undefined;
        const targetDay = parseDateToStringWithFormat(store.get().currentJournalingDate, format.monthDayYear);
        const error = await unsaved.save(member, toAnswer(input));
        if (error) showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());
        if (data)
          void sendEvent(
            EVENTS.forms_add_answer({
              targetDay,
              questionKey,
              questionType,
              context: comingFrom,
              responseKey,
              responseValue: data,
            }),
          );
        return error;
      },
      keepJournalingAnswer(input) {
        if (member) unsaved.keep(member, toAnswer(input));
      },
      retryRefusedAnswers: () => void unsaved.writeRefused(),
      retry: loadDay,
    } satisfies Partial<JournalingContextValue>,
  };
}
