import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** The space beside a page's content. Rails take it back. */
export const PAGE_PADDING = 24;

/** What the parts of a page share. */
export const useReportStyles = themed(({ palette, tokens }) => ({
  micro: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: tokens.rpMicro, letterSpacing: 0.8 },
  lead: {
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: tokens.rpBody,
    lineHeight: Math.round(tokens.rpBody * 1.55),
    color: palette.rpMomLead,
  },
  bold: { fontFamily: FONT_FAMILY_V2.bold, color: palette.rpVerdictBold },
  card: {
    borderWidth: 1,
    borderRadius: 24,
    overflow: 'hidden',
    borderColor: palette.rpPathBorder,
    backgroundColor: palette.rpPathBg,
  },
}));
