/*
 * Shows the poll after the vote: the question, the bars with the member's own answer, then a row
 * for replaying and the discussion where the caller provides them. It only draws what it is given,
 * and all taps go back through the callbacks.
 */
import { StyleSheet, Text } from 'react-native';

import type { PollResults } from '@/api/lessonPolls';
import type { DailySessionPost } from '@/api/rozad/getDailySessionPost';
import { BalancedText } from '@/device/text/BalancedText';
import { STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { DailySessionReplayRow } from './DailySessionReplayRow';
import { MemberCount } from './MemberCount';
import { PollCard } from './PollCard';
import { PollResultBars } from './PollResultBars';
import { pollStyles } from './pollStyles';
import { SessionPostCard } from './SessionPostCard';

type Props = {
  results: PollResults;
  /**
   * Without a post the whole discussion part is left out, and the two callbacks for it go unused.
   */
  post?: DailySessionPost;
  answeredOptionIndex?: number;
  /**
   * The replay row appears only when this is given, so leaving it out hides the row instead of
   * disabling it.
   */
  onReplay?: () => void;
  onViewDiscussion: () => void;
  onReplyInThread: () => void;
};

export const DailyPollResultsCard = ({
  results,
  post,
  answeredOptionIndex,
  onReplay,
  onViewDiscussion,
  onReplyInThread,
}: Props) => (
  <PollCard style={styles.card}>
    <Text style={pollStyles.eyebrow}>{"Here's where the room stands"}</Text>
    <MemberCount total={results.total} />
    <BalancedText style={pollStyles.question}>{results.question}</BalancedText>
    <PollResultBars results={results} answeredOptionIndex={answeredOptionIndex} among="the room" />
    {onReplay && <DailySessionReplayRow onPress={onReplay} />}
    {post && (
      <>
        <Text style={[pollStyles.eyebrow, styles.network]}>Network discussion</Text>
        <SessionPostCard
          post={post}
          isOverlay
          onViewDiscussion={onViewDiscussion}
          onReplyInThread={onReplyInThread}
        />
      </>
    )}
  </PollCard>
);

const styles = StyleSheet.create({
  // On the home this card comes first, and the header floats over it: its content begins lower.
  card: { gap: 6, paddingTop: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE + 35 },
  network: { marginTop: 18, marginBottom: 4 },
});
