import { written } from '@/api/documents';
import { getDocument, keptDocument, mergeDocument, union, type StoredDocument } from '@/services/documents';
import { format, parseDateToStringWithFormat, type DateLike } from '@/utils/dateFormat';
import type { DayAnswers, JournalAnswer, JournalQuestion, JournalTabData } from './types';
import type { Answer } from './unsavedAnswers';

export const JOURNALING_FIRESTORE_COLLECTION = 'journaling';
export const REFLECTION_FIRESTORE_COLLECTION = 'reflection';
export const ASSIGNED_REFLECTIONS_DOC_ID = 'assignedReflections';

/** The day's document: "07-JUN-2025". */
export const journalDayId = (date: DateLike) =>
  parseDateToStringWithFormat(date, format.readableFullDayMonthYear).toUpperCase();

const collectionFor = (questionType: string) =>
  questionType === 'journal' ? JOURNALING_FIRESTORE_COLLECTION : REFLECTION_FIRESTORE_COLLECTION;

const pathOf = (profileId: string, questionType: string, dayId: string) =>
  `profiles/${profileId}/${collectionFor(questionType)}/${dayId}`;

/** Each response is stored on its own: the day's other answers stay as they are. */
export const saveResultForQuestion = (
  questionType: string,
  profileId: string,
  dayId: string,
  answers: DayAnswers,
) =>
  written('[API] saveResultForQuestion error', () =>
    mergeDocument(pathOf(profileId, questionType, dayId), answers),
  );

const textIn = (document: StoredDocument | undefined, { questionKey, responseKey }: Answer) =>
  ((document?.data as DayAnswers | undefined)?.[questionKey]?.[responseKey]?.data ?? '') as string;

/** What the device believes to be stored in an answer's place. */
export const lastStoredText = (profileId: string, answer: Answer) =>
  textIn(keptDocument(pathOf(profileId, answer.questionType, answer.dayId)), answer);

/** What is stored there in truth. Nothing when nobody can say. */
export async function readStoredText(profileId: string, answer: Answer) {
  try {
    return textIn(await getDocument(pathOf(profileId, answer.questionType, answer.dayId)), answer);
  } catch {
    return undefined;
  }
}

/** Nobody waits for it. */
export function markReflectionQuestionsAsSeen(profileId: string, questionKeys: readonly string[]) {
  void written('[API] markReflectionQuestionAsSeen error', () =>
    mergeDocument(
      `profiles/${profileId}/${REFLECTION_FIRESTORE_COLLECTION}/${ASSIGNED_REFLECTIONS_DOC_ID}`,
      { data: union(questionKeys) },
      { quiet: true },
    ),
  );
}

/** Nothing when they could not be read. */
async function storedAnswers(collection: string, profileId: string, dayId: string) {
  try {
    const document = await getDocument(`profiles/${profileId}/${collection}/${dayId}`, { keep: true });
    return (document?.data ?? {}) as DayAnswers;
  } catch {
    return undefined;
  }
}

function withStored(question: JournalQuestion, stored: DayAnswers): JournalQuestion {
  const given = stored[question.key];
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

export type StoredAnswers = {
  journal: DayAnswers;
  reflection: DayAnswers;
  /** Whether the day's lines could be read. When they could not, none here doesn't mean that there are none. */
  isKnown: boolean;
};

/** The member's own documents know answers that still wait on the device, and open without a connection. */
export async function readStoredAnswers(profileId: string, dayId: string): Promise<StoredAnswers> {
  const [journal, reflection] = await Promise.all([
    storedAnswers(JOURNALING_FIRESTORE_COLLECTION, profileId, dayId),
    storedAnswers(REFLECTION_FIRESTORE_COLLECTION, profileId, dayId),
  ]);
  // The answers that came with the questions stand.
  return { journal: journal ?? {}, reflection: reflection ?? {}, isKnown: !!journal };
}

/** Gives the same record when it says nothing else. */
export function withStoredAnswers(day: JournalTabData, stored: StoredAnswers): JournalTabData {
  const journalQuestions = day.journalQuestions.map((question) => withStored(question, stored.journal));
  const reflectionQuestions = day.reflectionQuestions.map((question) =>
    withStored(question, stored.reflection),
  );
  const isSame =
    journalQuestions.every((question, index) => question === day.journalQuestions[index]) &&
    reflectionQuestions.every((question, index) => question === day.reflectionQuestions[index]);
  return isSame ? day : { ...day, journalQuestions, reflectionQuestions };
}
