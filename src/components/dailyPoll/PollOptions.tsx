/*
 * Renders a button for each option and reports the pressed one by its index, not by its text. It
 * holds no state of its own: once the parent sets `submittingOptionIndex`, the buttons are
 * disabled, the chosen one is highlighted, the others are dimmed, and a waiting line appears
 * beneath them until the parent clears the index again.
 */
import { Pressable, View } from 'react-native';

import { SmallActivityIndicator } from '@/components/states/indicators';
import { FilledText } from '@/device/text/FilledText';
import { LiveText } from '@/device/text/LiveText';
import { pollStyles as styles } from './pollStyles';

type Props = {
  options: readonly string[];
  onSelectOption: (index: number) => void;
  /** The option that was pressed, while its answer is being sent. */
  submittingOptionIndex?: number;
};

/** The positions to choose from. */
export function PollOptions({ options, onSelectOption, submittingOptionIndex }: Props) {
  // Compared with `undefined`, because 0 is a valid index: a plain truth test would leave the
  // buttons enabled while the first option is being sent.
  const isSending = submittingOptionIndex !== undefined;
  return (
    <>
      {options.map((option, index) => (
        <Pressable
          key={index}
          role="button"
          disabled={isSending}
          onPress={() => onSelectOption(index)}
          style={({ pressed }) => [
            styles.option,
            isSending && (index === submittingOptionIndex ? styles.sent : styles.dimmed),
            pressed && styles.pressed,
          ]}
        >
          <FilledText style={styles.optionText}>{option}</FilledText>
        </Pressable>
      ))}
      {isSending && (
        <View style={styles.waiting}>
          <SmallActivityIndicator />
          <LiveText style={styles.note}>Please wait while we get the results…</LiveText>
        </View>
      )}
    </>
  );
}
