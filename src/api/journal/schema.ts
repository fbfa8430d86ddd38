/*
 * Holds the rules that raw journal answers must meet before the parser casts them to its types.
 * The schemas check the sections of a day, the list of items that a day comes in, and the
 * calendar's map of days.
 */
import {
  isFilled,
  isRecord,
  type RecordSchema,
  type Rule,
  schemaRules,
  ValidationFailure,
} from '@/utils/validation';
import { QUESTION_TYPE } from './constants';

const { stringRequired, arrayRequiredOf, arrayOptionalNullableOf, record } = schemaRules;

/** A reflection is made of its quote. */
const quoteInfo: Rule = (value, at, question) => {
  // Looks at the whole question, since only its type tells whether a quote is needed. Questions of
  // other types pass with any `extraData` or none.
  if (question.type === 'reflection' && !(isRecord(value) && isFilled(value.quoteText)))
    throw new ValidationFailure(`${at}: quote info is not valid`);
};

/**
 * Only the key of a response is checked. Its type is left to `markUnknown` in the parser, which
 * marks one response where a rule here would empty the section.
 */
const DailyJournalQuestionSchema: RecordSchema = {
  key: stringRequired,
  type: schemaRules.stringRequiredOneOf(QUESTION_TYPE),
  text: stringRequired,
  extraData: quoteInfo,
  responses: arrayRequiredOf(record({ key: stringRequired })),
};

export const JournalAndReflectionDataSchema: RecordSchema = {
  questions: arrayOptionalNullableOf(record(DailyJournalQuestionSchema)),
};

/**
 * A new type of item must be added here as well as in `processJournalTabData`, or days that
 * contain it are rejected.
 */
export const JournalBackendInfoSchema: RecordSchema = {
  data: arrayRequiredOf(
    record({
      type: schemaRules.stringRequiredOneOf(['journal', 'reflection', 'dailyKelo', 'notes']),
    }),
  ),
};

/** Every member of the map is a day. */
export const JournalCalendarOverviewSchema: RecordSchema = {
  days: schemaRules.dynamicObjectKeysRequired(
    record({
      hasNote: schemaRules.booleanRequired,
      hasReflection: schemaRules.booleanRequired,
      hasJournal: schemaRules.booleanRequired,
      hasSession: schemaRules.booleanOptionalNullable,
    }),
  ),
};
