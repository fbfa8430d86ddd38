import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** Live and seed comments look the same. */
export const useCommentStyles = themed(({ palette }) => ({
  list: { flex: 1 },
  content: { flexGrow: 1, gap: 10, paddingTop: 8, paddingBottom: 18 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 20 },
  line: {
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 14.5,
    lineHeight: 21,
    textAlign: 'center',
    color: palette.faceCmtTime,
  },
  box: {
    padding: 12,
    gap: 10,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.faceCmtBorder,
    backgroundColor: palette.faceCmtBg,
  },
  comment: { flexDirection: 'row', gap: 10 },
  /** Under the text, beside the picture. */
  below: { marginLeft: 44, gap: 12 },
  likes: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  likeCount: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12, color: palette.faceCmtTime },
  more: { alignSelf: 'center', paddingVertical: 6 },
  replyBox: { paddingTop: 10, borderTopWidth: 1, borderTopColor: palette.faceCmtBorder },
  button: {
    paddingVertical: 11,
    paddingHorizontal: 22,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: palette.faceCmtBorder,
    backgroundColor: palette.faceCmtBg,
  },
  buttonText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.faceCmtName },
}));
