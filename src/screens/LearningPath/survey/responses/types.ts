import type { FormQuestionResponse, MeasurementUnitChoice, QuestionAnswer } from '@/api/surveys/types';
import type { AccessoryRecord } from '@/components/form/useProjectAccessoryView';

/**
 * Either an answer, or a newly chosen unit, which then holds for all amounts of the page that are stored in the same
 * one.
 */
export type ResponseReport =
  | { answer: QuestionAnswer; newMeasurementUnitForAllAnswers?: undefined }
  | { answer?: undefined; newMeasurementUnitForAllAnswers: MeasurementUnitChoice };

export type ResponseProps = {
  response: FormQuestionResponse;
  answer?: QuestionAnswer;
  onQuestionResponse: (report: ResponseReport) => void;
};

export type FieldProps = {
  /** Names the field: unlike that of any other question. */
  field: string;
  /** Read aloud with the field. */
  label: string;
  accessory: AccessoryRecord;
};
