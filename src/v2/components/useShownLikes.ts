import { use, useEffect, useRef, useState } from 'react';

import { ShellContext } from '@/contexts/ShellContext';
import { toggleCommentLike, type RealComment } from '@/v2/lib/rozadComments';

/** So long the tapped like is shown. By then the network's own count has come. */
const KEPT_MS = 2000;

type Shown = Pick<RealComment, 'likes' | 'likedByMe'>;

/** A comment's likes, changed at the tap. A refused like is taken back and told. */
export function useShownLikes(comment: RealComment) {
  const { say } = use(ShellContext);
  const [tapped, setTapped] = useState<Shown>();
  const latest = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const shown = tapped && tapped.likedByMe !== comment.likedByMe ? tapped : comment;

  async function toggle() {
    const { likedByMe, likes } = shown;
    const request = (latest.current += 1);
    clearTimeout(timer.current);
    setTapped({ likedByMe: !likedByMe, likes: likedByMe ? Math.max(0, likes - 1) : likes + 1 });
    const isDone = await toggleCommentLike(comment.id, likedByMe);
    if (!isDone) say('Could not update your like. Please try again.');
    if (latest.current !== request) return;
    if (isDone) timer.current = setTimeout(() => setTapped(undefined), KEPT_MS);
    else setTapped(undefined);
  }
  return { likes: shown.likes, likedByMe: shown.likedByMe, toggle };
}
