/*
 * Draws a radio button for each unit and tells the parent which one was pressed. It keeps no
 * choice of its own: the highlight moves once the parent passes the new unit back as chosen.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { choiceKeys } from '@/device/choiceKeys';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

type Props = {
  /**
   * Compared with the value of a unit, not with its displayed name. If no unit matches, no button
   * is highlighted.
   */
  chosen: string;
  /**
   * The values serve as React keys, so they must differ from one another.
   */
  measurementUnits: readonly { value: string; displayedAs: string }[];
  /**
   * Gets the displayed name along with the value, so the caller can store both without looking the
   * unit up. It isn't called for the unit that is already chosen.
   */
  modifyChosen: (value: string, displayedAs: string) => void;
};

/** The units in which an amount may be given. */
export const WeightPicker = ({ chosen, measurementUnits, modifyChosen }: Props) => (
  <View role="radiogroup" aria-label="Unit" style={styles.row}>
    {measurementUnits.map(({ value, displayedAs }) => {
      const isChosen = value === chosen;
      return (
        <Pressable
          key={value}
          role="radio"
          aria-checked={isChosen}
          hitSlop={{ top: 6, bottom: 6 }}
          onPress={() => !isChosen && modifyChosen(value, displayedAs)}
          {...choiceKeys}
          style={[styles.unit, isChosen && styles.chosen]}
        >
          <Text style={[styles.name, isChosen && styles.chosenName]}>{displayedAs}</Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * A button is 32 high, and its hitSlop of 6 above and below makes 44 that react to touch.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginRight: 12 },
  unit: {
    width: 72,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.default,
    backgroundColor: COLORS.greys.veryDark,
  },
  chosen: { backgroundColor: COLORS.blues.primary2 },
  name: { ...font.paragraphBold, color: COLORS.greys.medium },
  chosenName: { color: COLORS.white },
});
