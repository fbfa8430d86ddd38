import { StyleSheet } from 'react-native';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

/** What the poll's cards and its sheet have in common. */
export const pollStyles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    // The gap is small, so that both texts fit beside each other on usual phones.
    rowGap: 8,
    columnGap: 4,
  },
  eyebrow: { ...font.smallBold, textTransform: 'uppercase', color: COLORS.golds.dark },
  question: { ...font.h3BoldAlternative, marginVertical: 16, color: COLORS.white },
  option: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 10,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: RADIUS.regular,
    borderColor: 'rgba(255, 255, 255, 0.25)',
  },
  optionText: { ...font.paragraphMedium, textAlign: 'center', color: COLORS.white },
  sent: { borderWidth: 1.5, borderColor: COLORS.blue, backgroundColor: COLORS.blues.darkOverlay },
  dimmed: { opacity: 0.4 },
  pressed: { opacity: 0.7 },
  waiting: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, minHeight: 40 },
  note: { ...font.small, letterSpacing: 0.2, color: COLORS.greys.dark },
  same: { ...font.paragraphMedium, marginTop: 8, color: COLORS.blues.light },
});
