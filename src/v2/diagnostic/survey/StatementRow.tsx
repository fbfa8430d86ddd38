/*
 * Draws one statement of the survey in one of three forms. The active one is large and has its
 * scale, an answered one can be pressed to return to it, and one still to come is blurred and
 * can't be pressed. The row decides its form from isActive and answer alone and reports answers,
 * jumps and its place to the parent by index.
 */
import { memo } from 'react';
import { Pressable, Text, useWindowDimensions, View, type LayoutRectangle } from 'react-native';
import Animated, { Easing, FadeIn, LinearTransition } from 'react-native-reanimated';

import { Blurred } from '@/device/blur/Blurred';
import { BalancedText } from '@/device/text/BalancedText';
import { DIAG_PILLARS } from '@/v2/lib/diagnostic/pillars';
import type { DiagStatement } from '@/v2/lib/diagnostic/statements';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { AnswerScale } from './AnswerScale';

/**
 * Shared by the fade and the move, so that a row opens in step with the shift of its neighbours.
 */
const MOVE_MS = 280;
const moving = LinearTransition.duration(MOVE_MS).easing(Easing.inOut(Easing.ease));
const appearing = FadeIn.duration(MOVE_MS);

type Props = {
  index: number;
  statement: DiagStatement;
  /**
   * Null means unanswered. An active row may have an answer too, after a jump back, and then shows
   * it beside the statement and on the scale.
   */
  answer: number | null;
  isActive: boolean;
  isRefused: boolean;
  /**
   * Takes the index so that the parent can hand the same function to all rows; a new closure per
   * row would defeat the memo.
   */
  onAnswer: (index: number, value: number) => void;
  onJump: (index: number) => void;
  /** Where it stands, once it is the open one. */
  onOpened: (index: number, layout: LayoutRectangle) => void;
};

/** A statement: open with its scale, answered, or still to come. */
export const StatementRow = memo(function StatementRow({
  index,
  statement,
  answer,
  isActive,
  isRefused,
  onAnswer,
  onJump,
  onOpened,
}: Props) {
  const styles = useStyles();
  const { scheme } = useV2Theme();
  // The open row takes at least 38% of the window, 304 of a height of 800, and follows a rotation
  // or resize.
  const { height } = useWindowDimensions();
  const color = DIAG_PILLARS.find(({ key }) => key === statement.p)?.c ?? '';
  // An active row is never to come, even without an answer.
  const isToCome = !isActive && answer === null;
  // The same line serves all three forms, so text and answer are styled in one place and only what
  // is around them differs.
  const line = (
    <View style={[styles.line, !isActive && styles.dimmed]}>
      <BalancedText style={[styles.statement, isActive && styles.activeStatement]}>
        {statement.t}
      </BalancedText>
      {answer !== null && <Text style={[styles.chosen, isActive && styles.activeChosen]}>{answer}</Text>}
    </View>
  );
  // Since opening makes a new view, onLayout fires for it and the parent learns where it stands.
  // Closed rows stay silent, although they are laid out as well. The blurred text is also hidden
  // from screen readers, which would otherwise read out what the eye can't.
  return (
    // An opened row is a new view, by its `key`, and fades in. If the same view changed its height, the layout
    // animation would stretch the text with it.
    <Animated.View
      key={isActive ? 'open' : 'closed'}
      entering={appearing}
      layout={moving}
      onLayout={({ nativeEvent }) => isActive && onOpened(index, nativeEvent.layout)}
      style={[styles.row, index > 0 && styles.divided, isActive && { minHeight: height * 0.38 }]}
    >
      {isActive ? (
        <>
          {line}
          <AnswerScale
            chosen={answer}
            color={color}
            isRefused={isRefused}
            onChoose={(value) => onAnswer(index, value)}
          />
        </>
      ) : isToCome ? (
        <View aria-hidden style={styles.closed}>
          <Blurred tint={scheme}>{line}</Blurred>
        </View>
      ) : (
        <Pressable
          role="button"
          aria-label={statement.t}
          aria-valuetext={`${answer}`}
          onPress={() => onJump(index)}
          style={styles.closed}
        >
          {line}
        </Pressable>
      )}
    </Animated.View>
  );
});

/**
 * Only closed rows have vertical padding; the open one gets its room from the minimum height and
 * is centred in it.
 */
const useStyles = themed(({ palette, bucket }) => ({
  row: { justifyContent: 'center' },
  divided: { borderTopWidth: 1, borderTopColor: palette.diagQBorder },
  closed: { paddingVertical: 18 },
  dimmed: { opacity: 0.4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  statement: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 16,
    lineHeight: 23,
    color: palette.diagStatement,
  },
  activeStatement: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: bucket === 'compact' ? 20 : 23,
    lineHeight: bucket === 'compact' ? 27 : 31,
  },
  chosen: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 18, color: palette.diagChosen },
  activeChosen: { fontSize: 23 },
}));
