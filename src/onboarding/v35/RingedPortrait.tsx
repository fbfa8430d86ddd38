/*
 * Shows a picture in a round frame whose look depends on `isChosen` alone; the parent holds the
 * choice and handles presses.
 */
import { StyleSheet, Text, View } from 'react-native';

import { ShimmeringImage } from '@/onboarding/kit/ShimmeringImage';
import { COLORS } from '@/theme/colors';

type Props = { url?: string; isChosen: boolean };

/** A round portrait. Once chosen, its ring lights up and bears a tick. */
export const RingedPortrait = ({ url, isChosen }: Props) => (
  <View style={[styles.ring, isChosen && styles.chosenRing]}>
    <ShimmeringImage url={url} style={styles.portrait} />
    {isChosen && <Text style={styles.badge}>✓</Text>}
  </View>
);

/**
 * The ring takes its parent's full width and stays square, so the large radius makes a circle. Its
 * border is 2 wide in both states, which keeps the portrait from shifting when chosen. The badge's
 * line height is 20, its height of 22 less two borders of 1, so the tick sits in the middle.
 */
const styles = StyleSheet.create({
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
});
