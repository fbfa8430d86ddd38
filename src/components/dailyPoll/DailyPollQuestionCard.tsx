/*
 * Lays out the open question of the day with the number of members and the options to choose from.
 * It holds no state: the choice goes to the caller.
 */
import { Text, View } from 'react-native';

import type { PollResults } from '@/api/lessonPolls';
import { BalancedText } from '@/device/text/BalancedText';
import { MemberCount } from './MemberCount';
import { PollCard } from './PollCard';
import { PollOptions } from './PollOptions';
import { pollStyles as styles } from './pollStyles';

type Props = {
  results: PollResults;
  onSelectOption: (index: number) => void;
  /**
   * Goes on to `PollOptions` together with `onSelectOption`, through the rest of the props.
   */
  submittingOptionIndex?: number;
};

export const DailyPollQuestionCard = ({ results, ...choice }: Props) => (
  <PollCard>
    <View style={styles.top}>
      <Text style={styles.eyebrow}>{"Today's question"}</Text>
      <MemberCount total={results.total} />
    </View>
    <BalancedText style={styles.question}>{results.question}</BalancedText>
    <PollOptions options={results.options} {...choice} />
  </PollCard>
);
