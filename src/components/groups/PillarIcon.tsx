/*
 * Draws a round plate with the pillar's icon and its name beneath, and hands the group to onPress
 * when touched.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { PILLAR_ICONS } from '@/components/icons';
import type { PillarType } from '@/defines';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = { item: ContentGroup; onPress?: (group: ContentGroup) => void };

/** A group as the icon of its pillar. Without a pillar it draws nothing. */
export function PillarIcon({ item, onPress }: Props) {
  const { pillarType } = item;
  // Also covers an empty string, which would have no first letter for the label below.
  if (!pillarType) return null;
  // The cast checks nothing at run time. A pillar that PILLAR_ICONS lacks gives undefined, and the
  // plate is then drawn empty above the name.
  const Icon = PILLAR_ICONS[pillarType as PillarType];
  return (
    <View style={styles.cell}>
      <Pressable
        role="button"
        aria-label={pillarType[0].toUpperCase() + pillarType.slice(1)}
        onPress={() => onPress?.(item)}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <View style={styles.plate}>{Icon && <Icon size={30} color={COLORS.white} />}</View>
        <Text style={styles.name}>{pillarType}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The visible name is capitalized by style alone. A style does not alter the string, so the
 * aria-label does it in code, turning 'financial' into 'Financial'.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', marginTop: 8, marginHorizontal: 4 },
  button: { alignItems: 'center', gap: 8 },
  plate: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: COLORS.greys.veryDark,
  },
  name: { ...font.small, textTransform: 'capitalize', color: COLORS.white },
  pressed: { opacity: 0.6 },
});
