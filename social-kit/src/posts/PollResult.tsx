/*
 * Draws one answer with its votes: the text, a bar for its share and the number. The answer the
 * member voted for is marked by a thick edge and a differently coloured bar.
 */
import { Text, View } from 'react-native';
import type { PollAnswer } from 'social-client/types';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { PollBar } from './PollBar';

export function PollResult({ answer, totalVote }: { answer: PollAnswer; totalVote: number }) {
  const styles = useStyles();
  const { data, voteCount, isVotedByUser } = answer;
  // Without any votes the division would give `NaN`, so the length is 0 then. With 3 of 12 votes
  // it is 25.
  return (
    <View style={[styles.box, isVotedByUser && styles.mine]}>
      <Text style={styles.text}>{data}</Text>
      <PollBar myVote={isVotedByUser} length={totalVote ? (voteCount / totalVote) * 100 : 0} />
      <Text style={styles.votes}>{`${voteCount} votes`}</Text>
    </View>
  );
}

/**
 * In `mine`, 12 of padding and 5 of border make 17, the same as 16 and 1 in `box`, so the text
 * stays in line with the other answers.
 */
const useStyles = themed((colors) => ({
  box: {
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.line,
  },
  mine: { paddingLeft: 12, borderLeftWidth: 5, borderLeftColor: colors.primary },
  text: { fontFamily: FONTS.medium, fontSize: 15, lineHeight: 21, color: colors.base },
  votes: { fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
}));
