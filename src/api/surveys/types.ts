import type { MeasurementUnit } from '@/api/journal/constants';

/** `chosen` is the unit in which the member thinks, `savedAs` that of the stored amount. */
export type MeasurementUnitChoice = { chosen: string; savedAs: string; displayedAs: string };

/** What a member answered to one response of a question. `display` is the value as shown, with its unit. */
export type QuestionAnswer = {
  data?: string | number | null;
  display?: string | null;
  measurementUnit?: MeasurementUnitChoice | null;
  /** There in the answers of a parsed question. */
  responseKey?: string;
  /** The typed amount, beside `data` in the unit of storage. */
  convertedData?: string;
};

/** Question key to response key to answer. */
export type QuestionAnswers = Record<string, Record<string, QuestionAnswer>>;

export type FormQuestionResponse = {
  key: string;
  type: string;
  options?: { value: string; text: string }[];
  placeholder?: string | null;
  description?: string | null;
  minDescription?: string | null;
  maxDescription?: string | null;
  maxTextLength?: number | null;
  /** The member's profile takes the answer under this name too. */
  profileKey?: string | null;
  measurementUnit?: {
    units: { value: MeasurementUnit; displayedAs: string }[];
    savedAs: MeasurementUnit;
    /** Unit converted from, to unit converted to, to factor. */
    conversionRatios?: Record<string, Record<string, number>> | null;
  };
};

export type FormQuestion = {
  key: string;
  type: string;
  text: string;
  presentationText?: string | null;
  highlightedText?: string | null;
  extraData?: { quoteText?: string; quoteAuthor?: string; pillar?: string; highlightedText?: string } | null;
  responses?: FormQuestionResponse[];
  answers?: QuestionAnswer[];
  hide?: boolean | null;
};

type CallToAction = { text?: string | null; color?: string | null };
type Card = { display5Stars?: boolean | null };

export type SurveyQuestionPageData = {
  questions: FormQuestion[];
  title?: string | null;
  presentationText?: string | null;
  presentationHighlightedText?: string | null;
  footerText?: string | null;
  highlightedText?: string | null;
  showAsCard?: Card | null;
  callToActionButton?: CallToAction | null;
};

export type SurveyBreakScreenItem = {
  text: string;
  iconPath?: string | null;
  iconUrl?: string;
  highlightedText?: string | null;
  footerText?: string | null;
  display5Stars?: boolean | null;
};

export type SurveyBreakScreenData = {
  key: string;
  type: 'breakScreen' | 'error';
  text: string;
  showKeloIcon?: boolean | null;
  presentationText?: string | null;
  presentationHighlightedText?: string | null;
  footerText?: string | null;
  highlightedText?: string | null;
  body?: string | null;
  showBody?: boolean | null;
  imagePath?: string | null;
  imageUrl?: string;
  listItems?: SurveyBreakScreenItem[];
  showAsCard?: Card | null;
  callToActionButton?: CallToAction | null;
};

type PageContent =
  { type: 'question'; data: SurveyQuestionPageData } | { type: 'breakScreen'; data: SurveyBreakScreenData };
export type DynamicPageContent = { type?: PageContent['type']; data?: PageContent['data'] };

/** A page with a `dynamicContentKey` takes its content from the answer to that response. */
export type SurveyPage = PageContent & {
  dynamicContentKey?: string | null;
  dynamicContent?: Record<string, DynamicPageContent> | null;
  defaultContent?: DynamicPageContent | null;
  /** Placeholders in the page's texts, which answers fill. */
  replaceKeys?: unknown;
};

export type SurveySection = { type: string; title?: string; pages: SurveyPage[] };

export type Survey = {
  id: string;
  name: string;
  type: string;
  duration: number;
  createsLearningPath: boolean;
  sections: SurveySection[];
  answers?: QuestionAnswers;
  startedAt?: Date;
  completedAt?: Date;
  /** The survey can't be shown: nothing else in it may be relied on. */
  hasInvalidStructure?: boolean;
};

export type OnboardingChoice = { value: string; label: string; image?: string; selectedImage?: string };

export type OnboardingChoiceGroup = {
  questionKey?: string;
  responseKey?: string;
  responses: OnboardingChoice[];
};

/** The answer lists of the first onboarding flow; goals by pillar. */
export type OnboardingSurveyData = {
  goals: Record<string, OnboardingChoiceGroup>;
  pillars: OnboardingChoiceGroup;
  famousPeople: OnboardingChoiceGroup;
};
