import { getJournalTabData } from '@/api/journal';
import { hearKeptNotes, markReflectionQuestionsAsSeen, readWritten } from '@/api/journal/days';
import { journalDayId, journalRecord } from '@/api/journal/journalRecord';
import { keepQuestions, keptQuestions } from '@/api/journal/keptQuestions';
import type { JournalTabData } from '@/api/journal/types';
import { betweenTexts, unsavedAnswers, type AnswerPlace } from '@/api/journal/unsavedAnswers';
import { withWritten } from '@/api/journal/withWritten';
import type { Note } from '@/api/notes/types';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { JournalAnswerInput, JournalingContextValue } from '@/contexts/JournalingContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import type { ToastContextValue } from '@/contexts/ToastContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { checkIsSameDay, format, getStartOfToday, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { getProjectErrorForCode, isProjectError } from '@/utils/errors';
import { createUnsaved } from './createUnsaved';
import { createWeekMarks, fetchMarks } from './createWeekMarks';

export type JournalingHelpers = Pick<AnalyticsContextValue, 'sendEvent'> &
  Pick<TabsDataContextValue, 'refreshData'> &
  Pick<ToastContextValue, 'showToast'>;

export type JournalingState = Pick<
  JournalingContextValue,
  | 'currentJournalingDate'
  | 'journalTabData'
  | 'journalTabDataDate'
  | 'homeJournalData'
  | 'calendarOverview'
  | 'isSwitchingBetweenDatesAndDataIsLoading'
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

/**
 * Between two lines a member leaves one field and enters the next. For so long the journal stays on its day, even past
 * midnight.
 */
const BETWEEN_LINES_MS = 5000;

const isToday = (date?: Date | number) => checkIsSameDay(date, clock.now());

const placeOf = ({ questionType, questionKey, responseKey, date }: JournalAnswerInput): AnswerPlace => ({
  questionType,
  dayId: journalDayId(date),
  questionKey,
  responseKey,
});

/** The member's journal: the selected day with its data, today's, and the marks of the week. */
export function createJournaling({ sendEvent, refreshData, showToast }: JournalingHelpers) {
  const store = createStore<JournalingState>({
    ...nothingHeld,
    currentJournalingDate: clock.date(),
    refusedAnswers: [],
  });
  let member: string | undefined;
  let home: { data: JournalTabData; fetchedAt: number } | undefined;
  /** The home data are being read, and hold today's journal: it needn't be asked for. */
  let isHomeComing = false;
  /** Grows with every load, also when the member changes. The answer to an earlier load is dropped. */
  let latestLoad = 0;
  const seen = new Set<string>();
  /** Which day was today when the selected day was chosen. */
  let knownToday = getStartOfToday();
  /**
   * Whether the selected day was today when it was chosen. Noted, because the times can't be compared after a change of
   * the time zone.
   */
  let isOnToday = true;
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
      // The calendar shows the answer as written already, so its marks are read again.
      week.setDue(true);
      void week.load(store.get().currentJournalingDate, () => member !== memberId);
    },
  });

  const withOwn = (date: Date, day: JournalTabData) =>
    withWritten(journalRecord.store.get(), member ?? '', date, day);

  const todaysHome = () => (home && isToday(home.fetchedAt) ? withOwn(clock.date(), home.data) : undefined);

  /** Called whenever the journal's record changes, so that each screen with that day shows it. */
  function followRecord() {
    const { journalTabData: day, journalTabDataDate: date, homeJournalData: today } = store.get();
    if (!member) return;
    store.set({
      journalTabData: day && date && withOwn(date, day),
      homeJournalData: today && home && withOwn(new Date(home.fetchedAt), today),
    });
  }

  function show(memberId: string, day: JournalTabData, date: Date) {
    store.set({ journalTabData: withOwn(date, day), journalTabDataDate: date });
    const keys = day.reflectionQuestions.map(({ key }) => key).filter((key) => !seen.has(key));
    if (!keys.length) return;
    keys.forEach((key) => seen.add(key));
    markReflectionQuestionsAsSeen(memberId, keys);
  }
  const showNothing = () => store.set({ journalTabData: undefined, journalTabDataDate: undefined });

  async function fetchDay(memberId: string, date: Date, isLate: () => boolean) {
    const dayId = journalDayId(date);
    const isShown = !store.get().hasFailed && checkIsSameDay(store.get().journalTabDataDate, date);
    if (!isShown) store.set({ isSwitchingBetweenDatesAndDataIsLoading: true });
    const [answer, areLinesKnown] = await Promise.all([
      getJournalTabData.orError(date.toISOString()),
      readWritten(memberId, dayId),
    ]);
    if (isLate()) return;
    const hasFailed = !!isProjectError(answer);
    if (isShown && (hasFailed || !answer)) return;
    // If the answers aren't known, the lines would look empty, and the member would write over what is stored.
    const mayShowKept = hasFailed && (areLinesKnown || isToday(date));
    const kept = mayShowKept && keptQuestions(memberId, dayId);
    if (hasFailed) hearKeptNotes(memberId, 'all');
    if (!hasFailed && answer) {
      keepQuestions(memberId, dayId, answer);
      show(memberId, answer, date);
    } else if (kept) show(memberId, { notes: [], ...kept }, date);
    else if (hasFailed || isToday(date)) showNothing();
    store.set({ isSwitchingBetweenDatesAndDataIsLoading: false, hasFailed });
  }

  async function loadDay() {
    const load = (latestLoad += 1);
    const isLate = () => load !== latestLoad;
    if (!member) return;
    const date = store.get().currentJournalingDate;
    const ofHome = todaysHome();
    store.set({ homeJournalData: ofHome });
    if (isToday(date) && ofHome) {
      // Shows today from the home data at once, and then adds what the member's own documents hold.
      show(member, ofHome, date);
      store.set({ isSwitchingBetweenDatesAndDataIsLoading: false, hasFailed: false });
      keepQuestions(member, journalDayId(date), ofHome);
      await readWritten(member, journalDayId(date));
    } else if (isToday(date) && isHomeComing) return;
    else await fetchDay(member, date, isLate);
    if (!isLate()) await week.load(date, isLate);
  }

  function select(date: Date) {
    knownToday = getStartOfToday();
    isOnToday = isToday(date);
    store.set({ currentJournalingDate: date });
    void loadDay();
  }

  /** If the journal was left open on today, it goes on to the new day. A day that the member has chosen stays. */
  function followToday(isBack = false) {
    if (knownToday === getStartOfToday() || (writers && !isBack)) return;
    if (isOnToday) return select(clock.date());
    knownToday = getStartOfToday();
    store.set({ homeJournalData: todaysHome() });
  }

  /**
   * Reads the shown days again, because another device may have written in them. The answers reach the screens through
   * the journal's record.
   */
  function readAgain() {
    const { currentJournalingDate } = store.get();
    if (!member) return;
    void getJournalTabData(clock.date().toISOString());
    if (!isToday(currentJournalingDate)) void getJournalTabData(currentJournalingDate.toISOString());
  }

  /**
   * The calendar marks a note on the day on which it was begun. When its text was deleted, that day may still have
   * other notes, so its marks are read again.
   */
  function showNote(note: Note) {
    journalRecord.writeNote(note);
    if (note.text) week.mark(note.createdAtDate, { hasNote: true });
    else week.setDue(true);
    void refreshData('showNote');
  }

  function markAnswered(memberId: string, answer: AnswerPlace, date: Date) {
    const page = journalRecord.pageOf(memberId, answer) ?? {};
    const isWritten = Object.values(page).some((given) => Object.values(given).some(({ data }) => data));
    week.mark(
      date,
      answer.questionType === 'journal' ? { hasJournal: isWritten } : { hasReflection: isWritten },
    );
  }

  function keep(memberId: string, input: JournalAnswerInput) {
    const { data: text = '', shown, isLong } = input;
    const typed = { ...placeOf(input), text, between: betweenTexts(isLong), isDraft: false };
    unsavedAnswers.type(memberId, typed, shown);
  }

  return {
    store,
    followRecord,
    followToday,
    readAgain,
    takeBack: unsaved.takeBack,
    setMember(memberId?: string) {
      if (memberId === member) return;
      // Home data that came before the first member was known belong to that member. Later ones may be the former
      // member's.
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
      showNote,
      async saveJournalingAnswers(input) {
        const { questionType, questionKey, responseKey, data, comingFrom } = input;
        if (!member) return undefined;
        const targetDay = parseDateToStringWithFormat(store.get().currentJournalingDate, format.monthDayYear);
        const place = placeOf(input);
        keep(member, input);
        const saving = unsaved.save(member, place);
        markAnswered(member, place, input.date);
        void refreshData('saveJournalingAnswers');
        const error = await saving;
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
        if (member) keep(member, input);
      },
      retryRefusedAnswers: () => void unsaved.writeRefused(),
      retry: loadDay,
    } satisfies Partial<JournalingContextValue>,
  };
}
