import { updateProfileDemographics } from '@/api/profile';
import { forgetRefusedAnswers, saveResultForQuestion, SURVEY_READ_EVENT } from '@/api/surveys/surveyAnswers';
import type { FormQuestion, QuestionAnswer, QuestionAnswers, Survey } from '@/api/surveys/types';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import {
  calculateCurrentSection,
  hasData,
  processResumeSurveyInitialPosition,
  processSurveyIntoPages,
  processSurveyWithNewAnswer,
} from './surveyPages';

/** `answerForSave` is the same answer in the unit in which it is stored. */
export type AnswerReport = { question: FormQuestion; answer: QuestionAnswer; answerForSave?: QuestionAnswer };

type Helpers = {
  profileId?: string;
  onRefused: () => void;
  onCompleted: (survey: Survey) => void;
};

const BETWEEN_PRESSES_MS = 1500;

/**
 * By member and survey, what was answered since the survey was last read: when the member opens it again, the record
 * may still be the older one.
 */
const given = new Map<string, { reports: AnswerReport[]; startedAt?: Date; isStartStored: boolean }>();
const runKey = (profileId: string | undefined, { id }: Pick<Survey, 'id'>) => `${profileId}/${id}`;

// The new record has these answers, or newer ones from another device.
SURVEY_READ_EVENT.listen((id) => {
  for (const [key, known] of given) if (key.endsWith(`/${id}`)) known.reports = [];
});

/** The survey has become a growth path: the next run starts with what the backend says. */
export function forgetSurveyRun(profileId: string | undefined, survey: Pick<Survey, 'id'>) {
  given.delete(runKey(profileId, survey));
  if (profileId) forgetRefusedAnswers(profileId, survey.id);
}

function asStored({ question, answer, answerForSave = answer }: AnswerReport): QuestionAnswers {
  const { data, display, measurementUnit } = answerForSave;
  const stored = {
    data: data || null,
    display: display || null,
    measurementUnit: measurementUnit ?? null,
  };
  return { [question.key]: { [answer.responseKey!]: stored } };
}

/** A survey on its way from page to page: what is answered, what is stored, and where the member is. */
export function createSurveyRun(opened: Survey, { profileId, onRefused, onCompleted }: Helpers) {
  const known = given.get(runKey(profileId, opened)) ?? { reports: [], isStartStored: !!opened.startedAt };
  given.set(runKey(profileId, opened), known);
  const startedAt = opened.startedAt ?? known.startedAt;
  const survey = known.reports.reduce<Survey>(
    (held, { question, answer }) => processSurveyWithNewAnswer(held, 0, question, answer),
    { ...opened, ...(startedAt && { startedAt }) },
  );
  const store = createStore({
    survey,
    pageIndex: processResumeSurveyInitialPosition(processSurveyIntoPages(survey)),
  });

  let nextPressAt = 0;

  async function save(more: { answers: QuestionAnswers } | { completedAt: number }) {
    if (!profileId) return;
    const { startedAt } = store.get().survey;
    const startsNow = !known.isStartStored && startedAt;
    known.isStartStored = true;
    const error = await saveResultForQuestion(profileId, {
      id: opened.id,
      ...(startsNow && { startedAt: startedAt.getTime() }),
      ...more,
    });
    if (error) onRefused();
  }

  return {
    store,

    answer(report: AnswerReport) {
      const { question, answer, answerForSave = answer } = report;
      if (profileId && question.responses?.[0]?.profileKey && hasData(answerForSave))
        void updateProfileDemographics(profileId, { [answer.responseKey!]: answerForSave.data });
      const { survey: held, pageIndex } = store.get();
      const startedAt = (known.startedAt = held.startedAt ?? new Date(clock.now()));
      const section = calculateCurrentSection(held, pageIndex);
      store.set({ survey: { ...processSurveyWithNewAnswer(held, section, question, answer), startedAt } });
      known.reports.push(report);
      void save({ answers: asStored(report) });
    },

    /** One page a press, however fast the presses follow each other. */
    goOn() {
      const now = clock.now();
      if (now < nextPressAt) return;
      nextPressAt = now + BETWEEN_PRESSES_MS;
      const { survey: held, pageIndex } = store.get();
      if (pageIndex < processSurveyIntoPages(held).length - 1) {
        store.set({ pageIndex: pageIndex + 1 });
        return;
      }
      const completedAt = new Date(now);
      void save({ completedAt: now });
      onCompleted({ ...held, completedAt });
    },

    /** False on the first page: from there the way back leads out of the survey. */
    goBack() {
      const { pageIndex } = store.get();
      if (pageIndex === 0) return false;
      store.set({ pageIndex: pageIndex - 1 });
      return true;
    },
  };
}
