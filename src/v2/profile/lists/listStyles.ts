import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** What the profile's pages of lists share. */
export const useListStyles = themed(({ palette }) => ({
  screen: { flex: 1, width: '100%', alignSelf: 'center', backgroundColor: palette.acBg },
  list: { flex: 1 },
  content: { paddingTop: 8 },
  chips: { marginBottom: 14 },
  lesson: { marginHorizontal: 16 },
  spinner: { marginTop: 36 },
  empty: {
    marginTop: 72,
    marginHorizontal: 40,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 15,
    lineHeight: 23,
    textAlign: 'center',
    color: palette.acEmpty,
  },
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
