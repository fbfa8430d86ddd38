import { useState } from 'react';

import { useRefusal } from '../data/useRefusal';

/** After its answer the cloud needs a moment until its live records have the like. */
const SETTLING_MS = 1000;

type Likes = { isLiked: boolean; count: number };

/**
 * A like shows at once, before the cloud has it. What is stored counts again a moment after the answer, or as soon
 * as the cloud refuses.
 */
export function useLike(stored: Likes, write: (isLiked: boolean) => Promise<unknown>) {
  const sayRefused = useRefusal();
  const [pressed, setPressed] = useState<{ isLiked: boolean }>();
  const isLiked = pressed?.isLiked ?? stored.isLiked;
  const change = Number(isLiked) - Number(stored.isLiked);

  async function toggle() {
    const press = { isLiked: !isLiked };
    // If the member has pressed again meanwhile, that press stays.
    const settle = () => setPressed((held) => (held === press ? undefined : held));
    setPressed(press);
    try {
      await write(press.isLiked);
      setTimeout(settle, SETTLING_MS);
    } catch (error) {
      settle();
      sayRefused(error);
    }
  }

  return { isLiked, count: Math.max(stored.count + change, 0), toggle: () => void toggle() };
}
