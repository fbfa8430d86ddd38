import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** Live and seed comments look the same. */
export const useDiscussionStyles = themed(({ palette }) => ({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 12, marginBottom: 6 },
  title: { flex: 1, fontFamily: FONT_FAMILY_V2.bold, fontSize: 18, color: palette.playerSheetHeadBold },
  count: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.playerCardEyebrow },
  line: {
    marginVertical: 18,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 14.5,
    textAlign: 'center',
    color: palette.playerDiscussText,
  },
  wait: { marginVertical: 28 },
  comment: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: palette.playerTakeBorder,
  },
  words: { flex: 1, gap: 10 },
  likes: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  likeCount: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12, color: palette.faceCmtTime },
  reply: {
    flexDirection: 'row',
    gap: 10,
    paddingLeft: 12,
    borderLeftWidth: 2,
    borderLeftColor: palette.playerTakeBorder,
  },
  button: {
    height: 46,
    marginVertical: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 23,
    borderColor: palette.playerDiscussBorder,
    backgroundColor: palette.playerDiscussBg,
  },
  pressed: { opacity: 0.7 },
  buttonText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14.5, color: palette.playerDiscussText },
}));
