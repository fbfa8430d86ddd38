import { useState } from 'react';

import type { SessionCardModel } from '@/v2/models';

export type CardFaceName = 'poll' | 'takes' | 'comments';

const hasFace = ({ poll, takes }: SessionCardModel, face: CardFaceName) =>
  face === 'comments' || (face === 'poll' ? poll.opts.length > 0 : takes.length > 0);

/** The second card of a list opens on its poll, the third on its takeaways. */
function initialFace(card: SessionCardModel, index: number): CardFaceName | undefined {
  const face = index === 1 ? 'poll' : index === 2 ? 'takes' : undefined;
  return face && hasFace(card, face) ? face : undefined;
}

/** Which face of a card is open. Faces that were open once are kept, with what was done on them. */
export function useCardFaces(card: SessionCardModel, index: number, forcedFace?: CardFaceName) {
  const [state, setState] = useState(() => {
    const open = forcedFace ?? initialFace(card, index);
    return {
      open,
      /** Also while it turns away. */
      shown: open,
      made: open ? [open] : [],
      closings: { poll: 0, takes: 0, comments: 0 },
    };
  });

  return {
    ...state,
    has: (face: CardFaceName) => hasFace(card, face),
    show: (face: CardFaceName) =>
      setState(({ made, closings }) => ({
        open: face,
        shown: face,
        made: made.includes(face) ? made : [...made, face],
        closings,
      })),
    close: () =>
      setState((before) => {
        if (!before.open) return before;
        const closings = { ...before.closings, [before.open]: before.closings[before.open] + 1 };
        return { ...before, open: undefined, closings };
      }),
  };
}
