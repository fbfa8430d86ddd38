import { getJournalCalendarOverview, getJournalTabData } from '@/api/journal';
import {
  journalDayId,
  markReflectionQuestionsAsSeen,
  readStoredAnswers,
  saveResultForQuestion,
  withStoredAnswers,
  type StoredAnswers,
} from '@/api/journal/days';
import { keepQuestions, keptQuestions } from '@/api/journal/keptQuestions';
import type { DayAnswers, JournalTabData } from '@/api/journal/types';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { JournalChange, JournalingContextValue } from '@/contexts/JournalingContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import type { ToastContextValue } from '@/contexts/ToastContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import {
  checkIsSameDay,
  format,
  getLastMonday,
  getNextSunday,
  parseDateToStringWithFormat,
  parseEverythingToDate,
} from '@/utils/dateFormat';
import { getProjectErrorForCode, isProjectError } from '@/utils/errors';
import { getUpdatedCalendarOverviewWithNewData, marksOf, mergeChange } from './merge';

export type JournalingHelpers = Pick<AnalyticsContextValue, 'sendEvent'> &
  Pick<TabsDataContextValue, 'refreshData'> &
  Pick<ToastContextValue, 'showToast'>;

type State = Pick<
  JournalingContextValue,
  | 'currentJournalingDate'
  | 'journalTabData'
  | 'journalTabDataDate'
  | 'homeJournalData'
  | 'calendarOverview'
  | 'isSwitchingBetweenDatesAndDataIsLoading'
  | 'revision'
  | 'hasFailed'
>;

const nothingHeld = {
  journalTabData: undefined,
  journalTabDataDate: undefined,
  homeJournalData: undefined,
  calendarOverview: undefined,
  isSwitchingBetweenDatesAndDataIsLoading: true,
  hasFailed: false,
} satisfies Partial<State>;

const isToday = (date?: Date | number) => checkIsSameDay(date, clock.now());
const asDay = (date: Date) => parseDateToStringWithFormat(date, format.nonReadableYearMonthDay);
const isDay = (text: string) =>
  !Number.isNaN(parseEverythingToDate(text, format.nonReadableYearMonthDay)?.getTime() ?? NaN);

/** One answer on its way to the day's document. */
type Answer = {
  questionType: string;
  dayId: string;
  questionKey: string;
  responseKey: string;
  data: string | null;
};
const placeOf = ({ questionType, dayId, questionKey, responseKey }: Answer) =>
  [questionType === 'journal', dayId, questionKey, responseKey].join('/');

