import { getPollResults, submitPollAnswer, type PollResults } from '@/api/lessonPolls';
import type { LessonPoll } from '@/api/lessons/types';
import { onMemberChange } from '@/services/auth';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';

/** The member's votes since the start. They hold over what the backend says, which may be older. */
const given = new Map<string, { optionIndex: number }>();

const withOptimisticVote = (results: PollResults | undefined, optionIndex: number) => {
  if (!results) return undefined;
  const counts = [...results.counts];
  counts[optionIndex] = (counts[optionIndex] ?? 0) + 1;
  return { ...results, counts, total: results.total + 1 };
};

export type PollState = {
  results?: PollResults;
  answeredOptionIndex?: number;
  isLoading?: boolean;
  isSubmitting?: boolean;
  /** The option that waits for its answer, while there are no results to show it in. */
  submittingOptionIndex?: number;
};

/** A card that comes back into view within this time asks for nothing. */
const FRESH_MS = 60_000;

const store = createStore<Record<string, PollState | undefined>>({});
const asked = new Map<string, number>();
const seeds = new Map<string, string>();
/** Grows with every change of member: what was asked for before it is dropped. */
let era = 0;

const stateOf = (lessonId: string): PollState => store.get()[lessonId] ?? {};
const change = (lessonId: string, fields: PollState) =>
  store.set({ [lessonId]: { ...stateOf(lessonId), ...fields } });

onMemberChange(() => {
  era += 1;
  given.clear();
  asked.clear();
  seeds.clear();
  store.set((polls) => Object.fromEntries(Object.keys(polls).map((lessonId) => [lessonId, undefined])));
});

function answerIn({ myOptionIndex }: PollResults, lessonId: string) {
  const held = stateOf(lessonId);
  if (held.isSubmitting || myOptionIndex === undefined) return held.answeredOptionIndex;
  return given.get(lessonId)?.optionIndex ?? myOptionIndex ?? undefined;
}

const apply = (lessonId: string, results: PollResults) =>
  change(lessonId, { results, answeredOptionIndex: answerIn(results, lessonId) });

async function load(lessonId: string) {
  const begun = era;
  asked.set(lessonId, clock.now());
  change(lessonId, { isLoading: true });
  const vote = given.get(lessonId);
  const results = await getPollResults(lessonId);
  if (era !== begun) return;
  // The member has voted meanwhile, and the answer to that vote is newer.
  const isOvertaken = given.get(lessonId) !== vote;
  if (!results) asked.delete(lessonId);
  else if (!isOvertaken) apply(lessonId, results);
  change(lessonId, { isLoading: false });
}

/**
 * The polls of all lessons, the same on every screen. A vote is counted at once, and taken back when the backend
 * refuses it.
 */
export const lessonPolls = {
  store,
  load,
  /** Call it when a card comes into view. */
  async loadUnlessFresh(lessonId: string) {
    if (clock.now() - (asked.get(lessonId) ?? -Infinity) >= FRESH_MS) await load(lessonId);
  },
  /** Takes the poll that came with its lesson, so that it needn't be asked for. */
  async seed(lessonId: string, poll: LessonPoll) {
    const { question = '', options = [], counts = [], total = 0, myOptionIndex } = poll;
    const seed = JSON.stringify([total, counts, myOptionIndex]);
    if (seeds.get(lessonId) === seed) return;
    seeds.set(lessonId, seed);
    asked.set(lessonId, clock.now());
    // The caller may be in the middle of a drawing, when React allows no change of state.
    await Promise.resolve();
    apply(lessonId, { question, options, counts, total, myOptionIndex });
  },
  /** False for a vote that was refused. A second one during the first is left out. */
  async vote(lessonId: string, optionIndex: number) {
    const before = stateOf(lessonId);
    if (before.isSubmitting) return true;
    const begun = era;
    const shown = withOptimisticVote(before.results, optionIndex);
    change(lessonId, {
      isSubmitting: true,
      ...(shown
        ? { results: shown, answeredOptionIndex: optionIndex }
        : { submittingOptionIndex: optionIndex }),
    });
    const results = await submitPollAnswer(lessonId, optionIndex);
    if (era !== begun) return true;
    const { results: former, answeredOptionIndex } = before;
    // The first vote counts. It may have been given on another device.
    const counted = results?.myOptionIndex ?? optionIndex;
    change(lessonId, {
      isSubmitting: false,
      submittingOptionIndex: undefined,
      ...(results ? { results, answeredOptionIndex: counted } : { results: former, answeredOptionIndex }),
    });
    if (!results) return false;
    given.set(lessonId, { optionIndex: counted });
    requestLevelRefresh();
    return true;
  },
};
