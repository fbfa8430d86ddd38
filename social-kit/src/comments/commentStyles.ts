import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/** What a comment and one that is still on its way have in common. */
export const useCommentStyles = themed((colors) => ({
  row: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 16 },
  /** Stands in the column of the comment that it answers. */
  reply: { alignSelf: 'stretch', paddingHorizontal: 0 },
  avatar: { width: 30 },
  column: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
  bubble: {
    maxWidth: '100%',
    gap: 4,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderTopLeftRadius: 0,
    borderColor: colors.line,
    backgroundColor: colors.baseShade4,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  name: { fontFamily: FONTS.semibold, fontSize: 15, lineHeight: 20, color: colors.base },
  waitingAvatar: { width: 30, height: 30, borderRadius: 15 },
  waitingBubble: { width: 220, height: 60, borderRadius: 12 },
  outgoing: { opacity: 0.6 },
  sending: { minHeight: 36, paddingTop: 9 },
  time: { fontFamily: FONTS.regular, fontSize: 13, color: colors.baseShade1 },
}));
