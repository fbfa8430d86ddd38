/*
 * Styles shared by the text, read-only and choice fields; colours are left out, as each field adds
 * them from the palette when it renders.
 */
import { StyleSheet } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

export const fieldStyles = StyleSheet.create({
  field: { gap: 8 },
  label: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13.5 },
  box: {
    width: '100%',
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 14,
  },
  value: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 16 },
  grow: { flex: 1 },
});
