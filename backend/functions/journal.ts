/*
 * Answers the calls of the journal: one day, an overview of many days, recent entries and a
 * search. Each call builds a fresh journal for the member, fixed to the current time and the
 * caller's time zone, and shapes what it reads from it. Nothing is written here. Notes made only
 * of spaces are left out of the overview, the recent list and the search.
 */
import { Refusal } from '../types';
import type { CloudFunction, FunctionContext } from '../types';
import { activityOn } from '../world/activity';
import { addDays, dayOf, journalDay } from '../world/days';
import { createJournal } from '../world/journal';

import { catalogueOf, firstOf } from './tools';

export const journalOf = ({ store, uid, clock, timeZone }: FunctionContext) =>
  createJournal(store, uid, clock.now(), timeZone);

/**
 * Bounds the overview's loop, so a range up to the year 9999 ends after 800 days and does not run
 * on.
 */
const longestOverview = 800; // days

/**
 * The pattern alone would let `2027-13-01` through, which `Date.parse` turns into NaN. The fixed
 * form also lets days be compared as plain text.
 */
const isDay = (text: unknown): text is string =>
  typeof text === 'string' && /^\d{4}-\d\d-\d\d$/.test(text) && !Number.isNaN(Date.parse(text));

/** One day as the journal tab and the older tabs read it. */
function journalDayData(context: FunctionContext, day: string) {
  const { journal, reflection, notes } = journalOf(context).sections(day);
  return { journal, reflection, notes, session: catalogueOf(context).sessionOf(day) };
}

function matcher(query: unknown) {
  const wanted = typeof query === 'string' ? query.trim().toLowerCase() : '';
  // An empty query matches nothing, although every text includes the empty string. " Offer " is
  // trimmed and lowered, and so finds "Job offers".
  return (...texts: (string | undefined)[]) =>
    wanted !== '' && texts.some((text) => text?.toLowerCase().includes(wanted));
}

export const journal: Record<string, CloudFunction> = {
  getJournalDataSecondGen: (context, { date }) => {
    const time = Date.parse(date);
    // Parsing comes first because a moment falls on different days in different zones; the
    // caller's zone decides which one is read.
    if (Number.isNaN(time)) throw new Refusal('generic', 'A date is needed');
    const {
      journal: questions,
      reflection,
      notes,
      session,
    } = journalDayData(context, dayOf(time, context.timeZone));
    return {
      data: [
        { type: 'journal', data: questions },
        { type: 'reflection', data: reflection },
        ...(session ? [{ type: 'dailyKelo', data: session }] : []),
        { type: 'notes', list: notes },
      ],
    };
  },

  getJournalOverviewSecondGen: (context, { startDate, endDate }) => {
    if (!isDay(startDate) || !isDay(endDate)) throw new Refusal('generic', 'Two days are needed');
    const { store, uid, timeZone } = context;
    const { answeredDays, notes } = journalOf(context);
    // The days are gathered into sets once, so the loop below need not go through all entries for
    // every day.
    const journalDays = new Set(answeredDays('journaling').map(({ day }) => day));
    const reflectionDays = new Set(answeredDays('reflection').map(({ day }) => day));
    const written = notes().filter(({ text }) => text.trim());
    const noteDays = new Set(written.map(({ createdAt }) => dayOf(createdAt, timeZone)));
    const days: Record<string, object> = {};
    // Both ends are included. A start after the end gives an empty overview.
    for (
      let day = startDate, count = 0;
      day <= endDate && count < longestOverview;
      day = addDays(day, 1), count += 1
    ) {
      const found = {
        hasJournal: journalDays.has(day),
        hasReflection: reflectionDays.has(day),
        hasNote: noteDays.has(day),
        hasSession: activityOn(store, uid, day).finished.length > 0,
      };
      // Days with nothing on them are left out, so the client must take a missing key as an empty
      // day.
      if (Object.values(found).includes(true)) days[journalDay(day)] = found;
    }
    return days;
  },

  // The fallback of 0 does not mean none: a call without a limit still gets its notes.
  getRecentNotesSecondGen: (context, { limit }) => ({
    data: firstOf(
      journalOf(context)
        .notes()
        .filter(({ text }) => text.trim()),
      limit,
      0,
    ),
  }),

  getRecentReflectionsSecondGen: (context, { limit }) => ({
    data: firstOf(journalOf(context).history(), limit, 0),
  }),

  getReflectionThirdGen: (context) => ({ data: { reflections: journalOf(context).feedReflections() } }),

  getReflectionListThirdGen: (context) => ({ data: { reflections: journalOf(context).reflectionList() } }),

  getReflectionReplyCountSecondGen: (context, { questionKey }) => ({
    data: { replyCount: journalOf(context).replyCount(String(questionKey)) },
  }),

  searchJournalHistorySecondGen: (context, { query }) => {
    const { notes, history } = journalOf(context);
    const matches = matcher(query);
    // A note is also found by the title of the content it is linked to, and a reflection by its
    // question or quote.
    return {
      data: {
        notes: notes().filter(
          ({ text, linkedContentTitle }) => text.trim() && matches(text, linkedContentTitle),
        ),
        reflections: history().filter(({ answer, question, quote }) => matches(answer, question, quote)),
      },
    };
  },
};
