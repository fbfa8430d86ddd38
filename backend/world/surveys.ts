/** The surveys that a member is offered, with his own answers inside. */
import type { SurveyRecord } from '../records';
import type { Store } from '../store';

import type { Profile } from './member';
import type { Answers } from './surveyResults';

/**
 * What is stored for one member and one survey. Everything but the id may be missing.
 */
type SurveyDocument = { id: string; answers?: Answers; startedAt?: number; completedAt?: number };

/**
 * The id goes into a path, so one with a slash would point to another place in the store. Anything
 * that is not a usable id gives undefined instead of an error.
 */
export const surveyById = (store: Store, id: unknown) =>
  typeof id === 'string' && id && !id.includes('/') ? store.get<SurveyRecord>(`surveys/${id}`) : undefined;

/** The one that begins a growth path. */
export const firstSurvey = (store: Store) =>
  store.list<SurveyRecord>('surveys').find(({ data }) => data.createsLearningPath)?.data;

/**
 * Readers and writers of answers must share this path, or a survey would seem not to have been
 * started.
 */
export const answersPath = (uid: string, surveyId: string) => `profiles/${uid}/surveys/${surveyId}`;

export const answersTo = (store: Store, uid: string, surveyId: string) =>
  store.get<SurveyDocument>(answersPath(uid, surveyId));

/**
 * Without a stored document the answers are an empty object and both times are undefined, so
 * callers can read answers without a check.
 */
export function withAnswers(store: Store, uid: string, survey: SurveyRecord) {
  const { answers = {}, startedAt, completedAt } = answersTo(store, uid, survey.id) ?? {};
  return { ...survey, answers, startedAt, completedAt };
}

/**
 * Acceptance goes before the stored answers. Otherwise one answered question is enough for
 * inProgress, and an empty answers object still means notStarted.
 */
function statusOf(store: Store, uid: string, surveyId: string, isAccepted: boolean) {
  if (isAccepted) return 'completed';
  return Object.keys(answersTo(store, uid, surveyId)?.answers ?? {}).length ? 'inProgress' : 'notStarted';
}

/** What the growth path's section says about surveys. */
export function surveyState(store: Store, uid: string, { learningPaths = [], initialSurvey }: Profile) {
  const first = firstSurvey(store);
  const latest = learningPaths.at(-1);
  const initialSurveyStatus = first ? statusOf(store, uid, first.id, Boolean(initialSurvey)) : 'notStarted';
  // Without both a path and an accepted first survey, the first survey itself is offered, with the
  // answers given so far.
  if (!latest || !initialSurvey)
    return {
      survey: first && withAnswers(store, uid, first),
      // Offered anew after a path was deleted.
      initialSurveyStatus: initialSurveyStatus === 'completed' ? 'notStarted' : initialSurveyStatus,
      nextSurveyStatus: 'notStarted',
    };
  // If the latest path names no survey that exists, there is nothing left to answer: the status is
  // completed, and the survey, its date, id and type are undefined.
  const next = surveyById(store, latest.nextSurveyId);
  return {
    survey: next && withAnswers(store, uid, next),
    initialSurveyStatus,
    nextSurveyStatus: next ? statusOf(store, uid, next.id, false) : 'completed',
    nextSurveyDate: next && latest.nextSurveyDate,
    nextSurveyId: next?.id,
    nextSurveyType: next?.type,
  };
}
