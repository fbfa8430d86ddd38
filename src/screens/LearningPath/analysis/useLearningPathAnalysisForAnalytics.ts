/*
 * Turns a survey and its resulting path into analytics events and user traits. The hook takes the
 * survey up front and puts its id, name and type into each event; the path or the answer is passed
 * to the single methods. These share no state and don't wait for the events to be sent, so their
 * order is up to the caller. Values that the path lacks are replaced by empty defaults in the
 * update event, but are mostly handed on as undefined when traits are set.
 */
import { use } from 'react';

import type { LearningPath, YearlyProgress } from '@/api/learningPath/types';
import type { FormQuestion, QuestionAnswer, Survey } from '@/api/surveys/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { PILLAR_TYPES } from '@/defines';
import { EVENTS, TRAITS } from '@/providers/AnalyticsProvider/defines';

/**
 * Pairs each yearly value with the trait that stores it. `satisfies` makes the type check fail if
 * `YearlyProgress` gains a key that has no trait here, and still keeps the exact type of each
 * function for the calls further down.
 */
const yearly = {
  previousPillarStrong: TRAITS.previous_pillar_strong,
  previousPillarWeak: TRAITS.previous_pillar_weak,
  previousBgPillar: TRAITS.previous_bg_pillar,
  previousBgGoal: TRAITS.previous_bg_goal,
  previousBgICanAchieve: TRAITS.previous_bg_i_can_achieve,
  latestBgTrend: TRAITS.latest_bg_trend,
} satisfies Record<keyof YearlyProgress, unknown>;

/** Reports a finished survey and the path that came of it. */
export function useLearningPathAnalysisForAnalytics(survey: Survey) {
  const { sendEvent, setUserProperty } = use(AnalyticsContext);
  // Spread first into each event, so a field listed later would win over one of the same name.
  const names = { surveyIdentifier: survey.id, surveyName: survey.name, surveyType: survey.type };

  return {
    sendSurveyDoneEvent(path: LearningPath) {
      // `path.results` belongs to the survey type named on the path. For another type the results
      // are looked up under their own key: a survey of type `a` reads `results-a`.
      const results = survey.type === path.surveyType ? path.results : path[`results-${survey.type}`];
      // Without results there are no pillars to read, so the event is left out altogether.
      if (!results) return;
      // A pillar may be missing from the results, and its expertise is then sent as undefined.
      const { emotional, financial, intellectual, physical, relationship } = results.pillars;
      void sendEvent(
        EVENTS.survey_done({
          ...names,
          expertiseEmotional: emotional?.expertiseType,
          expertiseFinancial: financial?.expertiseType,
          expertiseIntellectual: intellectual?.expertiseType,
          expertisePhysical: physical?.expertiseType,
          expertiseRelationship: relationship?.expertiseType,
          lpIdentifier: path.id,
          nextSurveyDate: path.nextSurveyDate,
          nextSurveyType: path.nextSurveyType,
        }),
      );
    },

    sendSurveyAnswerEvents({ key, extraData, responses }: FormQuestion, answer: QuestionAnswer) {
      void sendEvent(
        EVENTS.survey_answer({
          ...names,
          questionKey: key,
          questionPillar: extraData?.pillar,
          responseKey: answer.responseKey,
          responseText: answer.display,
          responseUnitSaved: answer.measurementUnit?.savedAs,
          responseValue: answer.data,
        }),
      );
      // The answer only knows the key of its response, so the response is searched for in the
      // question. If it has a `profileKey`, the answer is stored as a trait of that name too, with
      // an empty text when there is no data. Without a match or a `profileKey` only the event goes
      // out.
      const trait = responses?.find((response) => response.key === answer.responseKey)?.profileKey;
      if (trait) setUserProperty({ name: trait, value: answer.data ?? '' });
    },

    // Missing texts become empty and missing numbers become 0. The yearly values are spread in
    // before the fields of the path, and a path without them simply adds none.
    sendLearningPathUpdateEvent(path: LearningPath) {
      const { results } = path;
      void sendEvent(
        EVENTS.lp_update({
          ...names,
          ...path.yearlyProgress,
          lpIdentifier: path.id,
          lpDisplayName: path.displayName,
          durationDisplay: path.durationDisplay ?? '',
          startDate: path.startDate ?? 0,
          endDate: path.endDate ?? 0,
          updateType: path.updateStatus,
          visibleCollectionIds: path.collections,
          pillarStrong: results?.strongPillar ?? '',
          pillarWeak: results?.weakPillar ?? '',
          bgPillar: results?.bigGoal?.pillarType ?? '',
          bgGoal: results?.bigGoal?.goal ?? '',
          bgDescription: results?.bigGoal?.description ?? '',
          bgICanAchieve: results?.bigGoal?.pillarSetGoal?.description ?? '',
          expertiseEmotional: path['expertise-emotional'] ?? '',
          expertiseFinancial: path['expertise-financial'] ?? '',
          expertiseIntellectual: path['expertise-intellectual'] ?? '',
          expertisePhysical: path['expertise-physical'] ?? '',
          expertiseRelationship: path['expertise-relationship'] ?? '',
          xpEmotional: path['xp-emotional'] ?? 0,
          xpFinancial: path['xp-financial'] ?? 0,
          xpIntellectual: path['xp-intellectual'] ?? 0,
          xpPhysical: path['xp-physical'] ?? 0,
          xpRelationship: path['xp-relationship'] ?? 0,
        }),
      );
    },

    setLearningPathUserProperties(path: LearningPath) {
      // The default lets the loop at the end read keys even when the path has no yearly values.
      const { results, yearlyProgress = {} } = path;
      setUserProperty(TRAITS.lp_display_name(path.displayName));
      setUserProperty(TRAITS.pillar_strong(results?.strongPillar));
      setUserProperty(TRAITS.pillar_weak(results?.weakPillar));
      // The names are put together from the pillar: `physical` reads `expertise-physical` and
      // `xp-physical`, and writes `expertise_physical` and `xp_physical`. A new pillar therefore
      // needs both traits.
      for (const pillar of PILLAR_TYPES) {
        setUserProperty(TRAITS[`expertise_${pillar}`](path[`expertise-${pillar}`]));
        setUserProperty(TRAITS[`xp_${pillar}`](path[`xp-${pillar}`]));
      }
      setUserProperty(TRAITS.bg_pillar(results?.bigGoal?.pillarType));
      setUserProperty(TRAITS.bg_goal(results?.bigGoal?.goal));
      setUserProperty(TRAITS.bg_description(results?.bigGoal?.description ?? 'No description'));
      setUserProperty(TRAITS.bg_i_can_achieve(results?.bigGoal?.pillarSetGoal?.description));
      // An empty or missing yearly value is passed over, so this call leaves the trait as it was.
      // The cast is needed because `Object.keys` returns plain strings.
      for (const key of Object.keys(yearly) as (keyof YearlyProgress)[])
        if (yearlyProgress[key]) setUserProperty(yearly[key](yearlyProgress[key]));
    },
  };
}
