/*
 * Draws the tabs and keeps the active one itself; the parent only hears of a change through
 * `onTabChange`. Each tab reports its place when it is laid out, and the bar takes its width and
 * its position from there. Labels serve as keys and as names of places, so no two may be equal.
 */
import { useState } from 'react';
import { Animated, Pressable, Text, View } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

type Props = {
  tabName: readonly string[];
  onTabChange?: (label: string) => void;
  /** Which one is active at first. */
  initial?: string;
};

const MOVE_MS = 100;

/** Labels in a row; a bar under the active one. */
export function CustomTab({ tabName, onTabChange, initial }: Props) {
  const styles = useStyles();
  // `initial` is read at the first render only; a later change of it moves nothing.
  const [active, setActive] = useState(initial ?? tabName[0]);
  const [places, setPlaces] = useState<Record<string, { x: number; width: number }>>({});
  const [left] = useState(() => new Animated.Value(0));
  // Missing until the active tab has been laid out, and until then there is no bar.
  const place = places[active];

  function press(label: string) {
    setActive(label);
    const toValue = places[label]?.x ?? 0;
    // The native driver can move the bar but not resize it, so the width changes at once while the
    // position glides.
    Animated.timing(left, { toValue, duration: MOVE_MS, useNativeDriver: true }).start();
    onTabChange?.(label);
  }

  return (
    <View role="tablist" style={styles.row}>
      {tabName.map((label) => (
        <Pressable
          key={label}
          role="tab"
          aria-selected={label === active}
          onPress={() => press(label)}
          onLayout={({ nativeEvent: { layout } }) => {
            const { x, width } = layout;
            // Puts the bar in place without a glide, at first and whenever the active tab's layout
            // changes.
            if (label === active) left.setValue(x);
            setPlaces((known) => ({ ...known, [label]: { x, width } }));
          }}
          style={styles.tab}
        >
          <Text style={[styles.label, label === active && styles.active]}>{label}</Text>
        </Pressable>
      ))}
      {place && (
        <Animated.View style={[styles.bar, { width: place.width - 20, transform: [{ translateX: left }] }]} />
      )}
    </View>
  );
}

/**
 * The bar starts 10 further right than its tab and is 20 narrower: for a tab at 80 with a width of
 * 90, it runs from 90 to 160.
 */
const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    height: 50,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.background,
  },
  tab: { justifyContent: 'center', paddingHorizontal: 15 },
  label: { fontFamily: FONTS.bold, fontSize: 17, color: colors.base },
  active: { color: colors.primary },
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 10,
    height: 2,
    borderRadius: 1,
    backgroundColor: colors.primary,
  },
}));
