/*
 * Draws a poll as a card face: question, options, total and, after a vote, a teaser that leads
 * into the discussion. Whether `onVoteOption` is given decides who owns the vote: the host, which
 * returns the answer through `votedOptionIndex`, or local state. Both end up in `voted`, from
 * which the lock on the options, the mark on the chosen one and the teasers follow. Whether the
 * results were uncovered is remembered separately and isn't undone.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { BalancedText } from '@/device/text/BalancedText';
import { useIsDrawn } from '@/hooks/useIsDrawn';
import { PollOptionRow } from '@/v2/components/PollOptionRow';
import { fmtK } from '@/v2/lib/fmtK';
import type { PollSummary } from '@/v2/lib/sessionCards';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { pillarColors } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { CardFace } from './CardFace';
import { FaceBackButton } from './FaceBackButton';
import { LivePollTeaser } from './LivePollTeaser';
import { faceBackground, kickerColor } from './looks';
import { PollTeaser, type TeaserComment } from './PollTeaser';

/**
 * An option's index picks its letter: 0 gives A and 7 gives H. A ninth option would get an empty
 * letter.
 */
const LETTERS = 'ABCDEFGH';
/**
 * Handed to the layout only after a vote, so earlier changes of size aren't animated by it.
 */
const makingRoom = LinearTransition.duration(420);

type Props = {
  visible: boolean;
  question: string;
  total: number;
  options: PollSummary['opts'];
  color: string;
  onBack: () => void;
  /** Called after a vote that the face keeps by itself, because `onVoteOption` is left out. */
  onVote?: () => void;
  /**
   * Index into `options`, with undefined for no vote. It counts only together with `onVoteOption`;
   * a face that keeps its own vote ignores it.
   */
  votedOptionIndex?: number;
  /** Casts the vote; the answer and the shares then come back through the other inputs. */
  onVoteOption?: (index: number) => void;
  /**
   * Locks all the options while true, even if no answer has come back yet.
   */
  isSubmitting?: boolean;
  /**
   * Marks the one option whose vote is under way. Like `isToday`, it has no effect without
   * `onVoteOption`.
   */
  submittingOptionIndex?: number;
  isToday?: boolean;
  /**
   * A comment already at hand. It is checked apart from `teaserPostId`, so a face given both draws
   * two teasers.
   */
  teaserComment?: TeaserComment;
  /** The post under which the lesson is discussed: the teaser is its latest comment. */
  teaserPostId?: string;
  onPressTeaser?: () => void;
};

