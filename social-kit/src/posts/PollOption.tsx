/*
 * Draws one answer of an open poll as a pressable row with a round mark. It holds no state: the
 * parent says whether it is selected and decides what a press changes.
 */
import { Pressable, Text } from 'react-native';
import type { PollAnswer } from 'social-client/types';

import { choiceKeys } from '@/device/choiceKeys';
import { RoundCheckbox } from '../elements/RoundCheckbox';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

type Props = {
  answer: PollAnswer;
  /** One of several that exclude each other. */
  isSingle: boolean;
  isSelected: boolean;
  onPress: () => void;
};

/** An answer that can be chosen. */
export function PollOption({ answer, isSingle, isSelected, onPress }: Props) {
  const styles = useStyles();
  // The role follows the kind of poll, so a screen reader announces either one choice among
  // several or an independent tick. The extra key handling is added for single choice only;
  // spreading `false` adds nothing. `role` comes after the spread and so has the last word.
  return (
    <Pressable
      {...(isSingle && choiceKeys)}
      role={isSingle ? 'radio' : 'checkbox'}
      aria-checked={isSelected}
      onPress={onPress}
      style={({ pressed }) => [styles.box, isSelected && styles.selected, pressed && styles.pressed]}
    >
      <RoundCheckbox isChecked={isSelected} />
      <Text style={styles.text}>{answer.data}</Text>
    </Pressable>
  );
}

const useStyles = themed((colors) => ({
  box: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.line,
  },
  selected: { borderColor: colors.primary },
  pressed: { opacity: 0.7 },
  text: { flex: 1, fontFamily: FONTS.medium, fontSize: 15, lineHeight: 21, color: colors.base },
}));
