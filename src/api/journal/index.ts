/*
 * Asks the backend's cloud functions for journal data and turns the answers into the types that
 * screens show. Each read is wrapped in `reader` with a log label, an empty value and a function
 * that gives back either parsed data or a ProjectError as a value, so errors are checked before
 * anything is parsed. Some answers are also passed on: a day that could be read goes to `hearDay`,
 * and reply counts that come with the reflection list are put in place for
 * `getReflectionReplyCount`.
 */
import { executeCloudFunction } from '@/api';
import { put } from '@/api/answers';
import { parseNotesFromObjects } from '@/api/notes/parser';
import type { Note } from '@/api/notes/types';
import { reader } from '@/api/reader';
import { currentUser } from '@/services/auth';
import { readWithOwnWrites } from '@/services/documents';
import { MINUTE_MS, untilMidnight } from '@/utils/dateFormat';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { recordsReader } from '@/utils/parsing';
import { schemaRules } from '@/utils/validation';
import { hearDay } from './days';
import { journalDayId } from './journalRecord';
import { parseJournalCalendarOverview, parseJournalTabData, parseOfferedReflections } from './parser';
import type { JournalCalendarDay, JournalTabData, ReflectionEntry, ReflectionListItem } from './types';

/** `date` is a moment of the day. An answer that can't be read gives nothing, a failure an empty day. */
export const getJournalTabData = reader(
  '[API] getJournalTabData error',
  { journalQuestions: [], reflectionQuestions: [], notes: [] },
  async (date: string): Promise<JournalTabData | undefined | ProjectError> => {
    // Taken before the wait, so the day is heard for the member who asked for it, even if another
    // one signs in meanwhile.
    const memberId = currentUser()?.uid;
    const { answer, withOwn } = await readWithOwnWrites(() =>
      executeCloudFunction('getJournalData', { date }),
    );
    if (isProjectError(answer)) return answer;
    const day = parseJournalTabData(answer?.data);
    // A day that failed to parse is not heard, nor is one that was read with nobody signed in;
    // `day` is returned either way. `journalDayId` turns the moment into the name of its document,
    // such as "07-JUN-2025".
    if (day && memberId) hearDay(memberId, journalDayId(date), day, withOwn);
    return day;
  },
);

/** Both days are "yyyy-MM-dd". */
export const getJournalCalendarOverview = reader(
  '[API] getJournalCalendarOverview error',
  [],
  async (startDate: string, endDate: string): Promise<JournalCalendarDay[] | ProjectError> => {
    const days = await executeCloudFunction<unknown>('getJournalOverview', { startDate, endDate });
    // The parser gives undefined when the answer breaks its schema. That becomes an error here, so
    // a malformed answer isn't taken for a calendar without marks. An empty list is not nullish
    // and stays a valid result.
    return isProjectError(days) ? days : (parseJournalCalendarOverview(days) ?? getProjectErrorForCode());
  },
  { lastAs: 'journal-overview', of: ['answers', 'notes'] },
);

export const getReflectionReplyCount = reader(
  '[API] getReflectionReplyCount error',
  0,
  async (questionKey: string): Promise<number | ProjectError> => {
    const answer = await executeCloudFunction('getReflectionReplyCount', { questionKey });
    if (isProjectError(answer)) return answer;
    // A missing count, or one that is not a number, is read as 0.
    const replyCount = typeof answer?.data?.replyCount === 'number' ? answer.data.replyCount : 0;
    return replyCount;
  },
  { keptFor: 10 * MINUTE_MS, isWhole: () => true },
);

/** Reply counts that came with their questions needn't be asked for. */
export function hearReplyCounts(questions: readonly { key: string; replyCount?: number }[]) {
  // Only undefined is passed over: a count of 0 is an answer too. `[key]` is the argument list of
  // `getReflectionReplyCount`, so it must change along with that function's parameters.
  for (const { key, replyCount } of questions)
    if (replyCount !== undefined) put(getReflectionReplyCount, [key], replyCount);
}

export const getRecentNotes = reader(
  '[API] getRecentNotes error',
  [],
  async (limit?: number): Promise<Note[] | ProjectError> => {
    // Without a limit, or with 0, the field is left out of the request altogether.
    const answer = await executeCloudFunction('getRecentNotes', limit ? { limit } : {});
    return isProjectError(answer) ? answer : parseNotesFromObjects(answer?.data);
  },
  { lastAs: 'recent-notes', of: ['notes'] },
);

const { stringRequired, numberRequired, text } = schemaRules;

const readEntries = recordsReader<ReflectionEntry>(
  { questionKey: stringRequired, date: stringRequired, question: text, answer: text },
  { quote: text, quoteAuthor: text },
);
/**
 * These notes stay plain records with the few fields named here, unlike those of `getRecentNotes`,
 * which go through the notes parser.
 */
const readNotes = recordsReader<JournalHistory['notes'][number]>(
  {},
  { text, createdAt: numberRequired, linkedContentId: text, linkedContentTitle: text },
);

export const getRecentReflections = reader(
  '[API] getRecentReflections error',
  [],
  async (limit?: number): Promise<ReflectionEntry[] | ProjectError> => {
    const answer = await executeCloudFunction('getRecentReflections', limit ? { limit } : {});
    return isProjectError(answer) ? answer : readEntries(answer?.data);
  },
  { lastAs: 'recent-reflections', of: ['answers'] },
);

/** The notes are raw documents, with times in milliseconds. */
export type JournalHistory = { notes: Record<string, any>[]; reflections: ReflectionEntry[] };

export const searchJournalHistory = reader(
  '[API] searchJournalHistory error',
  { notes: [], reflections: [] },
  async (query: string): Promise<JournalHistory | ProjectError> => {
    const answer = await executeCloudFunction('searchJournalHistory', { query });
    if (isProjectError(answer)) return answer;
    // Each list is read from its own field. If the answer has no data, both readers are handed
    // undefined.
    return { notes: readNotes(answer?.data?.notes), reflections: readEntries(answer?.data?.reflections) };
  },
  { of: ['answers', 'notes'], isPassing: true },
);

/** The reflections offered beyond the day's own, in the order in which they are shown. Read once a day. */
export const getReflectionList = reader(
  '[API] getReflectionList error',
  [],
  async (): Promise<ReflectionListItem[] | ProjectError> => {
    const answer = await executeCloudFunction('getReflectionList', {}, 'ThirdGen');
    if (isProjectError(answer)) return answer;
    // Reflections without a prompt are dropped first, so reply counts are heard only for those
    // that are returned. An empty list does not count as whole under `isWhole` below.
    const items = parseOfferedReflections<ReflectionListItem>(answer?.data?.reflections);
    hearReplyCounts(items);
    return items;
  },
  { keptFor: untilMidnight, isWhole: (items) => items.length > 0 },
);
