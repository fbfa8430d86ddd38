import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** What the cards of the activity screen share. */
export const useCardStyles = themed(({ palette }) => ({
  card: {
    padding: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.acNoteBorder,
    backgroundColor: palette.acNoteBg,
  },
  kicker: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 10.5,
    letterSpacing: 0.9,
    color: palette.acDsessionKicker,
  },
  title: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 15.5,
    lineHeight: 20,
    color: palette.acDsessionTitle,
  },
  meta: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12.5, color: palette.acDsessionMeta },
  text: {
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    lineHeight: 22,
    color: palette.acNoteText,
  },
  divided: { marginTop: 14, paddingTop: 14, borderTopWidth: 1, borderColor: palette.acNoteSrcBorder },
}));
