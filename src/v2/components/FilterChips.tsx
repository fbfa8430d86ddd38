/*
 * Draws a horizontally scrolling radio group in which the caller holds the choice: `selected`
 * comes in, and a press goes out through `onSelect`. `useChipRow` gets the layout of the row and
 * of each chip, and supplies what is called to reveal a chip.
 */
import { Pressable, ScrollView, Text } from 'react-native';

import { choiceKeys } from '@/device/choiceKeys';
import { Gradient } from '@/device/gradient/Gradient';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { RING_ROOM } from '@/v2/theme/focusRing';
import { themed } from '@/v2/theme/themed';
import { useChipRow } from './useChipRow';

type Chip<Key extends string> = { key: Key; label: string };

/**
 * `Key` ties the parts together: `selected` and the argument of `onSelect` share the type of the
 * chips' keys, and `fills`, once given, must have an entry for every key.
 */
type Props<Key extends string> = {
  chips: readonly Chip<Key>[];
  selected: Key;
  onSelect: (key: Key) => void;
  /** The fill of the selected chip, where kinds have colours of their own. */
  fills?: Record<Key, readonly string[]>;
  /** The space before the first chip and after the last one. */
  inset: number;
  /**
   * On phones `isWhole` overrules this with a gap of 6, since its style comes later in the list.
   */
  gap?: number;
  /**
   * The default of 19 is half the chip's height of 38, which makes the ends fully round.
   */
  radius?: number;
  /** For a few chips: on phones they share the width of the page, so that none is out of sight. */
  isWhole?: boolean;
};

const BLUE = ['#2EA6F0', '#1774B0'];

/** A row of filters, one of which is chosen. */
export function FilterChips<Key extends string>({
  chips,
  selected,
  onSelect,
  fills,
  inset,
  gap = 8,
  radius = 19,
  isWhole = false,
}: Props<Key>) {
  const styles = useStyles();
  const { row, reveal, revealChosen, place } = useChipRow(inset, selected);

  return (
    <ScrollView
      ref={row}
      onLayout={revealChosen}
      horizontal
      role="radiogroup"
      aria-label="Show"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={[{ gap, paddingHorizontal: inset }, isWhole && styles.whole]}
    >
      {chips.map(({ key, label }) => {
        // If `selected` matches no chip, none is marked.
        const isOn = key === selected;
        return (
          <Pressable
            key={key}
            role="radio"
            aria-checked={isOn}
            hitSlop={4}
            onLayout={place(key)}
            onPress={() => {
              // Pressing the chip that is already chosen runs both calls again, so `onSelect` must
              // bear a repeated key.
              onSelect(key);
              reveal(key);
            }}
            {...choiceKeys}
            style={({ pressed }) => [
              styles.chip,
              isWhole && styles.wholeChip,
              { borderRadius: radius },
              pressed && styles.pressed,
            ]}
          >
            {isOn && (
              <Gradient
                angle={100}
                colors={fills?.[key] ?? BLUE}
                style={[styles.fill, { borderRadius: radius }]}
              />
            )}
            <Text style={[styles.label, isWhole && styles.wholeLabel, isOn && styles.labelOn]}>{label}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * `flexGrow: 0` keeps the row from taking spare height in a column, which a scroll view does by
 * default. The styles for `isWhole` are empty on tablets, so there the chips keep their natural
 * width. On phones the chips grow to fill the row, with side padding cut from 16 to 8, or 7 on
 * compact ones.
 */
const useStyles = themed(({ palette, bucket, isTablet }) => ({
  row: { ...RING_ROOM, flexGrow: 0 },
  chip: {
    height: 38,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: palette.acChipBg,
  },
  whole: isTablet ? {} : { flexGrow: 1, gap: 6 },
  wholeChip: isTablet
    ? {}
    : { flexGrow: 1, alignItems: 'center', minWidth: 42, paddingHorizontal: bucket === 'compact' ? 7 : 8 },
  pressed: { opacity: 0.7 },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, overflow: 'hidden' },
  label: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.acChipText },
  wholeLabel: bucket === 'compact' ? { fontSize: 13 } : {},
  labelOn: { color: palette.acChipOnText },
}));
