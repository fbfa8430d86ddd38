/*
 * Describes the shape a stored growth path must have before the parser converts it. Small rules
 * made from the shared lists of pillars, expertises and units are combined into one nested schema,
 * and two spreads add a field for each pillar type. Nothing is checked here: the rules wait for a
 * validator to apply them to a record.
 */
import { QUESTION_RESPONSE_MEASUREMENT_UNITS } from '@/api/journal/constants';
import {
  PILLAR_DISPLAYED_EXPERTISES,
  PILLAR_DISPLAYED_TYPES,
  PILLAR_EXPERTISES,
  PILLAR_TYPES,
} from '@/defines';
import { schemaRules, type RecordSchema, type Rule } from '@/utils/validation';
import { BIG_GOAL_TARGET_TYPE, UPDATE_STATUS_TYPE } from './types';

const {
  stringRequired,
  stringOptionalNullable,
  numberRequired,
  numberOptionalNullable,
  arrayRequiredOf,
  arrayOptionalNullableOf,
  stringRequiredOneOf,
  dynamicObjectKeysRequired,
  record,
  recordNullable,
} = schemaRules;

const texts = arrayRequiredOf(stringRequired);
/**
 * For the stored names of pillars. Displayed names are checked apart, against
 * `PILLAR_DISPLAYED_TYPES`.
 */
const pillar = stringRequiredOneOf(PILLAR_TYPES);
const expertise = stringRequiredOneOf(PILLAR_EXPERTISES);
const unit = stringRequiredOneOf(QUESTION_RESPONSE_MEASUREMENT_UNITS);

/**
 * Gives every pillar type the same rule under a prefixed name: a type `x` with the prefix `xp`
 * becomes the field `xp-x`. The prefixes must match the keys of `PillarFigures` in the types. A
 * type added to `PILLAR_TYPES` also adds its fields to what a stored path is checked for.
 */
const forEachPillar = (prefix: string, rule: Rule): RecordSchema =>
  Object.fromEntries(PILLAR_TYPES.map((type) => [`${prefix}-${type}`, rule]));

/**
 * `chosen` and `savedAs` draw on the same list of units, while `displayedAs` may be any text that
 * passes `stringRequired`.
 */
export const BigGoalAnswerSchema: RecordSchema = {
  responseKey: stringRequired,
  data: stringRequired,
  displayText: stringOptionalNullable,
  measurementUnit: recordNullable({ chosen: unit, savedAs: unit, displayedAs: stringRequired }),
};

/**
 * Times are numbers here because the check runs before the parser makes dates of them.
 * `yearlyProgress`, `availableCollections` and the `results-…` and `template-…` entries of later
 * surveys have no rule, so a path that passes tells nothing about their shape.
 */
export const LearningPathSchema: RecordSchema = {
  collections: texts,
  completedAt: numberOptionalNullable,
  completedNextSurveys: texts,
  displayName: stringRequired,
  durationDisplay: stringRequired,
  endDate: numberRequired,
  ...forEachPillar('expertise', expertise),
  finishedCollections: arrayOptionalNullableOf(stringRequired),
  id: stringRequired,
  index: numberRequired,
  nextSurveyDate: numberOptionalNullable,
  nextSurveyId: stringOptionalNullable,
  nextSurveyType: stringOptionalNullable,
  nextSurveys: texts,
  nextYearPrefilled: arrayOptionalNullableOf(stringRequired),
  nextYearSurvey: stringOptionalNullable,
  progress: numberRequired,
  progressPercentage: numberRequired,
  progressTotal: numberRequired,
  results: record({
    surveyType: stringRequired,
    surveyId: stringRequired,
    strongPillar: pillar,
    weakPillar: pillar,
    supportPillar: pillar,
    pillars: dynamicObjectKeysRequired(
      record({
        pillarDisplayName: stringRequiredOneOf(PILLAR_DISPLAYED_TYPES),
        pillarType: pillar,
        expertiseDisplayName: stringRequiredOneOf(PILLAR_DISPLAYED_EXPERTISES),
        expertiseType: expertise,
        score: numberRequired,
        xp: numberRequired,
      }),
    ),
    bigGoal: record({
      pillarName: stringRequiredOneOf(PILLAR_DISPLAYED_TYPES),
      pillarType: pillar,
      goal: stringRequired,
      description: stringRequired,
      pillarSetGoal: record({
        description: stringRequired,
        target: stringRequiredOneOf(BIG_GOAL_TARGET_TYPE),
      }),
      answers: dynamicObjectKeysRequired(record(BigGoalAnswerSchema)),
    }),
  }),
  startDate: numberRequired,
  surveyType: stringRequired,
  template: record({
    recommendedCollections: texts,
    id: stringRequired,
    name: stringRequired,
    type: stringRequired,
    duration: numberRequired,
    scoreWeight: numberRequired,
    recommendedItemsCount: numberRequired,
    xpMultiplier: numberRequired,
    xpMaximum: numberRequired,
    scoreMaximum: numberRequired,
  }),
  updateStatus: stringRequiredOneOf(UPDATE_STATUS_TYPE),
  ...forEachPillar('xp', numberRequired),
};
