/*
 * A row of quarter chips that scrolls sideways, with the year written before the first chip of
 * each year. Each entry stores its measured place in a ref, and `centre` uses these places to
 * scroll the selected one to the middle. That happens with animation when the selection changes,
 * and without it when the row or the selected entry is laid out. The selection itself belongs to
 * the caller and changes through `onSelect`.
 */
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, Text, View, type LayoutRectangle } from 'react-native';

import { useMouseDrag } from '@/device/scrolling/useMouseDrag';
import { useStable } from '@/hooks/useStable';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { RING_ROOM } from '@/v2/theme/focusRing';
import { themed } from '@/v2/theme/themed';

type Props = {
  /** "Q3 2025", oldest first. */
  quarters: readonly string[];
  selected: number;
  onSelect: (index: number) => void;
  /**
   * Must be the visible width of the row, because the middle is computed from it.
   */
  width: number;
};

/** The way to earlier check-ins. The selected one stays in the middle of the row. */
export function QuarterChips({ quarters, selected, onSelect, width }: Props) {
  const styles = useStyles();
  const row = useRef<ScrollView>(null);
  // Indexed like `quarters`. A ref and not state, since a new measurement needs no render.
  const places = useRef<LayoutRectangle[]>([]);
  useMouseDrag(row, 1, true);

  // The effect below depends on this function, so it needs a stable identity; a new one on each
  // render would start the scroll again each time.
  const centre = useStable((index: number, animated: boolean) => {
    const place = places.current[index];
    // Brings the entry's middle to the row's middle: at x 300 and 80 wide in a row of 360, the
    // offset is 300 - 180 + 40 = 160. Entries near the start would give a negative offset, which
    // is raised to 0.
    if (place) row.current?.scrollTo({ x: Math.max(0, place.x - width / 2 + place.width / 2), animated });
  });
  // On the first run the entries may not be measured yet. `centre` then does nothing, and the
  // selected entry's own `onLayout` does the work.
  useEffect(() => centre(selected, true), [centre, selected]);

  return (
    <View style={styles.bar}>
      <ScrollView
        ref={row}
        // On a turned phone the row has another width, and so another middle.
        onLayout={() => centre(selected, false)}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={RING_ROOM}
        contentContainerStyle={styles.row}
        role="tablist"
      >
        {quarters.map((quarter, index) => {
          // Relies on a single space between quarter and year. For "Q3 2025", "Q4 2025", "Q1 2026"
          // the year appears before the first and the third chip; the first has no predecessor and
          // so always shows its own.
          const [name, year] = quarter.split(' ');
          const isSelected = index === selected;
          return (
            <View
              key={quarter}
              onLayout={({ nativeEvent }) => {
                // The layout is that of the whole entry, including the year label if it has one,
                // so centring counts that label in.
                places.current[index] = nativeEvent.layout;
                if (isSelected) centre(index, false);
              }}
              style={styles.entry}
            >
              {year !== quarters[index - 1]?.split(' ')[1] && <Text style={styles.year}>{year}</Text>}
              <Pressable
                role="tab"
                aria-label={quarter}
                aria-selected={isSelected}
                hitSlop={6}
                onPress={() => onSelect(index)}
                style={[styles.chip, isSelected && styles.selected]}
              >
                <Text style={[styles.name, isSelected && styles.selectedName]}>{name}</Text>
              </Pressable>
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  bar: { marginTop: 14, borderBottomWidth: 1, borderBottomColor: palette.rpNavBorder },
  row: { flexGrow: 1, alignItems: 'center', gap: 8, paddingHorizontal: 20, paddingBottom: 14 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  year: { marginLeft: 4, fontFamily: FONT_FAMILY_V2.semibold, fontSize: 10, color: palette.rpNavYr },
  chip: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.rpNavBorder,
    backgroundColor: palette.rpChipBg,
  },
  selected: { borderColor: palette.rpChipOnBg, backgroundColor: palette.rpChipOnBg },
  name: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12.5, color: palette.rpChipText },
  selectedName: { color: palette.rpChipOnText },
}));
