/*
 * Shows a poll's answers either as options to choose or as results, depending on whether the
 * member can still vote. It keeps the selection and whether the list has been opened, and hands
 * the chosen ids to `onSubmit`. At first two answers are shown, and Submit appears only once none
 * are hidden, so a member sees every answer before voting.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { Poll } from 'social-client/types';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { PollOption } from './PollOption';
import { PollResult } from './PollResult';

/** So many answers are shown at first. */
const FIRST = 2;

type Props = {
  options?: Poll['answers'];
  answerType: Poll['answerType'];
  isAlreadyVoted: boolean;
  isPollClosed: boolean;
  totalVote: number;
  onSubmit: (answerIds: string[]) => void;
};

/** A poll's answers: to choose from, or with their votes. */
export function PollOptionList({ options = [], answerType, totalVote, onSubmit, ...poll }: Props) {
  const styles = useStyles();
  const [selected, setSelected] = useState<string[]>([]);
  // Once the member has voted or the poll is closed, the same list turns into results.
  const canVote = !poll.isAlreadyVoted && !poll.isPollClosed;
  // The results begin with the first answers again. If a vote is refused, the list is open again as it was.
  const [openedWith, setOpenedWith] = useState<{ canVote: boolean }>();
  // Opening counts only for the mode it happened in. With five answers, opening the options stores
  // `canVote: true` and shows all five. After the vote `canVote` is false, so two results are
  // shown and three are hidden until the member opens them too.
  const shown = openedWith?.canVote === canVote ? options : options.slice(0, FIRST);
  const hidden = options.length - shown.length;
  const isSingle = answerType === 'single';

  // A single choice replaces the selection, and pressing it again leaves it chosen. Otherwise a
  // press adds the id or takes it out, always through a new array, so React notices the change.
  function choose(id: string) {
    if (isSingle) setSelected([id]);
    else if (selected.includes(id)) setSelected(selected.filter((other) => other !== id));
    else setSelected([...selected, id]);
  }

  // The group role is set only around radio options. Results and checkboxes have no such group.
  return (
    <View role={canVote && isSingle ? 'radiogroup' : undefined} style={styles.list}>
      {shown.map((answer) =>
        canVote ? (
          <PollOption
            key={answer.id}
            answer={answer}
            isSingle={isSingle}
            isSelected={selected.includes(answer.id)}
            onPress={() => choose(answer.id)}
          />
        ) : (
          <PollResult key={answer.id} answer={answer} totalVote={totalVote} />
        ),
      )}
      {hidden > 0 && (
        <Pressable
          role="button"
          onPress={() => setOpenedWith({ canVote })}
          style={({ pressed }) => [styles.more, pressed && styles.pressed]}
        >
          <Text style={styles.moreText}>{canVote ? `${hidden} more options` : 'View full results'}</Text>
        </Pressable>
      )}
      {hidden === 0 && canVote && (
        <Pressable
          role="button"
          onPress={() => onSubmit(selected)}
          style={({ pressed }) => [styles.submit, pressed && styles.pressed]}
        >
          <Text style={styles.submitText}>Submit</Text>
        </Pressable>
      )}
    </View>
  );
}

const useStyles = themed((colors) => ({
  list: { gap: 8 },
  more: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.line,
  },
  moreText: { fontFamily: FONTS.semibold, fontSize: 15, color: colors.base },
  submit: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  submitText: { fontFamily: FONTS.bold, fontSize: 16, color: colors.primary },
  pressed: { opacity: 0.6 },
}));
