import { written } from '@/api/documents';
import { unsaved } from '@/api/unsaved';
import { currentUser } from '@/services/auth';
import { keptDocument, mergeDocument, readWithOwnWrites, type WriteOptions } from '@/services/documents';
import { mergeFields, type PlainFields } from '@/services/fieldValues';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import { deviceEvent } from '@/utils/deviceEvent';
import type { QuestionAnswers } from './types';

type SurveyDocument = { id: string; answers?: QuestionAnswers; startedAt?: number; completedAt?: number };

const collectionOf = (profileId: string) => `profiles/${profileId}/surveys`;

/** What the backend has refused, by survey. It goes out with the next answer, and whenever surveys are read. */
const refused = unsaved<SurveyDocument>('surveys');

/** The newest comes last. */
const joined = (...surveys: (object | undefined)[]) =>
  surveys.reduce<PlainFields>((held, survey) => mergeFields(held, (survey ?? {}) as PlainFields), {});

WRITE_REFUSED_EVENT.listen(({ write }) => {
  const [, profileId, collection, id] = write.path.split('/');
  if (collection !== 'surveys' || write.kind !== 'merge') return;
  // What was answered since then must not give way to the refused answer.
  const since = keptDocument(write.path)?.data;
  refused.keep(profileId, id, { ...joined(refused.get(profileId, id), write.fields, since), id });
});

/** Adds to what is stored of the survey: one answer at a time. Gives an error when it was refused. */
export function saveResultForQuestion(profileId: string, survey: SurveyDocument, options?: WriteOptions) {
  const whole = joined(refused.get(profileId, survey.id), survey);
  forgetRefusedAnswers(profileId, survey.id);
  return written('[API] saveResultForQuestion error', () =>
    mergeDocument(`${collectionOf(profileId)}/${survey.id}`, whole, options),
  );
}

export const forgetRefusedAnswers = refused.forget;

/** Tells the id of a survey that was read: it has all answers that the member has given so far, on any device. */
export const SURVEY_READ_EVENT = deviceEvent<string>('survey_read');

/**
 * For cloud functions whose answers hold surveys. `withAnswers` adds to a survey what the member has answered, and the
 * backend didn't have yet.
 */
export async function readSurveys<T>(read: () => Promise<T>) {
  const profileId = currentUser()?.uid ?? '';
  for (const { id } of refused.all(profileId)) void saveResultForQuestion(profileId, { id }, { quiet: true });
  const { answer, withOwn } = await readWithOwnWrites(read);
  const withAnswers = <S extends { id: string }>(survey: S) => {
    SURVEY_READ_EVENT.emit(survey.id);
    const own = withOwn(`${collectionOf(profileId)}/${survey.id}`, survey as unknown as PlainFields);
    return joined(own, refused.get(profileId, survey.id)) as unknown as S;
  };
  return { answer, withAnswers };
}
