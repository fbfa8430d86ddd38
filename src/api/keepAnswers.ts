import { onMemberChange } from '@/services/auth';
import { clock } from '@/utils/clock';
import { isProjectError } from '@/utils/errors';

type Kept<R> = { answer: Promise<R>; until: number };

const isEmpty = (answer: unknown) => answer == null || (Array.isArray(answer) && !answer.length);

/**
 * Lets callers with the same arguments share a request, and its answer for a while after it. Errors and empty
 * answers are not kept, and nothing outlives the member who asked.
 */
export function keepAnswers<A extends unknown[], R>(ask: (...args: A) => Promise<R>, keptFor: number) {
  const held = new Map<string, Kept<R>>();
  onMemberChange(() => held.clear());

  return function askOnce(...args: A): Promise<R> {
    // Whoever hands over a function wants it called.
    if (args.some((each) => typeof each === 'function')) return ask(...args);
    const key = JSON.stringify(args);
    const known = held.get(key);
    if (known && clock.now() < known.until) return known.answer;

    const kept: Kept<R> = { answer: ask(...args), until: Infinity };
    const settle = (isKept: boolean) => {
      if (isKept) kept.until = clock.now() + keptFor;
      else if (held.get(key) === kept) held.delete(key);
    };
    held.set(key, kept);
    void kept.answer.then(
      (answer) => settle(!isProjectError(answer) && !isEmpty(answer)),
      () => settle(false),
    );
    return kept.answer;
  };
}
