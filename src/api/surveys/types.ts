export type MeasurementUnitChoice = { chosen: string; savedAs: string; displayedAs: string };

/** What a member answered to one response of a question. */
export type QuestionAnswer = { data?: any; display?: string; measurementUnit?: MeasurementUnitChoice | null };

/** Question key to response key to answer. */
export type QuestionAnswers = Record<string, Record<string, QuestionAnswer>>;

export type FormQuestionResponse = {
  key: string;
  type: string;
  options?: { value: string; text: string }[];
  placeholder?: string | null;
  description?: string | null;
  [key: string]: any;
};

export type FormQuestion = {
  key: string;
  type: string;
  text: string;
  presentationText?: string | null;
  extraData?: any;
  responses: FormQuestionResponse[];
  [key: string]: any;
};

export type SurveyPage = { type: 'question' | 'breakScreen'; data: any; [key: string]: any };

export type SurveySection = { type?: string; title?: string; pages: SurveyPage[] };

export type Survey = {
  id: string;
  name: string;
  type: string;
  sections: SurveySection[];
  answers: QuestionAnswers;
  startedAt?: any;
  completedAt?: any;
  [key: string]: any;
};
