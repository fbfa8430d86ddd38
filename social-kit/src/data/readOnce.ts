import type { SocialError } from 'social-client/SocialError';
import type { One, Release } from 'social-client/types';

import { MEMBER_CHANGED } from '../store/memberChange';

/**
 * Makes a question for `useOne` out of a read whose answer doesn't change: names of categories, a post's pictures.
 * Each thing is read once; what failed is read again.
 */
export function readOnce<Args, T>(read: (args: Args) => Promise<T>) {
  const answers = new Map<string, Promise<T>>();
  MEMBER_CHANGED.listen(() => answers.clear());

  return (args: Args, callback: One<T>): Release => {
    const key = JSON.stringify(args);
    let isWanted = true;
    const tell: One<T> = (delivery) => isWanted && callback(delivery);
    let answer = answers.get(key);
    if (!answer) answers.set(key, (answer = read(args)));
    answer.then(
      (data) => tell({ data, loading: false }),
      (error: SocialError) => {
        answers.delete(key);
        tell({ loading: false, error });
      },
    );
    return () => {
      isWanted = false;
    };
  };
}
