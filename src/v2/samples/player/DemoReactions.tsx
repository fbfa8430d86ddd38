/*
 * Keeps the pressed reactions in an array and lets the buttons read it: a press adds a missing
 * reaction or filters out a present one, so none is listed twice.
 */
import { useState } from 'react';

import type { Reaction } from '@/defines';
import { ReactionButtons } from '@/v2/player/ReactionButtons';

/** Each is on or off by itself, and nothing is stored. */
export function DemoReactions() {
  const [selected, setSelected] = useState<Reaction[]>([]);
  return (
    <ReactionButtons
      isVideo={false}
      isSelected={(reaction) => selected.includes(reaction)}
      onPress={(reaction) =>
        setSelected(
          selected.includes(reaction)
            ? selected.filter((other) => other !== reaction)
            : [...selected, reaction],
        )
      }
    />
  );
}
