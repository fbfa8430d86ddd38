import { parseLesson } from '@/api/lessons/parser';
import { parseNotesFromObjects } from '@/api/notes/parser';
import { isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { validateRecordObject } from '@/utils/validation';
import { QUESTION_RESPONSE_TYPE } from './constants';
import { JournalAndReflectionDataSchema } from './schema';
import type { JournalAnswer, JournalQuestion, JournalResponse, JournalTabData } from './types';

type RawAnswers = Record<string, Record<string, { data?: string | null }>>;
type RawSection = { questions?: JournalQuestion[] | null; answers?: RawAnswers | null };

function markUnknown(response: JournalResponse): JournalResponse {
  if ((QUESTION_RESPONSE_TYPE as readonly string[]).includes(response.type)) return response;
  log('[PARSER]', 'processJournalQuestionsAndAnswers error processing response', response.key, response.type);
  return { ...response, hasInvalidStructure: true };
}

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

export type RawJournalDay = {
  journalData?: unknown;
  reflectionData?: unknown;
  dailyLesson?: unknown;
  notesList?: unknown;
};

export function processHomeAndJournalTabDataFromRawData({
  journalData,
  reflectionData,
  dailyLesson,
  notesList,
}: RawJournalDay): JournalTabData {
  const lesson = dailyLesson ? parseLesson(dailyLesson) : undefined;
  const daily = isProjectError(lesson) ? undefined : lesson;
  return {
    journalQuestions: processJournalQuestionsAndAnswers(journalData),
    reflectionQuestions: processJournalQuestionsAndAnswers(reflectionData),
    notes: parseNotesFromObjects(notesList).filter(({ linkedContentId }) => linkedContentId !== daily?.id),
    dailyLesson: daily,
  };
}