export function PollFace({
  visible,
  question,
  total,
  options,
  color,
  onBack,
  onVote,
  votedOptionIndex,
  onVoteOption,
  isSubmitting = false,
  submittingOptionIndex,
  isToday = false,
  teaserComment,
  teaserPostId,
  onPressTeaser,
}: Props) {
  const styles = useStyles();
  const { scheme } = useV2Theme();
  // While this is false, the shares and the total stay hidden, even if the poll was already
  // answered when the face mounted.
  const isDrawn = useIsDrawn();
  const [ownVote, setOwnVote] = useState<number>();
  const voted = onVoteOption ? votedOptionIndex : ownVote;
  // Compared with undefined because 0 is a valid answer, the first option; a plain truth test
  // would miss it.
  const hasVoted = voted !== undefined;

  // Shares that were shown once stay, even if the vote was refused and is taken back.
  const [isUncovered, setUncovered] = useState(hasVoted);
  // Setting state during render makes React render again at once with the new value, and the
  // second condition keeps that from looping. If `votedOptionIndex` goes from undefined to 1 and
  // back, `isUncovered` goes from false to true and stays there, while `hasVoted` is false again
  // and the options can be pressed.
  if (hasVoted && !isUncovered) setUncovered(true);
  // A face that keeps its own vote passes the shares as shown before anybody votes; a hosted one
  // waits for the first vote. The total waits for a vote in both cases.
  const showShares = isDrawn && (isUncovered || !onVoteOption);

  // The rows are disabled under the same condition, but the rule is kept here too, so a second
  // vote is dropped however the call comes about.
  function vote(index: number) {
    if (hasVoted || isSubmitting) return;
    // A hosted vote leaves local state alone. Nothing is marked as chosen until the host passes
    // the index back, which is what lets it refuse.
    if (onVoteOption) {
      onVoteOption(index);
      return;
    }
    // The local vote is final: nothing sets it back while the face is mounted. `onVote` then
    // learns that a vote was made, but not which one.
    setOwnVote(index);
    onVote?.();
  }

  // An option's position is its React key, its letter and the value of the vote at once, so
  // `options` has to keep its order while a vote is under way or shown.
  return (
    <CardFace visible={visible} style={{ backgroundColor: faceBackground(color, scheme) }}>
      <ScrollView
        nestedScrollEnabled
        alwaysBounceVertical={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {/* It makes room for the teaser without a jump. Until then nobody needs to know where it stands. */}
        <Animated.View layout={hasVoted ? makingRoom : undefined}>
          <Text style={[styles.eyebrow, { color: kickerColor(color, scheme) }]}>
            {onVoteOption && isToday ? "TODAY'S POLL" : 'COMMUNITY POLL'}
          </Text>
          <BalancedText role="heading" aria-level={2} style={styles.question}>
            {question}
          </BalancedText>
          <View style={styles.options}>
            {options.map(({ label, sharePct }, index) => (
              <PollOptionRow
                key={index}
                letter={LETTERS[index] ?? ''}
                label={label}
                sharePct={sharePct}
                color={pillarColors(color).c}
                isChosen={index === voted}
                isPending={!!onVoteOption && index === submittingOptionIndex}
                showShare={showShares}
                disabled={hasVoted || isSubmitting}
                onPress={() => vote(index)}
              />
            ))}
          </View>
          <Animated.Text
            aria-hidden={!isUncovered}
            style={[styles.total, isDrawn && isUncovered && styles.totalShown]}
          >
            {'Based on '}
            <Text style={styles.totalCount}>{fmtK(total)}</Text>
            {' member answers'}
          </Animated.Text>
        </Animated.View>
        {hasVoted && teaserComment && (
          <PollTeaser comment={teaserComment} color={color} onPress={onPressTeaser} />
        )}
        {hasVoted && teaserPostId && (
          <LivePollTeaser postId={teaserPostId} isVisible={visible} color={color} onPress={onPressTeaser} />
        )}
      </ScrollView>
      <FaceBackButton onPress={onBack} />
    </CardFace>
  );
}

/**
 * The total waits unseen and 6 units low, but keeps its place in the layout. `totalShown` changes
 * only the end values, and the transition comes from `total`: it starts after 950 ms and ends at
 * 950 + 450 = 1400 ms, just ahead of the teaser's delay of 1550 ms. The two times depend on each
 * other and should be changed together.
 */
const useStyles = themed(({ palette, tokens, bucket }) => {
  const isCompact = bucket === 'compact';
  return {
    content: {
      flexGrow: 1,
      justifyContent: isCompact ? 'flex-start' : 'center',
      // A question that fills the face still starts below the back button.
      paddingTop: isCompact ? 28 : 30,
      paddingHorizontal: isCompact ? 20 : 26,
      paddingBottom: isCompact ? 18 : 30,
    },
    eyebrow: {
      marginBottom: isCompact ? 14 : 12,
      fontFamily: FONT_FAMILY_V2.semibold,
      fontSize: 12,
      letterSpacing: 1.4,
      textAlign: 'center',
    },
    question: {
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: tokens.fsPollQ,
      lineHeight: tokens.fsPollQ * 1.22,
      textAlign: 'center',
      color: palette.faceQuestionText,
    },
    options: { marginTop: isCompact ? 16 : 26, gap: isCompact ? 9 : 12 },
    total: {
      marginTop: isCompact ? 14 : 20,
      fontFamily: FONT_FAMILY_V2.regular,
      fontSize: 13,
      textAlign: 'center',
      color: palette.facePollTotal,
      opacity: 0,
      transform: [{ translateY: 6 }],
      ...moving({
        transitionProperty: ['opacity', 'transform'],
        transitionDuration: 450,
        transitionDelay: 950,
      }),
    },
    totalShown: { opacity: 1, transform: [{ translateY: 0 }] },
    totalCount: { fontFamily: FONT_FAMILY_V2.bold, color: palette.facePollTotalBold },
  };
});
