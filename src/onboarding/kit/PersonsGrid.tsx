import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { OnboardingChoice } from '@/api/surveys/types';
import { CustomImage } from '@/components/CustomImage';
import { COLORS } from '@/theme/colors';
import { IS_ON_WIDE_SCREEN } from '@/theme/layout';
import { font } from '@/theme/text';

const COLUMNS = IS_ON_WIDE_SCREEN ? 7 : 3;

type Props = {
  people: readonly OnboardingChoice[];
  chosen: readonly string[];
  onPress: (id: string) => void;
};

/** Portraits, of which any number may be chosen. */
export const PersonsGrid = ({ people, chosen, onPress }: Props) => (
  <View style={styles.grid}>
    {people.map(({ value, label, image }) => {
      const isChosen = chosen.includes(value);
      return (
        <Pressable
          key={value}
          role="checkbox"
          aria-checked={isChosen}
          aria-label={label}
          onPress={() => onPress(value)}
          style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
        >
          <View style={[styles.ring, isChosen && styles.chosenRing]}>
            <CustomImage url={image} color="#1a3a52" style={styles.portrait} />
            {isChosen && <Text style={styles.badge}>✓</Text>}
          </View>
          <Text numberOfLines={2} style={styles.name}>
            {label}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

const GAP = 16;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -GAP / 2 },
  cell: { width: `${100 / COLUMNS}%`, alignItems: 'center', paddingHorizontal: GAP / 2, marginBottom: GAP },
  pressed: { opacity: 0.8 },
  ring: {
    width: '100%',
    aspectRatio: 1,
    padding: 2,
    borderWidth: 2,
    borderRadius: 999,
    borderColor: 'rgba(255,255,255,0.25)',
  },
  chosenRing: { borderColor: COLORS.blues.veryLight, backgroundColor: COLORS.blues.primary2 },
  portrait: { flex: 1, borderRadius: 999, overflow: 'hidden' },
  badge: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 22,
    height: 22,
    borderWidth: 1,
    borderRadius: 11,
    borderColor: COLORS.white,
    overflow: 'hidden',
    fontSize: 13,
    fontWeight: 'bold',
    lineHeight: 20,
    textAlign: 'center',
    color: COLORS.white,
    backgroundColor: COLORS.blues.primary2,
  },
  name: { ...font.smallBold, height: 34, marginTop: 8, textAlign: 'center', color: COLORS.white },
});
