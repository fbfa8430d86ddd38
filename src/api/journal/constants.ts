/** What surveys and the journal share. */
export const QUESTION_TYPE = ['journal', 'reflection', 'userPersona', 'pillarSurvey', 'bigGoal'] as const;

export const QUESTION_RESPONSE_TYPE = [
  'numberedText',
  'freeText',
  'radio',
  'inlineRadio',
  'numbersPickerWithout7',
] as const;

export const FORM_INFO_SCREEN_TYPE = ['breakScreen', 'error'] as const;

export const QUESTION_RESPONSE_MEASUREMENT_UNITS = ['kg', 'lbs', 'dollar'] as const;
/**
 * Derived from the list, so a unit added there joins the type by itself. Now it is 'kg' | 'lbs' |
 * 'dollar'.
 */
export type MeasurementUnit = (typeof QUESTION_RESPONSE_MEASUREMENT_UNITS)[number];
