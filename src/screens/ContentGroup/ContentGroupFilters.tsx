/*
 * Turns the filters on offer into a row of chips and reports each press as a complete new set of
 * filters. chipsOf works out the chips and withPressed the set after a press. Nothing is kept
 * here, so a chip changes its look once the owner passes the updated filters back in.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { ContentGroupFilters as Filters } from '@/api/contentGroup/types';
import { ExpertiseIcon } from '@/components/icons';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { asChosen } from '@/utils/asChosen';
import { chipsOf, getDisplayValue, withPressed } from './bundleFilters';

type Props = { filters: Filters; updateFilters: (filters: Filters) => void };

/**
 * Looks at the value and not at the chip's type, so the icon goes with these three words wherever
 * they occur.
 */
const isExpertise = (value: string) => value === 'beginner' || value === 'advanced' || value === 'expert';

/** Chips that narrow a bundle down. */
export const ContentGroupFilters = ({ filters, updateFilters }: Props) => (
  <View style={styles.chips}>
    {chipsOf(filters).map(({ type, value, isSelected }) => (
      <Pressable
        key={`${type}-${value}`}
        role="button"
        {...asChosen(isSelected)}
        onPress={() => updateFilters(withPressed(filters, type, value))}
        style={({ pressed }) => [styles.chip, isSelected && styles.selected, pressed && styles.pressed]}
      >
        {isExpertise(value) && <ExpertiseIcon pillarExpertise={value} />}
        <Text style={[styles.label, isSelected && styles.selectedLabel]}>{getDisplayValue(value)}</Text>
      </Pressable>
    ))}
  </View>
);

/**
 * Each chip has a border of 2, transparent until it is selected, so that selecting one doesn't
 * change its size and push its neighbours. The radius of 18 is half the height, which makes the
 * ends round.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: COLORS.transparent,
    borderRadius: 18,
    backgroundColor: COLORS.greys.veryDark,
  },
  selected: { borderColor: COLORS.golds.dark },
  label: { ...font.small, letterSpacing: 0.4, color: COLORS.white },
  selectedLabel: font.smallBold,
  pressed: { opacity: 0.7 },
});
