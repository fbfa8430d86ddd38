import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** What the profile's pages of lists share. */
export const useListStyles = themed(({ palette }) => ({
  chips: { marginBottom: 14 },
  lesson: { marginHorizontal: 16 },
  more: {
    height: 46,
    alignSelf: 'center',
    justifyContent: 'center',
    marginTop: 16,
    paddingHorizontal: 28,
    borderRadius: 23,
    backgroundColor: palette.acChipBg,
  },
  pressed: { opacity: 0.6 },
  moreText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14.5, color: palette.acChipText },
}));
