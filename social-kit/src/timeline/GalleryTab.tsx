/*
 * Draws a row of pills, one for each name, and marks the current one. It keeps no choice itself: a
 * tap only reports the name, and the mark moves when the parent hands that name back as `current`.
 */
import { Pressable, Text, View } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/**
 * A name is label, key and reported value at once, so the names must differ from each other.
 */
type Props = { tabName: readonly string[]; current: string; onTabChange: (name: string) => void };

/** Which kind of media a gallery shows. */
export function GalleryTab({ tabName, current, onTabChange }: Props) {
  const styles = useStyles();
  return (
    <View role="tablist" style={styles.row}>
      {tabName.map((name) => {
        const isCurrent = name === current;
        return (
          <Pressable
            key={name}
            role="tab"
            aria-selected={isCurrent}
            hitSlop={4}
            onPress={() => onTabChange(name)}
            style={[styles.pill, isCurrent && styles.current]}
          >
            <Text style={[styles.label, isCurrent && styles.currentLabel]}>{name}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The radius is half the least height, which makes the ends round. `current` recolours the border
 * instead of removing it, so a pill keeps its size when chosen.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', gap: 8, padding: 16 },
  pill: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: colors.line,
    backgroundColor: colors.baseShade4,
  },
  current: { borderColor: colors.primary, backgroundColor: colors.primary },
  label: { fontFamily: FONTS.semibold, fontSize: 15, color: colors.baseShade1 },
  currentLabel: { color: colors.background },
}));
