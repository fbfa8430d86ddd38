import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** What the cards of figures share. */
export const useCardStyles = themed(({ palette }) => ({
  heading: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 18, color: palette.profileSecHeadText },
  card: {
    borderWidth: 1,
    borderRadius: 22,
    overflow: 'hidden',
    borderColor: palette.profileNoteBorder,
    backgroundColor: palette.profileNoteBg,
  },
}));
