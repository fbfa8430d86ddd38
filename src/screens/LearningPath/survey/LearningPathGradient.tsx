import { StyleSheet } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { COLORS } from '@/theme/colors';

const NIGHT = [COLORS.blues.royalLight, COLORS.blues.royal];

/** Behind the survey and the making of the path. */
export const LearningPathGradient = () => (
  <Gradient colors={NIGHT} angle={180} style={StyleSheet.absoluteFill} />
);
