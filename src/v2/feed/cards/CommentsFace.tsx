/*
 * Draws the card face with a session's comments: a back button, the title with a count, and one of
 * three bodies. A post id leads to the live comments; a real lesson without one gets a notice that
 * comments aren't open; any other card shows its seed comments. The count in the heading is chosen
 * by the same two conditions in the same order, so the two must be changed together.
 */
import { Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { counted } from '@/utils/counted';
import type { SeedComment } from '@/v2/lib/sessionCards';
import { SeedComments } from '@/v2/samples/SeedComments';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { CardFace } from './CardFace';
import { FaceBackButton } from './FaceBackButton';
import { LiveComments } from './LiveComments';
import { faceBackground, kickerColor } from './looks';

type Props = {
  visible: boolean;
  title: string;
  /** Of a card without a lesson. */
  comments: SeedComment[];
  color: string;
  onBack: () => void;
  realPostId?: string;
  realCommentCount?: number;
  /**
   * Matters only without `realPostId`: it keeps seed comments from appearing under a real lesson.
   */
  isRealLesson: boolean;
  onRevealInput?: (distance: number) => void;
};

/** The conversation about a session. */
export function CommentsFace({
  visible,
  title,
  comments,
  color,
  onBack,
  realPostId,
  realCommentCount = 0,
  isRealLesson,
  onRevealInput,
}: Props) {
  const styles = useStyles();
  const { scheme } = useV2Theme();
  // With a post, the count is the one passed in, or 0 if that is undefined. A real lesson without
  // a post gives 0 even if `comments` holds three entries; without a real lesson the same three
  // give 3.
  const count = realPostId ? realCommentCount : isRealLesson ? 0 : comments.length;
  return (
    <CardFace visible={visible} style={[styles.face, { backgroundColor: faceBackground(color, scheme) }]}>
      <FaceBackButton onPress={onBack} />
      <View style={styles.heading}>
        <BalancedText role="heading" aria-level={2} numberOfLines={2} style={styles.title}>
          {title.replace('<br>', ' ')}
        </BalancedText>
        <Text style={[styles.count, { color: kickerColor(color, scheme) }]}>{counted(count, 'comment')}</Text>
      </View>
      {realPostId ? (
        <LiveComments postId={realPostId} visible={visible} onRevealInput={onRevealInput} />
      ) : isRealLesson ? (
        <View style={styles.closed}>
          <BalancedText style={styles.closedText}>
            {"Comments aren't open for this session yet."}
          </BalancedText>
        </View>
      ) : (
        <SeedComments comments={comments} onRevealInput={onRevealInput} />
      )}
    </CardFace>
  );
}

/**
 * `closed` takes all the height left under the heading, which is what centres its notice. The
 * padding in `face` is laid over the frame that `CardFace` supplies.
 */
const useStyles = themed(({ palette }) => ({
  face: { paddingTop: 20, paddingHorizontal: 20, paddingBottom: 18 },
  heading: { minHeight: 34, marginBottom: 6, paddingHorizontal: 44, alignItems: 'center' },
  title: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 16.5,
    lineHeight: 21,
    textAlign: 'center',
    color: palette.faceTitle,
  },
  count: { marginTop: 3, fontFamily: FONT_FAMILY_V2.medium, fontSize: 12.5 },
  closed: { flex: 1, justifyContent: 'center', paddingHorizontal: 20 },
  closedText: {
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 14.5,
    lineHeight: 21,
    textAlign: 'center',
    color: palette.faceCmtText,
  },
}));
