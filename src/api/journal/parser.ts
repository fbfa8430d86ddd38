/*
 * Turns the raw answers of the journal's cloud functions into days, questions, offered reflections
 * and calendar marks. For a day, the list of items is validated first, then sorted by type, and
 * then each part goes through its own parser. Damage is contained at different levels: an unknown
 * item type rejects the day, an invalid question empties its section, and an unknown response type
 * only marks that response.
 */
import { parseLesson } from '@/api/lessons/parser';
import { parseNotesFromObjects } from '@/api/notes/parser';
import { getMonthNumberFromName } from '@/utils/dateFormat';
import { isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { recordsReader } from '@/utils/parsing';
import { schemaRules, validateRecordObject } from '@/utils/validation';
import { QUESTION_RESPONSE_TYPE } from './constants';
import { promptOf } from './questions';
import {
  JournalAndReflectionDataSchema,
  JournalBackendInfoSchema,
  JournalCalendarOverviewSchema,
} from './schema';
import type {
  JournalAnswer,
  JournalCalendarDay,
  JournalQuestion,
  JournalResponse,
  JournalTabData,
  ReflectionListItem,
} from './types';

/**
 * Keyed by question, then by response.
 */
type RawAnswers = Record<string, Record<string, { data?: string | null }>>;
type RawSection = { questions?: JournalQuestion[] | null; answers?: RawAnswers | null };

/**
 * A response of an unknown type is kept and marked instead of dropped, so the question keeps all
 * its responses in order. The log entry names its key and type.
 */
function markUnknown(response: JournalResponse): JournalResponse {
  if ((QUESTION_RESPONSE_TYPE as readonly string[]).includes(response.type)) return response;
  log('[PARSER]', 'processJournalQuestionsAndAnswers error processing response', response.key, response.type);
  return { ...response, hasInvalidStructure: true };
}

/**
 * Undefined when the question has no entry, otherwise a list that may be empty. Texts that are
 * null or empty are left out, and so are those whose response the question no longer lists. With
 * responses a and b, the entries a: "Hi", b: null and c: "x" give only a: "Hi".
 */
function answersOf(question: JournalQuestion, answers?: RawAnswers | null): JournalAnswer[] | undefined {
  const given = answers?.[question.key];
  const keys = question.responses.map(({ key }) => key);
  return (
    given &&
    Object.entries(given).flatMap(([responseKey, answer]) =>
      keys.includes(responseKey) && answer?.data ? [{ responseKey, data: answer.data }] : [],
    )
  );
}

/** One invalid question empties its whole section. */
export function processJournalQuestionsAndAnswers(section: unknown): JournalQuestion[] {
  if (!validateRecordObject(JournalAndReflectionDataSchema, section, 'processJournalQuestionsAndAnswers'))
    return [];
  const { questions, answers } = section as RawSection;
  return (questions ?? []).map((question) => {
    const { key, type, text, presentationText, extraData, responses } = question;
    const given = answersOf(question, answers);
    // Built field by field, so other fields of the backend's question don't get through, while the
    // responses are kept whole. `extraData` is an object even without a quote, and `answers` is
    // absent, not undefined, when nothing was given.
    return {
      key,
      type,
      text,
      presentationText,
      extraData: { quoteText: extraData?.quoteText, quoteAuthor: extraData?.quoteAuthor },
      responses: responses.map(markUnknown),
      ...(given && { answers: given }),
    };
  });
}

const readOffered = recordsReader<ReflectionListItem>(
  { key: schemaRules.stringRequired },
  {
    text: schemaRules.text,
    presentationText: schemaRules.text,
    savedAnswer: schemaRules.text,
    replyCount: schemaRules.numberRequired,
    extraData: schemaRules.record({
      quoteText: schemaRules.stringOptionalNullable,
      quoteAuthor: schemaRules.stringOptionalNullable,
    }),
  },
);

/** Without words there is nothing to answer. */
export const parseOfferedReflections = <T extends ReflectionListItem>(list: unknown) =>
  readOffered(list).filter(promptOf) as T[];

export type RawJournalDay = {
  journalData?: unknown;
  reflectionData?: unknown;
  dailyLesson?: unknown;
  notesList?: unknown;
};

/**
 * The two sections are parsed apart from each other, so an invalid reflection leaves the journal's
 * questions in place.
 */
export function processHomeAndJournalTabDataFromRawData({
  journalData,
  reflectionData,
  dailyLesson,
  notesList,
}: RawJournalDay): JournalTabData {
  const lesson = dailyLesson ? parseLesson(dailyLesson) : undefined;
  // A lesson that can't be parsed is treated as no lesson, and the rest of the day is still shown.
  const daily = isProjectError(lesson) ? undefined : lesson;
  const allNotes = parseNotesFromObjects(notesList);
  const dailyLessonNote = allNotes.find(({ linkedContentId }) => linkedContentId === daily?.id);
  return {
    journalQuestions: processJournalQuestionsAndAnswers(journalData),
    reflectionQuestions: processJournalQuestionsAndAnswers(reflectionData),
    notes: allNotes.filter(({ linkedContentId }) => linkedContentId !== daily?.id),
    dailyLesson: daily,
    ...(dailyLessonNote && { dailyLessonNote }),
  };
}

/**
 * Notes come in `list`, the other types in `data`.
 */
type JournalItem = { type: string; data?: unknown; list?: unknown };

/** Of two items of one type the later one counts. */
export function processJournalTabData(items: readonly JournalItem[]): JournalTabData {
  // A Map built from pairs keeps the last value of a key: of the journals "old" and "new", "new"
  // remains. A type that did not come gives undefined to its parser.
  const byType = new Map(items.map((item) => [item.type, item]));
  return processHomeAndJournalTabDataFromRawData({
    journalData: byType.get('journal')?.data,
    reflectionData: byType.get('reflection')?.data,
    dailyLesson: byType.get('dailyKelo')?.data,
    notesList: byType.get('notes')?.list,
  });
}

/** With an item of an unknown type the whole day can't be shown. */
export const parseJournalTabData = (data: unknown): JournalTabData | undefined =>
  validateRecordObject(JournalBackendInfoSchema, { data }, 'parseJournalAnswers')
    ? processJournalTabData(data as JournalItem[])
    : undefined;

type RawCalendarDay = Partial<Record<'hasJournal' | 'hasReflection' | 'hasNote' | 'hasSession', boolean>>;

/** "07-JUN-2025" is the day 2025-06-07. */
const calendarDate = (key: string) =>
  `${key.slice(7, 11)}-${getMonthNumberFromName(key.slice(3, 6))}-${key.slice(0, 2)}`;

/**
 * Marks that are null or absent become false. The date is cut from fixed places in the key:
 * "31-DEC-2024" gives "2024", "DEC" and "31", and so "2024-12-31". A key with a day of one digit
 * would be cut in the wrong places.
 */
export const processJournalCalendarOverview = (days: Record<string, RawCalendarDay>): JournalCalendarDay[] =>
  Object.entries(days).map(([key, { hasJournal, hasReflection, hasNote, hasSession }]) => ({
    date: calendarDate(key),
    hasJournal: !!hasJournal,
    hasReflection: !!hasReflection,
    hasNote: !!hasNote,
    hasSession: !!hasSession,
  }));

/**
 * The map is wrapped in `days` because the schema describes a record with that field. One invalid
 * day makes the whole result undefined, which `getJournalCalendarOverview` turns into an error.
 */
export const parseJournalCalendarOverview = (days: unknown): JournalCalendarDay[] | undefined =>
  validateRecordObject(JournalCalendarOverviewSchema, { days }, 'parseJournalCalendarOverview')
    ? processJournalCalendarOverview(days as Record<string, RawCalendarDay>)
    : undefined;
