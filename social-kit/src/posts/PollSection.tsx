/*
 * Connects a poll's data to its display: `usePoll` supplies the poll, its state and the vote
 * function, and `PollOptionList` shows the answers and calls that function on Submit. The line
 * above tells whether the poll has ended, and the total of votes. Until there is data, a
 * placeholder or a load message stands in its place.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { asLoading } from '@/utils/asLoading';
import { LoadState } from '../elements/LoadState';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { PollOptionList } from './PollOptionList';
import { usePoll } from './usePoll';

/** A poll in a post. Its question is the post's text. */
export const PollSection = memo(function PollSection({ pollId }: { pollId: string }) {
  const styles = useStyles();
  const { data, state, retry, endDays, vote, ...poll } = usePoll(pollId);
  // This asks for the data, not the state, so a poll that is already there stays on screen
  // whatever the state says.
  if (!data) return <LoadState state={state} retry={retry} what="the poll" waiting={<Waiting />} />;
  // `poll` holds what is left of the hook's result, including the total and the two flags that
  // decide between options and results.
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text style={styles.end}>{poll.isPollClosed ? 'Final result' : `Poll ends in ${endDays} days`}</Text>
        <Text style={styles.total}>{`${poll.totalVote} votes`}</Text>
      </View>
      <PollOptionList {...poll} options={data.answers} answerType={data.answerType} onSubmit={vote} />
    </View>
  );
});

/** As high as a poll with more than two answers is at first. */
function Waiting() {
  const styles = useStyles();
  return (
    <View {...asLoading('Loading the poll')} style={styles.section}>
      <Shimmer style={styles.waitingHead} />
      <View style={styles.waitingRows}>
        <Shimmer style={styles.waitingOption} />
        <Shimmer style={styles.waitingOption} />
        <Shimmer style={styles.waitingMore} />
      </View>
    </View>
  );
}

/**
 * The placeholder's sizes follow `PollOption` and the list's button: 48 + 48 + 44 with two gaps of
 * 8 make 156. If those minimum heights or the gap change, these should follow, or the page jumps
 * when the poll arrives.
 */
const useStyles = themed((colors) => ({
  section: { gap: 12, marginTop: 12, marginBottom: 4 },
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
  end: { fontFamily: FONTS.bold, fontSize: 15, color: colors.base },
  waitingHead: { width: 130, height: 18, borderRadius: 9 },
  waitingRows: { gap: 8 },
  waitingOption: { height: 48, borderRadius: 8 },
  waitingMore: { height: 44, borderRadius: 8 },
  total: { fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
}));
