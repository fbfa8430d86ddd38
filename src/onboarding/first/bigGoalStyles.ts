import { StyleSheet } from 'react-native';

import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';

const { alternativeTextBackground } = COLORS.greys;

/** Both fields of the big goal: their border shows once they are filled. */
export const bigGoalStyles = StyleSheet.create({
  field: { gap: 12 },
  label: { ...AppStylesCSS.font.paragraph, color: COLORS.greys.light },
  box: {
    ...AppStylesCSS.radius.default,
    borderWidth: 4,
    borderColor: alternativeTextBackground,
    backgroundColor: alternativeTextBackground,
  },
  valid: { borderColor: COLORS.blue },
});
