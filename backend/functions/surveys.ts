/*
 * Serves the first listening and the surveys of the onboarding, and turns survey answers into
 * learning paths kept in the member's profile. Answers arrive through the prefilled submission,
 * which cleans them and merges them into one record for each member and survey. The final
 * submission takes only the survey's id and starting time from the request and reads the answers
 * from that record, so they must have been stored before it. Finished collections reported later
 * bring the progress of the existing paths up to date.
 */
import { setTimeout as wait } from 'timers/promises';

import { Refusal } from '../types';
import type { CloudFunction } from '../types';
import { applySurvey, withProgress } from '../world/growthPaths';
import type { Profile } from '../world/member';
import type { Answer, Answers } from '../world/surveyResults';
import { answersPath, answersTo, firstSurvey, surveyById, withAnswers } from '../world/surveys';

import { catalogueOf, signedUrls, texts } from './tools';

/** The application shows an analysis that is under way: this is long enough for it to be seen. */
const analysisTime = 4000;

/**
 * `typeof` gives 'object' for null and for arrays too, so both are excluded by name.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Other types are not converted: the number 5 becomes null, not "5".
 */
const textOrNull = (value: unknown) => (typeof value === 'string' ? value : null);

/** {question: {response: {data, display, measurementUnit}}}, whatever else was sent. */
function answersFrom(sent: unknown): Answers {
  if (!isRecord(sent)) return {};
  const questions = Object.entries(sent).map(([question, responses]) => {
    // Responses that are no records are dropped, but their question stays. `{q: {a: {data: 'x',
    // display: 5}, b: 7}}` becomes `{q: {a: {data: 'x', display: null}}}`, and `{q: 3}` becomes
    // `{q: {}}`.
    const kept = Object.entries(isRecord(responses) ? responses : {}).filter(([, each]) => isRecord(each));
    const answers = kept.map(([response, each]): [string, Answer] => {
      const { data, display, measurementUnit } = each as Record<string, unknown>;
      // Without a usable unit the key is left out altogether, instead of being stored as
      // undefined.
      const unit = isRecord(measurementUnit) ? { measurementUnit } : {};
      return [response, { data: textOrNull(data), display: textOrNull(display), ...unit }];
    });
    return [question, Object.fromEntries(answers)];
  });
  return Object.fromEntries(questions);
}

/**
 * Merges by question and then by response, the later one winning. With `{q: {a, b}}` stored,
 * sending a new `b` replaces `b` and keeps `a`; a response can't be taken back by leaving it out.
 */
const merged = (before: Answers = {}, after: Answers): Answers => ({
  ...before,
  ...Object.fromEntries(
    Object.entries(after).map(([key, responses]) => [key, { ...before[key], ...responses }]),
  ),
});

export const surveys: Record<string, CloudFunction> = {
  getOnboardingCollectionSecondGen: (context) => {
    const catalogue = catalogueOf(context);
    const group = catalogue.group('first-listen');
    if (!group) throw new Refusal('generic', 'There is nothing to listen to yet');
    const data = catalogue.lessons(group.itemIds);
    return { data: { ...group, data }, preSignedUrls: signedUrls(context.sign, data) };
  },

  getOnboardingSurveySecondGen: ({ store, uid }) => {
    const survey = firstSurvey(store);
    if (!survey) throw new Refusal('generic', 'There is no survey');
    return { data: { survey: withAnswers(store, uid, survey) } };
  },

  submitOnboardingPrefilledSurveyResultsSecondGen: ({ store, uid, clock }, request) => {
    const survey = firstSurvey(store);
    if (!survey) throw new Refusal('generic', 'There is no survey');
    const before = answersTo(store, uid, survey.id);
    const answers = merged(before?.answers, answersFrom(request.answers));
    // `startedAt` is set by the first submission and kept by those that follow, so it marks when
    // the member began and not when the latest answer came.
    store.patch(answersPath(uid, survey.id), {
      id: survey.id,
      answers,
      startedAt: before?.startedAt ?? clock.now(),
    });
    return { data: true };
  },

  submitSurveyResultsSecondGen: async (context, request) => {
    const { store, uid, clock } = context;
    const survey = surveyById(store, request.survey?.id);
    if (!survey) throw new Refusal('generic', 'There is no such survey');
    await wait(analysisTime);
    // Read after the wait: the profile may have been changed meanwhile.
    const profile = store.get<Profile>(`profiles/${uid}`);
    if (!profile) throw new Refusal('generic', 'The member has no profile');
    const now = clock.now();
    // A starting time that is missing, 0 or not a number is replaced by now, after the wait.
    const startedAt = Number(request.survey.startedAt) || now;
    // A member who has stored no answers is not refused: the survey is applied with an empty
    // record.
    const answers = answersTo(store, uid, survey.id)?.answers ?? {};
    const finished = profile.finishedCollections ?? [];
    const before = profile.learningPaths ?? [];
    const learningPaths = applySurvey(catalogueOf(context), before, {
      survey,
      answers,
      startedAt,
      finished,
      now,
    });
    // The new paths and the removal of the answers belong together. If only the first were kept,
    // the next round of a recurring survey would begin with old answers.
    store.together(() => {
      // Only a survey that creates a learning path is recorded as the initial one. Any other
      // writes back the value the profile already had.
      const initialSurvey = survey.createsLearningPath
        ? { id: survey.id, completedAt: now }
        : profile.initialSurvey;
      store.patch<Profile>(`profiles/${uid}`, { learningPaths, initialSurvey });
      // A survey that comes every quarter begins without the answers of the last one.
      if (!survey.createsLearningPath) store.delete(answersPath(uid, survey.id));
    });
    // The answer is the last path in the list that `applySurvey` returned.
    return { data: learningPaths.at(-1) };
  },

  updateLearningPathsFinishedCollectionsSecondGen: ({ store, uid, clock }, { finishedCollections }) => {
    const profile = store.get<Profile>(`profiles/${uid}`);
    // The collections sent are added to those in the profile for this calculation only;
    // `finishedCollections` itself is not written here. Entries that are no texts are dropped.
    const finished = [...(profile?.finishedCollections ?? []), ...texts(finishedCollections)];
    const learningPaths = profile?.learningPaths ?? [];
    // A member without paths, or without a profile, gets no write and still a successful answer.
    if (learningPaths.length)
      store.patch<Profile>(`profiles/${uid}`, {
        learningPaths: learningPaths.map((path) => withProgress(path, finished, clock.now())),
      });
    return { data: true };
  },
};
