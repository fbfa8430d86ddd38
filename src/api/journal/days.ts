import { written } from '@/api/documents';
import type { Note } from '@/api/notes/types';
import { getDocument, keptDocument, mergeDocument, union } from '@/services/documents';
import { checkIsSameDay } from '@/utils/dateFormat';
import { journalDayId, journalRecord, pathOf, type Page } from './journalRecord';
import type { DayAnswers, JournalAnswer, JournalQuestion, JournalTabData } from './types';
import type { Answer } from './unsavedAnswers';

/** Each response is stored on its own: the day's other answers stay as they are. */
export const saveAnswer = (memberId: string, answer: Answer) =>
  written(
    '[API] saveResultForQuestion error',
    () =>
      mergeDocument(pathOf(memberId, answer), {
        [answer.questionKey]: { [answer.responseKey]: { data: answer.data } },
      }),
    'answers',
  );

const textIn = (answers: DayAnswers | undefined, { questionKey, responseKey }: Answer) =>
  answers?.[questionKey]?.[responseKey]?.data ?? '';

/** What the device believes to be stored in an answer's place. */
export const lastStoredText = (memberId: string, answer: Answer) =>
  textIn(keptDocument(pathOf(memberId, answer))?.data, answer);

/** What is stored there in truth. Nothing when nobody can say. */
export async function readStoredText(memberId: string, answer: Answer) {
  try {
    return textIn((await getDocument(pathOf(memberId, answer)))?.data, answer);
  } catch {
    return undefined;
  }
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

const answersIn = (questions: readonly JournalQuestion[]): DayAnswers =>
  Object.fromEntries(
    questions.map(({ key, answers = [] }) => [
      key,
      Object.fromEntries(answers.map(({ responseKey, data }) => [responseKey, { data }])),
    ]),
  );

/** Takes the answers that a day's questions came with. */
export function hearDay(
  memberId: string,
  dayId: string,
  { journalQuestions, reflectionQuestions }: JournalTabData,
  withOwn: (path: string, answers: DayAnswers) => object,
) {
  const hear = (questionType: string, questions: JournalQuestion[]) => {
    const page = { questionType, dayId };
    const answers = withOwn(pathOf(memberId, page), answersIn(questions)) as DayAnswers;
    journalRecord.hear(memberId, page, answers);
  };
  hear('journal', journalQuestions);
  hear('reflection', reflectionQuestions);
}

async function readPage(memberId: string, page: Page) {
  try {
    const document = await getDocument(pathOf(memberId, page), { keep: true });
    journalRecord.hear(memberId, page, document?.data ?? {});
    return true;
  } catch {
    return false;
  }
}

/**
 * Reads a day's own documents: they know answers that still wait on the device, and open without a connection. False
 * when the journal's lines are unknown, so that none are to be taken for empty.
 */
export async function readAnswers(memberId: string, dayId: string) {
  const [areLinesKnown] = await Promise.all([
    readPage(memberId, { questionType: 'journal', dayId }),
    readPage(memberId, { questionType: 'reflection', dayId }),
  ]);
  return areLinesKnown;
}

function answered(question: JournalQuestion, page: DayAnswers = {}): JournalQuestion {
  const given = page[question.key];
  if (!given) return question;
  const filled = question.answers?.filter(({ data }) => data) ?? [];
  const held = new Map(filled.map(({ responseKey, data }) => [responseKey, data]));
  const answers = question.responses.flatMap(({ key }): JournalAnswer[] => {
    const data = key in given ? given[key]?.data : held.get(key);
    return data ? [{ responseKey: key, data }] : [];
  });
  const isSame =
    answers.length === held.size && answers.every(({ responseKey, data }) => held.get(responseKey) === data);
  return isSame ? question : { ...question, answers };
}

/** A day holds the notes begun on it, newest first, and apart from them the one on its session. */
function withNote(day: JournalTabData, note: Note): JournalTabData {
  const { dailyLesson, dailyLessonNote, notes } = day;
  const isOnSession = note.linkedContentId === dailyLesson?.id;
  const held = isOnSession ? dailyLessonNote : notes.find(({ id }) => id === note.id);
  if (held && held.updatedAtDate > note.updatedAtDate) return day;
  if (held?.text === note.text) return day;
  if (isOnSession) return { ...day, dailyLessonNote: note };
  return { ...day, notes: held ? notes.map((each) => (each === held ? note : each)) : [note, ...notes] };
}

/** A day with what its member wrote since it was read. Gives the same record when nothing is new to it. */
export function withWritten(memberId: string, date: Date, day: JournalTabData): JournalTabData {
  const dayId = journalDayId(date);
  const lay = (questionType: string, questions: JournalQuestion[]) => {
    const page = journalRecord.pageOf(memberId, { questionType, dayId });
    const laid = questions.map((question) => answered(question, page));
    return laid.every((question, index) => question === questions[index]) ? questions : laid;
  };
  const journalQuestions = lay('journal', day.journalQuestions);
  const reflectionQuestions = lay('reflection', day.reflectionQuestions);
  const isSame = journalQuestions === day.journalQuestions && reflectionQuestions === day.reflectionQuestions;
  return Object.values(journalRecord.store.get().notes)
    .filter(({ profileId, createdAtDate }) => profileId === memberId && checkIsSameDay(createdAtDate, date))
    .reduce(withNote, isSame ? day : { ...day, journalQuestions, reflectionQuestions });
}
