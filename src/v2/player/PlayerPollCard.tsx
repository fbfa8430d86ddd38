/*
 * Connects a lesson's poll results to `PollView`: the results are converted to the summary it
 * draws, the answered index becomes `chosen`, and a choice goes to `onSubmit`.
 */
import type { PollResults } from '@/api/lessonPolls';
import { pollResultsToMock } from '@/v2/lib/sessionCards';
import { PollView } from './PollView';

type Props = {
  results: PollResults;
  answeredOptionIndex?: number;
  isSubmitting: boolean;
  onSubmit: (optionIndex: number) => void;
};

/** The lesson's poll. */
export const PlayerPollCard = ({ results, answeredOptionIndex, isSubmitting, onSubmit }: Props) => (
  <PollView
    poll={pollResultsToMock(results)}
    chosen={answeredOptionIndex}
    isSubmitting={isSubmitting}
    onChoose={onSubmit}
  />
);
