/*
 * Draws a poll as a card with the question, one row for each option and a line with the total.
 * `chosen` steers it: while it is undefined the options can be pressed, and once it is set they
 * are locked and the shares appear. The choice isn't stored here, so after `onChoose` the card
 * changes only when the caller passes new props.
 */
import { Text, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { BalancedText } from '@/device/text/BalancedText';
import { useIsDrawn } from '@/hooks/useIsDrawn';
import { PollOptionRow } from '@/v2/components/PollOptionRow';
import { fmtK } from '@/v2/lib/fmtK';
import type { PollSummary } from '@/v2/lib/sessionCards';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { curves } from '@/v2/theme/motion';
import { themed } from '@/v2/theme/themed';
import { PlayerCard } from './PlayerCard';

/**
 * Index 4 gets E; from index 5 on the lookup finds nothing and the row has no letter.
 */
const LETTERS = 'ABCDE';
const ACCENT = '#2EA6F0';

type Props = {
  poll: PollSummary;
  chosen?: number;
  /**
   * Locks the rows while an answer is on its way and `chosen` is still undefined, so a second
   * press can't send another one.
   */
  isSubmitting?: boolean;
  onChoose: (index: number) => void;
};

/** A poll below the player's controls. */
export function PollView({ poll, chosen, isSubmitting = false, onChoose }: Props) {
  const styles = useStyles();
  // The bars grow from nothing, also of a poll that was answered long ago.
  const isDrawn = useIsDrawn();
  // Compared with undefined, because 0 is a valid answer: the first option.
  const isAnswered = chosen !== undefined;
  // The lock and the screen reader follow `isAnswered` at once; only the visible shares and the
  // total wait for `isDrawn` as well.
  const isRevealed = isAnswered && isDrawn;
  return (
    <PlayerCard>
      <Text style={styles.eyebrow}>COMMUNITY POLL</Text>
      <BalancedText role="heading" aria-level={2} style={styles.question}>
        {poll.q}
      </BalancedText>
      <View style={styles.options}>
        {poll.opts.map(({ label, sharePct }, index) => (
          <PollOptionRow
            key={index}
            letter={LETTERS[index] ?? ''}
            label={label}
            sharePct={sharePct}
            color={ACCENT}
            isChosen={chosen === index}
            isPending={false}
            showShare={isRevealed}
            disabled={isAnswered || isSubmitting}
            onPress={() => onChoose(index)}
          />
        ))}
      </View>
      <Animated.Text aria-hidden={!isAnswered} style={[styles.total, isRevealed && styles.totalShown]}>
        {'Based on '}
        <Text style={styles.totalCount}>{fmtK(poll.total)}</Text>
        {' member answers'}
      </Animated.Text>
    </PlayerCard>
  );
}

/**
 * `total` keeps its room while its opacity is 0, so the card doesn't grow when the line appears.
 * It waits 950 ms and then moves for 450 ms, so it stands still 1.4 seconds after the reveal.
 */
const useStyles = themed(({ palette, tokens }) => ({
  eyebrow: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 1.3,
    textAlign: 'center',
    color: palette.playerCardEyebrow,
  },
  question: {
    marginTop: 12,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.fsPollQ,
    lineHeight: Math.round(tokens.fsPollQ * 1.24),
    textAlign: 'center',
    color: palette.playerCardTitle,
  },
  options: { marginTop: 22, gap: 10 },
  total: {
    marginTop: 16,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13,
    textAlign: 'center',
    color: palette.facePollTotal,
    opacity: 0,
    transform: [{ translateY: 6 }],
  },
  // After the bars.
  totalShown: {
    opacity: 1,
    transform: [{ translateY: 0 }],
    ...moving({
      transitionProperty: ['opacity', 'transform'],
      transitionDuration: 450,
      transitionDelay: 950,
      transitionTimingFunction: curves.easeOut,
    }),
  },
  totalCount: { fontFamily: FONT_FAMILY_V2.bold, color: palette.facePollTotalBold },
}));
