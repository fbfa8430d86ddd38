import { StyleSheet, View, type ViewProps } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';

// Eased, so that no edge is seen where the picture passes into the card.
const ALPHAS = [0, 0.012, 0.048, 0.11, 0.197, 0.308, 0.434, 0.566, 0.692, 0.803, 0.89, 0.952, 0.988, 1];
const COLORS = ALPHAS.map((alpha) => `rgba(22, 31, 42, ${alpha})`);

/** A card's texts, drawn up over the fading end of its picture. */
export const BottomVerticalGradientContainer = ({ children, style, ...view }: ViewProps) => (
  <View {...view} style={[styles.texts, style]}>
    <Gradient colors={COLORS} angle={180} style={styles.fade} />
    <View style={styles.ground} />
    {children}
  </View>
);

const FADE = 33;

const styles = StyleSheet.create({
  texts: { marginTop: -32, paddingHorizontal: 16, paddingBottom: 16 },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: FADE },
  ground: { position: 'absolute', top: FADE, left: 0, right: 0, bottom: 0, backgroundColor: '#161F2A' },
});
