/*
 * Holds the chosen option as a number, undefined until the first vote, and hands it to `PollView`.
 */
import { useState } from 'react';

import type { PollSummary } from '@/v2/lib/sessionCards';
import { PollView } from '@/v2/player/PollView';

/** The vote stays here. */
export function DemoPollCard({ poll }: { poll: PollSummary }) {
  const [chosen, setChosen] = useState<number>();
  return <PollView poll={poll} chosen={chosen} onChoose={setChosen} />;
}
