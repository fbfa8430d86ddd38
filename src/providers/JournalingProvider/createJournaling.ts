import { getJournalCalendarOverview, getJournalTabData } from '@/api/journal';
import {
  journalDayId,
  lastStoredText,
  markReflectionQuestionsAsSeen,
  readStoredAnswers,
  readStoredText,
  saveResultForQuestion,
  withStoredAnswers,
  type StoredAnswers,
} from '@/api/journal/days';
import { keepQuestions, keptQuestions } from '@/api/journal/keptQuestions';
import type { DayAnswers, JournalTabData } from '@/api/journal/types';
import { joinAnswers, unsavedAnswers, type Answer, type UnsavedAnswer } from '@/api/journal/unsavedAnswers';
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
  | 'refusedAnswers'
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

const toAnswer = ({ date, data, questionType, questionKey, responseKey }: JournalAnswerInput): Answer => ({
  questionType,
  dayId: journalDayId(date),
  questionKey,
  responseKey,
  data: data || null,
});

/** The member's journal: the selected day with its data, today's, and the marks of the week. */
export function createJournaling({ sendEvent, refreshData, showToast }: JournalingHelpers) {
  const store = createStore<State>({
    ...nothingHeld,
    currentJournalingDate: clock.date(),
    revision: 0,
    refusedAnswers: [],
  });
  let member: string | undefined;
  let home: { data: JournalTabData; fetchedAt: number } | undefined;
  /** The home data are on their way: today need not be asked for. */
  let isHomeComing = false;
  /** Grows with every load, a change of member included: the answer to an earlier one is dropped. */
  let latestLoad = 0;
  let isOverviewDue = false;
  const seen = new Set<string>();

  const todaysHome = () => (isToday(home?.fetchedAt) ? home?.data : undefined);

  function show(profileId: string, data: JournalTabData, date: Date) {
    store.set({ journalTabData: data, journalTabDataDate: date });
    const keys = data.reflectionQuestions.map(({ key }) => key).filter((key) => !seen.has(key));
    if (!keys.length) return;
    keys.forEach((key) => seen.add(key));
    markReflectionQuestionsAsSeen(profileId, keys);
  }

  /** Unsaved answers are nowhere but on this device: they stay among the day's. */
  function withUnsaved(stored: StoredAnswers, profileId: string, dayId: string) {
    const { journal, reflection, isKnown } = stored;
    const all = { journal: { ...journal }, reflection: { ...reflection }, isKnown };
    for (const answer of unsavedAnswers.all(profileId)) {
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
      if (revision === store.get().revision) return withUnsaved(answers, profileId, dayId);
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

  /** Tells what was refused so far. */
  function showRefused() {
    const refused = member ? unsavedAnswers.all(member).filter(({ isRefused }) => isRefused) : [];
    if (refused.length || store.get().refusedAnswers.length) store.set({ refusedAnswers: refused });
  }

  /** The answer with what the backend has in its place. */
  const withBefore = (profileId: string, answer: Answer): UnsavedAnswer => {
    const { before, isRefused } = unsavedAnswers.get(profileId, answer) ?? {
      before: lastStoredText(profileId, answer),
    };
    return { ...answer, before, isRefused };
  };

  /** Hands an answer to the queue. Until then, and once it was refused, it waits among the unsaved ones. */
  async function write(profileId: string, answer: UnsavedAnswer) {
    const { questionType, dayId, questionKey, responseKey, data, before } = answer;
    const writing = saveResultForQuestion(questionType, profileId, dayId, {
      [questionKey]: { [responseKey]: { data } },
    });
    unsavedAnswers.forget(profileId, answer);
    const error = await writing;
    if (error) {
      const typedSince = unsavedAnswers.get(profileId, answer);
      unsavedAnswers.keep(profileId, { ...(typedSince ?? answer), before, isRefused: true });
      // Its mark was set already.
      isOverviewDue = true;
      void loadOverview(store.get().currentJournalingDate, () => member !== profileId);
    }
    showRefused();
    return error;
  }

  /** What was written in its place elsewhere meanwhile stays, too. */
  async function writeAgain(profileId: string, answer: UnsavedAnswer) {
    const stored = await readStoredText(profileId, answer);
    // It may have been changed or saved by now.
    const latest = unsavedAnswers.get(profileId, answer);
    if (stored === undefined || !latest || member !== profileId) return;
    const data = joinAnswers(stored, latest) || null;
    const error = await write(profileId, { ...latest, data, before: stored });
    if (!error && data !== latest.data && member === profileId) await loadDay();
  }

  async function writeUnsaved(isMeant: (answer: UnsavedAnswer) => unknown = () => true) {
    const profileId = member;
    if (!profileId) return;
    await Promise.all(
      unsavedAnswers
        .all(profileId)
        .filter(isMeant)
        .map((answer) => writeAgain(profileId, answer)),
    );
  }
  const writeRefused = () => writeUnsaved(({ isRefused }) => isRefused);

  return {
    store,
    writeUnsaved: () => void writeUnsaved(),
    setMember(profileId?: string) {
      if (profileId === member) return;
      // What was there before the first member is theirs; what was there before another one is not.
      if (member) home = undefined;
      member = profileId;
      seen.clear();
      isOverviewDue = false;
      const { currentJournalingDate } = store.get();
      store.set({
        ...nothingHeld,
        currentJournalingDate: isToday(currentJournalingDate) ? currentJournalingDate : clock.date(),
      });
      showRefused();
      loadDay();
      void writeUnsaved();
    },
    setHomeData(data?: JournalTabData, fetchedAt?: number, isComing = false) {
      home = data && fetchedAt ? { data, fetchedAt } : undefined;
      isHomeComing = isComing;
      loadDay();
    },
    /** Answers that waited for a connection and were shown as saved. Their member's profile may still be on its way. */
    takeBack(path: string, answers: DayAnswers) {
      const [profileId, collection, dayId] = path.split('/').slice(1);
      if (!/^\d\d-[A-Z]{3}-\d{4}$/.test(dayId)) return;
      const questionType = collection === 'journaling' ? 'journal' : 'reflection';
      for (const [questionKey, responses] of Object.entries(answers))
        for (const [responseKey, { data }] of Object.entries(responses)) {
          const answer = withBefore(profileId, { questionType, dayId, questionKey, responseKey, data });
          unsavedAnswers.keep(profileId, { ...answer, isRefused: true });
        }
      showRefused();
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
      async saveJournalingAnswers(input) {
        const { questionType, questionKey, responseKey, data, comingFrom } = input;
        const profileId = member;
        if (!profileId) return undefined;
        const targetDay = parseDateToStringWithFormat(store.get().currentJournalingDate, format.monthDayYear);
        const error = await write(profileId, withBefore(profileId, toAnswer(input)));
        if (!error) void writeRefused();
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
      keepJournalingAnswer(input) {
        if (member) unsavedAnswers.keep(member, withBefore(member, toAnswer(input)));
      },
      retryRefusedAnswers: () => void writeRefused(),
      retry: loadDay,
    } satisfies Partial<JournalingContextValue>,
  };
}
