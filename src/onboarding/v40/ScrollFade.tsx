import { StyleSheet } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { COLORS } from '@/theme/colors';

const HEIGHT = 36;

/** At the end of a scroll area: what goes on beneath the button fades instead of being cut. */
export const ScrollFade = () => (
  <Gradient
    aria-hidden
    colors={[`${COLORS.blues.veryDark}00`, COLORS.blues.veryDark]}
    angle={180}
    style={styles.fade}
  />
);

const styles = StyleSheet.create({
  fade: { height: HEIGHT, marginTop: -HEIGHT, pointerEvents: 'none' },
});
