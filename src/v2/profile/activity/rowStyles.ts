/*
 * Layout and label styles for rows of the activity screen, made by a themed hook so that the label
 * colour follows the palette.
 */
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

export const useRowStyles = themed(({ palette }) => ({
  row: { gap: 10, marginTop: 22, marginHorizontal: 16 },
  label: {
    paddingHorizontal: 4,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 0.8,
    color: palette.acGlabel,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  found: { gap: 10 },
  pressed: { opacity: 0.7 },
}));
