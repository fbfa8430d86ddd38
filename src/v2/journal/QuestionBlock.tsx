/*
 * Sets a question above whatever fields the caller passes as children, with a tick beside it once
 * it is answered. It keeps no state and doesn't look at the answers: the caller decides what
 * counts as answered.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { promptOf } from '@/api/journal/questions';
import type { JournalQuestion } from '@/api/journal/types';
import { BalancedText } from '@/device/text/BalancedText';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * The first question has no line above it, as there is nothing to divide it from.
 */
type Props = PropsWithChildren<{ question: JournalQuestion; isFirst: boolean; isAnswered: boolean }>;

/** A question of the day, ticked once it is answered. */
export function QuestionBlock({ question, isFirst, isAnswered, children }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The tick is a picture, so it is made accessible and named "Answered"; a screen reader would
  // otherwise have nothing to say for it.
  return (
    <View style={!isFirst && styles.divided}>
      <View style={styles.head}>
        <BalancedText style={styles.question}>{promptOf(question)}</BalancedText>
        <View style={styles.tick}>
          {isAnswered && (
            <View accessible role="img" aria-label="Answered">
              <CheckIcon size={18} color={palette.journalQCheck} />
            </View>
          )}
        </View>
      </View>
      {children}
    </View>
  );
}

/**
 * The dividing line has 12 above it and 22 below, so it stands closer to the block that it ends.
 * The tick's width of 18 is the size of its icon and has to change with it.
 */
const useStyles = themed(({ palette }) => ({
  divided: {
    marginTop: 12,
    paddingTop: 22,
    borderTopWidth: 1,
    borderTopColor: palette.journalBlockDivider,
  },
  head: { flexDirection: 'row', gap: 10, marginBottom: 4 },
  // Its place is kept: the question stays as it is when the tick comes.
  tick: { width: 18, paddingTop: 2 },
  question: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 16.5,
    lineHeight: 23,
    color: palette.journalQuestion,
  },
}));
