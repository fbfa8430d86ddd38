/*
 * Merges a day as it was read with the pages and notes held in the journal record. Questions are
 * laid over first, then deleted notes are taken out, and then the member's notes of that day are
 * put in one by one. Nothing is changed in place: each step returns the object it was given when
 * it has nothing to add, and the next step compares by identity, so an unchanged day comes out as
 * the same object.
 */
import type { Note } from '@/api/notes/types';
import { checkIsSameDay } from '@/utils/dateFormat';
import { journalDayId, pathOf, type Written } from './journalRecord';
import type { DayAnswers, JournalAnswer, JournalQuestion, JournalTabData } from './types';

function answered(question: JournalQuestion, page: DayAnswers = {}): JournalQuestion {
  const given = page[question.key];
  if (!given) return question;
  // Empty texts are dropped, so that the comparison below counts only real answers.
  const filled = question.answers?.filter(({ data }) => data) ?? [];
  const held = new Map(filled.map(({ responseKey, data }) => [responseKey, data]));
  const answers = question.responses.flatMap(({ key }): JournalAnswer[] => {
    // Asks whether the key is there, not whether it has a text: a written null takes an answer
    // back and must win over the one that was read. If a was read as "Hi" and written as null,
    // `answers` is empty while `held` has one entry, so the question is replaced.
    const data = key in given ? given[key]?.data : held.get(key);
    return data ? [{ responseKey: key, data }] : [];
  });
  const isSame =
    answers.length === held.size && answers.every(({ responseKey, data }) => held.get(responseKey) === data);
  return isSame ? question : { ...question, answers };
}

/** A day holds the notes that were begun on it, newest first. The note on its daily session stands apart from them. */
function withNote(day: JournalTabData, note: Note): JournalTabData {
  const { dailyLesson, dailyLessonNote, notes } = day;
  const isOnSession = note.linkedContentId === dailyLesson?.id;
  const held = isOnSession ? dailyLessonNote : notes.find(({ id }) => id === note.id);
  // A note that was read with a later change is not overwritten by an older one from the record.
  if (held && held.updatedAtDate > note.updatedAtDate) return day;
  // The same text counts as nothing new, even with a later time, which keeps the day's identity.
  if (held?.text === note.text) return day;
  if (isOnSession) return { ...day, dailyLessonNote: note };
  // A known note is replaced where it stands; a new one goes to the front.
  return { ...day, notes: held ? notes.map((each) => (each === held ? note : each)) : [note, ...notes] };
}

function withoutDeleted(day: JournalTabData, held: Written['notes']): JournalTabData {
  // Only null means deleted. Undefined means that the record doesn't know the note, which then
  // stays.
  const isThere = (note?: Note) => !note || held[note.id] !== null;
  const { dailyLessonNote, notes } = day;
  if (isThere(dailyLessonNote) && notes.every(isThere)) return day;
  return {
    ...day,
    dailyLessonNote: isThere(dailyLessonNote) ? dailyLessonNote : undefined,
    notes: notes.filter(isThere),
  };
}

/** Adds to a day what its member has written since it was read. Gives the same record when there is nothing new. */
export function withWritten(
  { pages, notes }: Written,
  memberId: string,
  date: Date,
  day: JournalTabData,
): JournalTabData {
  const dayId = journalDayId(date);
  const lay = (questionType: string, questions: JournalQuestion[]) => {
    const page = pages[pathOf(memberId, { questionType, dayId })];
    const laid = questions.map((question) => answered(question, page));
    // Gives back the array it was given if no question changed; `isSame` below relies on that.
    return laid.every((question, index) => question === questions[index]) ? questions : laid;
  };
  const journalQuestions = lay('journal', day.journalQuestions);
  const reflectionQuestions = lay('reflection', day.reflectionQuestions);
  const isSame = journalQuestions === day.journalQuestions && reflectionQuestions === day.reflectionQuestions;
  // Nulls must go first, since the next filter takes fields from each note. Deleted notes are
  // removed from the starting value, before any held note is added.
  return Object.values(notes)
    .filter((note) => note !== null)
    .filter(({ profileId, createdAtDate }) => profileId === memberId && checkIsSameDay(createdAtDate, date))
    .reduce(
      withNote,
      withoutDeleted(isSame ? day : { ...day, journalQuestions, reflectionQuestions }, notes),
    );
}
