/*
 * Lays out a wrapping grid of checkboxes, each a portrait with a name below it. The selection
 * lives in the parent: chosen comes in as a list of values, and a press sends one value back for
 * the parent to add or remove. The caller draws the portrait and is told whether that person is
 * chosen.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { OnboardingChoice } from '@/api/surveys/types';
import { COLORS } from '@/theme/colors';
import { IS_ON_WIDE_SCREEN, SCREEN_WIDTH } from '@/theme/layout';
import { font } from '@/theme/text';

const COLUMNS = IS_ON_WIDE_SCREEN ? 7 : 3;
/**
 * Half of it pads each side of a cell, and the grid's negative margin takes the outer halves back,
 * so portraits line up with the page's edges. In a width of 327 with three columns, a cell is (327
 * + 16) / 3, about 114.3, and its portrait about 98.3.
 */
const GAP = 16;

type Props = {
  people: readonly OnboardingChoice[];
  chosen: readonly string[];
  onPress: (id: string) => void;
  /** As wide as its cell. It alone shows whether the person is chosen. */
  portrait: (person: OnboardingChoice, isChosen: boolean) => ReactNode;
};

/** People, of whom any number may be chosen. */
export const PersonsGrid = ({ people, chosen, onPress, portrait }: Props) => (
  <View style={styles.grid}>
    {people.map((person) => {
      // Compares by value, which also serves as the key and so has to be unique among the people.
      const isChosen = chosen.includes(person.value);
      return (
        <Pressable
          key={person.value}
          role="checkbox"
          aria-checked={isChosen}
          aria-label={person.label}
          onPress={() => onPress(person.value)}
          style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
        >
          {portrait(person, isChosen)}
          <Text numberOfLines={2} style={styles.name}>
            {person.label}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * The name's fixed height keeps cells with one-line and two-line names equally tall, as long as
 * their portraits are.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -GAP / 2 },
  cell: { width: `${100 / COLUMNS}%`, paddingHorizontal: GAP / 2, marginBottom: GAP },
  pressed: { opacity: 0.8 },
  name: {
    ...font.smallBold,
    height: 34,
    marginTop: 8,
    // On a narrow phone a long name needs every point.
    letterSpacing: SCREEN_WIDTH < 375 ? 0 : font.smallBold.letterSpacing,
    textAlign: 'center',
    color: COLORS.white,
  },
});
