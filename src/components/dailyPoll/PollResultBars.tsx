import { Text } from 'react-native';

import type { PollResults } from '@/api/lessonPolls';
import { getPollOptionPercentage } from '@/api/lessonPolls/getPollOptionPercentage';
import { PollResultBar } from './PollResultBar';
import { pollStyles as styles } from './pollStyles';

type Props = {
  results: PollResults;
  answeredOptionIndex?: number;
  /** Who the member is compared with: "the room". */
  among: string;
};

/** The result of a poll, and how many members chose the same as this one. */
export function PollResultBars({ results, answeredOptionIndex, among }: Props) {
  const share = (index: number) => getPollOptionPercentage(results.counts, index, results.total);
  return (
    <>
      {results.options.map((option, index) => (
        <PollResultBar
          key={index}
          label={option}
          percentage={share(index)}
          isSelected={index === answeredOptionIndex}
        />
      ))}
      {answeredOptionIndex !== undefined && (
        <Text
          style={styles.same}
        >{`${share(answeredOptionIndex)}% of ${among} chose the same position`}</Text>
      )}
    </>
  );
}
