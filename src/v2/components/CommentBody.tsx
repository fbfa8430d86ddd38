import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { ExpandableText } from '@/device/text/ExpandableText';
import type { RealComment } from '@/v2/lib/rozadComments';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Shown = Pick<RealComment, 'name' | 'time' | 'text' | 'likes'>;

/** What a comment says; below it stand its actions. */
export function CommentBody({ comment, children }: { comment: Shown; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.body}>
      <View style={styles.top}>
        <Text numberOfLines={1} style={styles.name}>
          {comment.name}
        </Text>
        <Text style={styles.time}>{comment.time}</Text>
      </View>
      <ExpandableText text={comment.text} textStyle={styles.text} linkStyle={styles.more} />
      <View style={styles.actions}>{children}</View>
    </View>
  );
}

export function TextAction({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable role="button" hitSlop={8} onPress={onPress}>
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
  actions: { flexDirection: 'row', alignItems: 'center', gap: 18, marginTop: 8 },
  action: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12, color: palette.faceCmtTime },
}));