/** The member's journal: the selected day with its data, today's, and the marks of the week. */
export function createJournaling({ sendEvent, refreshData, showToast }: JournalingHelpers) {
  const store = createStore<State>({ ...nothingHeld, currentJournalingDate: clock.date(), revision: 0 });
  let member: string | undefined;
  let home: { data: JournalTabData; fetchedAt: number } | undefined;
  /** The home data are on their way: today need not be asked for. */
  let isHomeComing = false;
  /** Grows with every load, a change of member included: the answer to an earlier one is dropped. */
  let latestLoad = 0;
  let isOverviewDue = false;
  const seen = new Set<string>();
  /** Answers that the backend refused. The next save tries them again. */
  const refused = new Map<string, Answer>();

  const todaysHome = () => (isToday(home?.fetchedAt) ? home?.data : undefined);

  function show(profileId: string, data: JournalTabData, date: Date) {
    store.set({ journalTabData: data, journalTabDataDate: date });
    const keys = data.reflectionQuestions.map(({ key }) => key).filter((key) => !seen.has(key));
    if (!keys.length) return;
    keys.forEach((key) => seen.add(key));
    markReflectionQuestionsAsSeen(profileId, keys);
  }

  /** Refused answers are nowhere but here: they stay among the day's. */
  function withRefused(stored: StoredAnswers, dayId: string) {
    const { journal, reflection, isKnown } = stored;
    const all = { journal: { ...journal }, reflection: { ...reflection }, isKnown };
    for (const answer of refused.values()) {
      if (answer.dayId !== dayId) continue;
      const { questionKey, responseKey, data } = answer;
      const answers = answer.questionType === 'journal' ? all.journal : all.reflection;
      answers[questionKey] = { ...answers[questionKey], [responseKey]: { data } };
    }
    return all;
  }

  /** What the member wrote meanwhile is not in answers that were read before. */
  async function readAnswers(profileId: string, dayId: string) {
    for (;;) {
      const { revision } = store.get();
      const answers = await readStoredAnswers(profileId, dayId);
      if (revision === store.get().revision) return withRefused(answers, dayId);
    }
  }

  async function loadDay() {
    const load = (latestLoad += 1);
    const isLate = () => load !== latestLoad;
    const profileId = member;
    if (!profileId) return;
    const date = store.get().currentJournalingDate;
    const dayId = journalDayId(date);
    const ofHome = todaysHome();
    store.set({ homeJournalData: ofHome });
    if (!ofHome && isHomeComing && isToday(date)) return;

    if (ofHome && isToday(date)) {
      show(profileId, ofHome, date);
      store.set({ isSwitchingBetweenDatesAndDataIsLoading: false, hasFailed: false });
      keepQuestions(profileId, dayId, ofHome);
      const data = withStoredAnswers(ofHome, await readAnswers(profileId, dayId));
      if (isLate()) return;
      if (home && data !== ofHome) {
        home = { ...home, data };
        store.set({ homeJournalData: data });
        show(profileId, data, date);
      }
    } else {
      store.set({ isSwitchingBetweenDatesAndDataIsLoading: true });
      const answer = await getJournalTabData.orError(date.toISOString());
      const stored = await readAnswers(profileId, dayId);
      if (isLate()) return;
      const hasFailed = !!isProjectError(answer);
      if (hasFailed && !stored.isKnown && !isToday(date)) {
        // Empty lines would be written over those that are there.
        store.set({ journalTabData: undefined, journalTabDataDate: undefined });
      } else if (hasFailed) {
        const kept = keptQuestions(profileId, dayId);
        const known = { journalQuestions: [], reflectionQuestions: [], notes: [], ...kept };
        show(profileId, withStoredAnswers(known, stored), date);
      } else if (answer) {
        keepQuestions(profileId, dayId, answer);
        show(profileId, withStoredAnswers(answer, stored), date);
      } else if (isToday(date)) store.set({ journalTabData: undefined, journalTabDataDate: undefined });
      store.set({ isSwitchingBetweenDatesAndDataIsLoading: false, hasFailed });
    }
    await loadOverview(date, isLate);
  }

  const weekOf = (date: Date) => ({
    startDate: asDay(getLastMonday(date)),
    endDate: asDay(getNextSunday(date)),
  });

  async function fetchOverview(startDate: string, endDate: string) {
    const content = await getJournalCalendarOverview.orError(startDate, endDate);
    const hasFailed = !content || !!isProjectError(content);
    return {
      hasFailed,
      overview: { updatedAt: clock.date(), startDate, endDate, content: hasFailed ? [] : content },
    };
  }

  async function loadOverview(date: Date, isLate: () => boolean) {
    const { startDate, endDate } = weekOf(date);
    const held = store.get().calendarOverview;
    const isHeld = held?.startDate === startDate && held.endDate === endDate;
    if (isHeld && !isOverviewDue) return;
    const { hasFailed, overview } = await fetchOverview(startDate, endDate);
    if (isLate()) return;
    isOverviewDue = hasFailed;
    if (!hasFailed || !isHeld) store.set({ calendarOverview: overview });
  }

  function mark(date: Date, marks: Parameters<typeof getUpdatedCalendarOverviewWithNewData>[2]) {
    const { calendarOverview } = store.get();
    if (calendarOverview)
      store.set({
        calendarOverview: getUpdatedCalendarOverviewWithNewData(calendarOverview, asDay(date), marks),
      });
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
      if (modifiedQuestionsAnswers) mark(date, marksOf(day, modifiedQuestionsAnswers));
    }
    // A note stands in the calendar on the day on which it was begun. Emptied, it may not have been that day's only one.
    if (modifiedNote?.text) mark(modifiedNote.createdAtDate, { hasNote: true });
    else if (modifiedNote) isOverviewDue = true;
    store.set({ revision: revision + 1 });
    refreshData('updateJournalData');
  }

  const tellRefused = () => showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());

  async function write(profileId: string, answer: Answer) {
    const { questionType, dayId, questionKey, responseKey, data } = answer;
    const error = await saveResultForQuestion(questionType, profileId, dayId, {
      [questionKey]: { [responseKey]: { data } },
    });
    if (error && member === profileId) refused.set(placeOf(answer), answer);
    return error;
  }

  return {
    store,
    setMember(profileId?: string) {
      if (profileId === member) return;
      // What was there before the first member is theirs; what was there before another one is not.
      if (member) home = undefined;
      member = profileId;
      seen.clear();
      refused.clear();
      isOverviewDue = false;
      const { currentJournalingDate } = store.get();
      store.set({
        ...nothingHeld,
        currentJournalingDate: isToday(currentJournalingDate) ? currentJournalingDate : clock.date(),
      });
      loadDay();
    },
    setHomeData(data?: JournalTabData, fetchedAt?: number, isComing = false) {
      home = data && fetchedAt ? { data, fetchedAt } : undefined;
      isHomeComing = isComing;
      loadDay();
    },
    /** Answers that waited for a connection and were shown as saved. */
    takeBack(path: string, answers: DayAnswers) {
      const [profileId, collection, dayId] = path.split('/').slice(1);
      if (!member || profileId !== member || !/^\d\d-[A-Z]{3}-\d{4}$/.test(dayId)) return;
      const questionType = collection === 'journaling' ? 'journal' : 'reflection';
      for (const [questionKey, responses] of Object.entries(answers))
        for (const [responseKey, { data }] of Object.entries(responses)) {
          const answer = { questionType, dayId, questionKey, responseKey, data };
          refused.set(placeOf(answer), answer);
        }
    },
    operations: {
      setCurrentJournalingDate(date) {
        store.set({ currentJournalingDate: date });
        loadDay();
      },
      async fetchJournalCalendarOverviewForDates(startDate, endDate) {
        const week = weekOf(store.get().currentJournalingDate);
        const [start, end] = [startDate ?? week.startDate, endDate ?? week.endDate];
        return isDay(start) && isDay(end) ? (await fetchOverview(start, end)).overview : undefined;
      },
      updateJournalData,
      async updateJournalDataAsync(change) {
        updateJournalData(change);
        return 1;
      },
      async saveJournalingAnswers({ questionType, questionKey, responseKey, data, date, comingFrom }) {
        const profileId = member;
        if (!profileId) return undefined;
        const targetDay = parseDateToStringWithFormat(store.get().currentJournalingDate, format.monthDayYear);
        const answer = {
          questionType,
          dayId: journalDayId(date),
          questionKey,
          responseKey,
          data: data || null,
        };
        refused.delete(placeOf(answer));
        const again = [...refused.values()];
        refused.clear();
        const saving = write(profileId, answer);
        again.forEach((older) => write(profileId, older));
        const error = await saving;
        if (error) tellRefused();
        if (data)
          sendEvent(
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
      retry: loadDay,
    } satisfies Partial<JournalingContextValue>,
  };
}
