import { written } from '@/api/documents';
import { keptNotes } from '@/api/notes';
import type { Note } from '@/api/notes/types';
import { changedText, getDocument, keptDocument, mergeDocument, union } from '@/services/documents';
import { changeOfText } from '@/services/joins';
import type { Write } from '@/services/writes';
import { journalRecord, pathOf, type Page } from './journalRecord';
import { answerOf } from './questions';
import type { DayAnswers, JournalQuestion, JournalTabData } from './types';
import type { AnswerPlace, UnsavedAnswer } from './unsavedAnswers';

/**
 * Writes only this one response, so that the day's other answers stay as they are. What another device has written in
 * its place stays too.
 */
export function saveAnswer(memberId: string, answer: UnsavedAnswer) {
  const { questionKey, responseKey, text, before, between } = answer;
  const data = changedText(before, text || null, between);
  return written(
    '[API] saveResultForQuestion error',
    () => mergeDocument(pathOf(memberId, answer), { [questionKey]: { [responseKey]: { data } } }),
    'answers',
  );
}

/** The text in an answer's place, as the device knows it: stored, or about to be. */
export const lastStoredText = (memberId: string, { questionKey, responseKey, ...page }: AnswerPlace) =>
  (keptDocument(pathOf(memberId, page))?.data as DayAnswers | undefined)?.[questionKey]?.[responseKey]?.data;

/** The answers in a write that was refused after it had waited for a connection, perhaps since an earlier start. */
export function answersOfWrite(write: Write): [memberId: string, answer: UnsavedAnswer][] {
  const [, memberId, collection, dayId] = write.path.split('/');
  if (write.kind !== 'merge' || !/^\d\d-[A-Z]{3}-\d{4}$/.test(dayId)) return [];
  const questionType = collection === 'journaling' ? 'journal' : 'reflection';
  return Object.entries(write.fields as DayAnswers).flatMap(([questionKey, responses]) =>
    Object.entries(responses).map(([responseKey, { data: given }]): [string, UnsavedAnswer] => {
      const { text, ...change } = changeOfText(given) ?? { text: given, before: '' };
      const place = { questionType, dayId, questionKey, responseKey };
      return [memberId, { ...place, ...change, text: text ?? '' }];
    }),
  );
}

/** Nobody waits for it. */
export function markReflectionQuestionsAsSeen(memberId: string, questionKeys: readonly string[]) {
  void written('[API] markReflectionQuestionAsSeen error', () =>
    mergeDocument(
      `profiles/${memberId}/reflection/assignedReflections`,
      { data: union(questionKeys) },
      { quiet: true },
    ),
  );
}

/** Holds empty answers too, so that a text that another device has deleted goes here as well. */
const answersIn = (questions: readonly JournalQuestion[]): DayAnswers =>
  Object.fromEntries(
    questions.map((question) => [
      question.key,
      Object.fromEntries(
        question.responses.map(({ key }) => [key, { data: answerOf(question, key) || null }]),
      ),
    ]),
  );

/** Puts the answers and notes of a day that was just read into the journal's record. */
export function hearDay(
  memberId: string,
  dayId: string,
  { journalQuestions, reflectionQuestions, notes, dailyLessonNote }: JournalTabData,
  withOwn: (path: string, answers: DayAnswers) => object,
) {
  const page = (questionType: string, questions: JournalQuestion[]) => {
    const path = pathOf(memberId, { questionType, dayId });
    return { [path]: withOwn(path, answersIn(questions)) as DayAnswers };
  };
  const heard = dailyLessonNote ? [dailyLessonNote, ...notes] : notes;
  const isWrittenNow = ({ id }: Note) => Object.keys(withOwn(`notes/${id}`, {})).length > 0;
  const gone = journalRecord
    .notesOf(memberId, dayId)
    .filter((note) => !heard.some(({ id }) => id === note.id) && !isWrittenNow(note));
  journalRecord.hear(
    memberId,
    { ...page('journal', journalQuestions), ...page('reflection', reflectionQuestions) },
    heard,
  );
  if (gone.length) journalRecord.dropNotes(gone.map(({ id }) => id));
}

async function readPage(memberId: string, page: Page) {
  const path = pathOf(memberId, page);
  if (!journalRecord.pageOf(memberId, page)) {
    // After a new start somebody may write here before the backend answers. They must find their latest words, also
    // those that still wait to be sent.
    const known = keptDocument(path);
    if (known) journalRecord.hear(memberId, { [path]: known.data });
  }
  try {
    const document = await getDocument(path, { keep: true });
    journalRecord.hear(memberId, { [path]: document?.data ?? {} });
    return true;
  } catch {
    return false;
  }
}

/**
 * Puts notes that the device knows into the record: those that still wait to be sent, or all when the backend can't be
 * reached.
 */
export const hearKeptNotes = (memberId: string, those: 'waiting' | 'all') =>
  journalRecord.hear(memberId, {}, keptNotes(those));

/**
 * Reads the day's own documents. They hold what still waits on the device, and can be read without a connection. False
 * when the answers in the journal could not be read: its lines must not be shown as empty then.
 */
export async function readWritten(memberId: string, dayId: string) {
  hearKeptNotes(memberId, 'waiting');
  const [areLinesKnown] = await Promise.all([
    readPage(memberId, { questionType: 'journal', dayId }),
    readPage(memberId, { questionType: 'reflection', dayId }),
  ]);
  return areLinesKnown;
}
