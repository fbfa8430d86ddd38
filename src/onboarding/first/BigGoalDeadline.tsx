/*
 * Shows the deadline its parent holds and lets a press choose another. The value comes in as a
 * prop and leaves through saveDeadline, so no copy of it is kept here.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { chooseDeadline } from '@/onboarding/kit/chooseDeadline';
import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';
import { bigGoalStyles } from './bigGoalStyles';

type Props = { deadline: string; saveDeadline: (deadline: string) => void };

/** The day by which the big goal is reached. */
export function BigGoalDeadline({ deadline, saveDeadline }: Props) {
  // Hands the current deadline, an empty string before the first choice, to chooseDeadline and
  // waits for the result. A falsy result leaves the earlier deadline in place, so a day that was
  // already set is not lost.
  async function choose() {
    const chosen = await chooseDeadline(deadline);
    if (chosen) saveDeadline(chosen);
  }
  return (
    <View style={[bigGoalStyles.field, styles.field]}>
      <Text style={bigGoalStyles.label}>I plan to achieve it by..</Text>
      <Pressable
        role="button"
        aria-label={`I plan to achieve it by.. ${deadline}`}
        onPress={choose}
        style={({ pressed }) => [
          bigGoalStyles.box,
          !!deadline && bigGoalStyles.valid,
          pressed && styles.pressed,
        ]}
      >
        <Text style={[styles.text, !deadline && styles.placeholder]}>{deadline || 'Pick a deadline..'}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 24 },
  pressed: { opacity: 0.8 },
  text: {
    ...AppStylesCSS.font.paragraphBold,
    paddingHorizontal: 16,
    paddingVertical: 12,
    color: COLORS.greys.veryDark,
  },
  placeholder: { color: COLORS.greys.medium },
});
