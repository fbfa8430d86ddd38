import { useState } from 'react';

import type { SessionCardModel } from '@/v2/lib/sessionCards';

export type CardFaceName = 'poll' | 'takes' | 'comments';

const hasFace = ({ poll, takes }: SessionCardModel, face: CardFaceName) =>
  face === 'comments' || (face === 'poll' ? poll.opts.length > 0 : takes.length > 0);

/** The second card of a list opens on its poll, the third on its takeaways. */
function initialFace(card: SessionCardModel, index: number): CardFaceName | undefined {
  const face = index === 1 ? 'poll' : index === 2 ? 'takes' : undefined;
  return face && hasFace(card, face) ? face : undefined;
}

const startWith = (open: CardFaceName | undefined, round?: number) => ({
  open,
  /** The face that is drawn. It stays the same while the card turns back to its front. */
  shown: open,
  made: open ? [open] : [],
  /** False while the card shows the face that it opened on: its front is drawn when that face closes. */
  hasFront: !open,
  closings: { poll: 0, takes: 0, comments: 0 },
  round,
  startsOpen: !!open,
  isTouched: false,
});

/**
 * Which face of a card is open. Faces that were open once are kept, with what was done on them. In a new round of its
 * list a card that nobody has touched takes the face of its new place.
 */
export function useCardFaces(
  card: SessionCardModel,
  index: number,
  { forcedFace, round }: { forcedFace?: CardFaceName; round?: number },
) {
  const first = () => startWith(forcedFace ?? initialFace(card, index), round);
  const [state, setState] = useState(first);
  if (state.round !== round) setState(state.isTouched ? { ...state, round } : first());

  return {
    ...state,
    has: (face: CardFaceName) => hasFace(card, face),
    touch: () => setState((before) => ({ ...before, isTouched: true })),
    show: (face: CardFaceName) =>
      setState((before) => ({
        ...before,
        isTouched: true,
        open: face,
        shown: face,
        made: before.made.includes(face) ? before.made : [...before.made, face],
      })),
    close: () =>
      setState((before) => {
        if (!before.open) return before;
        const closings = { ...before.closings, [before.open]: before.closings[before.open] + 1 };
        return { ...before, isTouched: true, hasFront: true, open: undefined, closings };
      }),
  };
}
