import { unsaved } from '@/api/unsaved';

/** One answer on its way to the day's document. */
export type Answer = {
  questionType: string;
  dayId: string;
  questionKey: string;
  responseKey: string;
  data: string | null;
  /** Its text may have several lines. */
  isLong?: boolean;
};

/** An answer that the backend doesn't have. */
export type UnsavedAnswer = Answer & {
  /** What the backend had in its place when it was written. */
  before?: string | null;
  isRefused?: boolean;
};

const placeOf = ({ questionType, dayId, questionKey, responseKey }: Answer) =>
  [questionType === 'journal', dayId, questionKey, responseKey].join('/');

const store = unsaved<UnsavedAnswer>('answers');

export const unsavedAnswers = {
  get: (memberId: string, answer: Answer) => store.get(memberId, placeOf(answer)),
  all: store.all,
  keep: (memberId: string, answer: UnsavedAnswer) => store.keep(memberId, placeOf(answer), answer),
  forget: (memberId: string, answer: Answer) => store.forget(memberId, placeOf(answer)),
};
