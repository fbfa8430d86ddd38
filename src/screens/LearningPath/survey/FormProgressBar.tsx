/*
 * Draws one block of pills for each section and colours those that are done. It keeps no state and
 * works out from three props how many pills each block has filled: all of them before the current
 * section, none after it. The flags decide how the count is read and which ends are rounded.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';

type Props = {
  /** How many pills of the current section are filled. Without `hasInitialBarPill` it is one more. */
  current: number;
  currentSection: number;
  sectionsLengths: readonly number[];
  color?: string;
  hasRadiuses?: boolean;
  /** A dot stands where nothing of the current section is filled yet. */
  hasInitialBarPill?: boolean;
};

/** Sections of small pills that fill one after another. */
export function FormProgressBar({
  current,
  currentSection,
  sectionsLengths,
  color = COLORS.white,
  hasRadiuses = false,
  hasInitialBarPill = false,
}: Props) {
  const lastSection = sectionsLengths.length - 1;
  // For a caller without the starting dot, current is the index of the pill being worked on, so
  // the count is one higher.
  const filledHere = hasInitialBarPill ? current : current + 1;
  return (
    <View aria-hidden style={styles.row}>
      {sectionsLengths.map((length, section) => {
        // With lengths 3, 4 and 2, current section 1 and current 1, the blocks fill 3, 1 and 0
        // pills if hasInitialBarPill is set, and 3, 2 and 0 if not. A count above the length does
        // no harm, since only existing pills are compared with it.
        const filled = section < currentSection ? length : section > currentSection ? 0 : filledHere;
        const isStart = hasInitialBarPill && section === currentSection && current <= 0;
        // Ends that face a gap between sections are round. The outer ends of the whole bar stay
        // square unless hasRadiuses is set, so that it can run from edge to edge.
        const roundsLeft = hasRadiuses || section > 0;
        const roundsRight = hasRadiuses || section < lastSection;
        // The last section gets twice the width of each other one, whatever its number of pills. A
        // lone section simply fills the row.
        return (
          <View
            key={section}
            style={[
              styles.section,
              { flex: section === lastSection ? 2 : 1 },
              section > 0 && styles.apart,
              roundsLeft && styles.roundLeft,
              roundsRight && styles.roundRight,
            ]}
          >
            {isStart && <View style={[styles.dot, { backgroundColor: color }]} />}
            {Array.from({ length }, (_, pill) => (
              <View
                key={pill}
                style={[
                  styles.pill,
                  pill < filled && { backgroundColor: color },
                  pill === 0 && roundsLeft && styles.roundLeft,
                  ((pill === length - 1 && (hasRadiuses || section > 0)) ||
                    (hasRadiuses && pill === current)) &&
                    styles.roundRight,
                ]}
              />
            ))}
          </View>
        );
      })}
    </View>
  );
}

const radius = RADIUS.default;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: 5 },
  section: { flexDirection: 'row', height: 5, overflow: 'hidden', backgroundColor: COLORS.blues.veryDark },
  apart: { marginLeft: 10 },
  roundLeft: { borderTopLeftRadius: radius, borderBottomLeftRadius: radius },
  roundRight: { borderTopRightRadius: radius, borderBottomRightRadius: radius },
  dot: { width: 5, height: 5, borderRadius: radius },
  pill: { flex: 1, height: 5 },
});
