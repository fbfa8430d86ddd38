/*
 * Sets the limits of a poll, tells whether a draft is complete enough, and turns a draft into the
 * fields a poll is created with.
 */
import type { Mentioned } from '../text/mentionSpans';

export const LONGEST_QUESTION = 500;
export const LONGEST_OPTION = 200;
export const MOST_OPTIONS = 10;
export const MOST_DAYS = 30;
const FEWEST_OPTIONS = 2;
const DAY_MS = 86_400_000;

export type PollDraft = Mentioned & {
  options: readonly string[];
  isMultiple: boolean;
  /** After which it closes by itself. */
  days?: number;
};

export const emptyPoll: PollDraft = { text: '', mentions: [], options: [], isMultiple: false };

/** Options after the second may stay empty. */
export const isWholePoll = ({ text, options }: PollDraft) =>
  !!text.trim() &&
  options.length >= FEWEST_OPTIONS &&
  options.slice(0, FEWEST_OPTIONS).every((option) => option.trim());

/**
 * The days become a duration in milliseconds: 3 gives 259,200,000. Without days `closedIn` is
 * null. Mentions aren't part of the result, so the caller has to pass them on separately.
 */
export const toPoll = ({ text, options, isMultiple, days }: PollDraft) => ({
  question: text,
  answerType: isMultiple ? ('multiple' as const) : ('single' as const),
  answers: options.map((data) => ({ data, dataType: 'text' as const })),
  closedIn: days ? days * DAY_MS : null,
});
