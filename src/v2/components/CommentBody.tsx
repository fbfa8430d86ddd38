import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useClock } from '@/device/clock/useClock';
import { ExpandableText } from '@/device/text/ExpandableText';
import { formatCommentTime, type RealComment } from '@/v2/lib/rozadComments';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Shown = Pick<RealComment, 'name' | 'createdAt' | 'text'> & {
  /** A sample's age, which never changes. */
  time?: string;
};

/** Apart from the comment, so that a minute later only these words are drawn anew. */
const Age = ({ createdAt }: Pick<RealComment, 'createdAt'>) => useClock(() => formatCommentTime(createdAt));

/** What a comment says; below it stand its actions. */
export function CommentBody({ comment, children }: { comment: Shown; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View role="article" aria-label={`Comment by ${comment.name}`} style={styles.body}>
      <View style={styles.top}>
        <Text numberOfLines={1} style={styles.name}>
          {comment.name}
        </Text>
        <Text style={styles.time}>{comment.time ?? <Age createdAt={comment.createdAt} />}</Text>
      </View>
      <ExpandableText text={comment.text} textStyle={styles.text} linkStyle={styles.more} />
      <View style={styles.actions}>{children}</View>
    </View>
  );
}

/**
 * Makes a text button as large as a finger without moving anything. Most of its touch area lies over the comment above
 * it, because another button may follow close below.
 */
export const COMMENT_ACTION = {
  marginTop: -21,
  marginBottom: -12,
  marginHorizontal: -9,
  paddingTop: 21,
  paddingBottom: 12,
  paddingHorizontal: 9,
} as const;

type TextActionProps = {
  label: string;
  onPress: () => void;
  /** It stands right below other actions: its touch area reaches downwards. */
  isBelow?: boolean;
};

export function TextAction({ label, onPress, isBelow }: TextActionProps) {
  const styles = useStyles();
  return (
    <Pressable role="button" onPress={onPress} style={isBelow ? styles.downwards : COMMENT_ACTION}>
      <Text style={styles.action}>{label}</Text>
    </Pressable>
  );
}

const useStyles = themed(({ palette }) => ({
  body: { flex: 1, minWidth: 0 },
  top: { flexDirection: 'row', alignItems: 'baseline', gap: 7 },
  name: { flexShrink: 1, fontFamily: FONT_FAMILY_V2.semibold, fontSize: 13.5, color: palette.faceCmtName },
  time: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 12, color: palette.faceCmtTime },
  text: {
    marginTop: 3,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 14,
    lineHeight: 19,
    color: palette.faceCmtText,
  },
  more: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12, color: palette.faceCmtName },
  // The touch areas of the actions reach over the text, so the actions lie on top of it.
  actions: { zIndex: 1, flexDirection: 'row', alignItems: 'center', gap: 18, marginTop: 8 },
  downwards: { marginTop: -5, marginBottom: -25, paddingTop: 5, paddingBottom: 25 },
  action: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12, color: palette.faceCmtTime },
}));
