/*
 * Rules that check survey data for shape, built from the shared `schemaRules`. They nest from the
 * inside out: responses sit in questions, and questions sit in a question page, while a break
 * screen stands on its own. Each schema is read as soon as the next one is built, so an inner one
 * must be declared before the one that uses it.
 */
import {
  FORM_INFO_SCREEN_TYPE,
  QUESTION_RESPONSE_MEASUREMENT_UNITS,
  QUESTION_RESPONSE_TYPE,
} from '@/api/journal/constants';
import { schemaRules, type RecordSchema } from '@/utils/validation';

const {
  stringRequired,
  stringOptionalNullable,
  numberRequired,
  numberOptionalNullable,
  booleanOptionalNullable,
  arrayRequiredOf,
  arrayOptionalNullableOf,
  stringRequiredOneOf,
  record,
  recordNullable,
} = schemaRules;

/**
 * One rule for the units on offer and for `savedAs`, so both accept the same list.
 */
const unit = stringRequiredOneOf(QUESTION_RESPONSE_MEASUREMENT_UNITS);
/**
 * Shared by question pages and break screens: a change here reaches both.
 */
const card = recordNullable({ display5Stars: booleanOptionalNullable });
const callToAction = recordNullable({ text: stringOptionalNullable, color: stringOptionalNullable });

/**
 * Of a section this asks just for a `type`; the content of its pages has its own schemas below.
 * Times are numbers here, whereas `Survey` holds them as `Date`.
 */
export const SurveySchema: RecordSchema = {
  id: stringRequired,
  name: stringRequired,
  type: stringRequired,
  duration: numberRequired,
  sections: arrayRequiredOf(record({ type: stringRequired })),
  startedAt: numberOptionalNullable,
  completedAt: numberOptionalNullable,
};

/**
 * `value` is what a chosen unit is matched by and `displayedAs` is the text put behind the amount,
 * so neither can stand in for the other.
 */
export const FormQuestionResponseSchema: RecordSchema = {
  key: stringRequired,
  type: stringRequiredOneOf(QUESTION_RESPONSE_TYPE),
  measurementUnit: record({
    units: arrayRequiredOf(record({ value: unit, displayedAs: stringRequired })),
    savedAs: unit,
  }),
  options: arrayOptionalNullableOf(record({ value: stringRequired, text: stringRequired })),
  description: stringOptionalNullable,
  placeholder: stringOptionalNullable,
  maxTextLength: numberOptionalNullable,
  minDescription: stringOptionalNullable,
  maxDescription: stringOptionalNullable,
  profileKey: stringOptionalNullable,
};

/**
 * Here `type` may be any string, while the type of a response must be a listed one.
 */
export const FormQuestionSchema: RecordSchema = {
  key: stringRequired,
  type: stringRequired,
  text: stringRequired,
  presentationText: stringOptionalNullable,
  extraData: recordNullable({
    quoteText: stringOptionalNullable,
    quoteAuthor: stringOptionalNullable,
    pillar: stringOptionalNullable,
    highlightedText: stringOptionalNullable,
  }),
  responses: arrayOptionalNullableOf(record(FormQuestionResponseSchema)),
  hide: booleanOptionalNullable,
};

export const SurveyPageDataSchema: RecordSchema = {
  questions: arrayRequiredOf(record(FormQuestionSchema)),
  title: stringOptionalNullable,
  presentationText: stringOptionalNullable,
  presentationHighlightedText: stringOptionalNullable,
  footerText: stringOptionalNullable,
  showAsCard: card,
  highlightedText: stringOptionalNullable,
  callToActionButton: callToAction,
};

/**
 * An item in `listItems` can't do without `text`, though the list itself may be missing.
 */
export const SurveyBreakScreenSchema: RecordSchema = {
  key: stringRequired,
  type: stringRequiredOneOf(FORM_INFO_SCREEN_TYPE),
  text: stringRequired,
  showKeloIcon: booleanOptionalNullable,
  presentationText: stringOptionalNullable,
  presentationHighlightedText: stringOptionalNullable,
  footerText: stringOptionalNullable,
  showAsCard: card,
  body: stringOptionalNullable,
  showBody: booleanOptionalNullable,
  listItems: arrayOptionalNullableOf(
    record({
      text: stringRequired,
      iconPath: stringOptionalNullable,
      highlightedText: stringOptionalNullable,
      footerText: stringOptionalNullable,
      display5Stars: booleanOptionalNullable,
    }),
  ),
  highlightedText: stringOptionalNullable,
  callToActionButton: callToAction,
};
