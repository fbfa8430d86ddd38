/*
 * Shows a post with its author, age, quoted text and counts, and lets two optional callbacks
 * decide what can be done with it. `onViewDiscussion` serves both the card as a whole and the link
 * in its foot; `onReplyInThread` adds a row that looks like a text field but is a button. The
 * author's initial is drawn first and the picture laid over it, so the letter remains where there
 * is no picture. Spreading the name splits it by code points, so an emoji at its start isn't cut
 * in half, and an empty name gives no letter instead of an error.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { DailySessionPost } from '@/api/rozad/getDailySessionPost';
import { CardTitle } from '@/components/CardTitle';
import { CustomImage } from '@/components/CustomImage';
import { PressCard } from '@/components/PressCard';
import { useClock } from '@/device/clock/useClock';
import { COLORS } from '@/theme/colors';
import { CommentIcon, LikeIcon } from '@/theme/icons/LineIcons';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { timeAgo } from './pollTexts';

type Props = {
  post: DailySessionPost;
  /**
   * Without it the link in the foot is left out, and the card gets no press handler.
   */
  onViewDiscussion?: () => void;
  onReplyInThread?: () => void;
  /** The look on a coloured ground. */
  isOverlay?: boolean;
};

/**
 * A component of its own, because `useClock` is a hook and the age is shown only for a post with a
 * `createdAt`: the card couldn't call the hook behind that condition. It also means that an update
 * from the hook renders this text again, not the whole card. `moment` is in milliseconds, as
 * `timeAgo` expects.
 */
const Age = ({ moment }: { moment: number }) => (
  <Text style={styles.small}>{useClock(() => timeAgo(moment))}</Text>
);

/** The post under which a session is discussed. */
export const SessionPostCard = ({ post, onViewDiscussion, onReplyInThread, isOverlay }: Props) => (
  <PressCard onPress={onViewDiscussion} style={[styles.card, isOverlay && styles.overlay]}>
    <View style={styles.row}>
      <View style={styles.avatar}>
        <Text style={styles.letter}>{[...post.authorName][0]?.toUpperCase()}</Text>
        {!!post.authorImageUrl && <CustomImage url={post.authorImageUrl} style={StyleSheet.absoluteFill} />}
      </View>
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {post.authorName}
        </Text>
        {post.createdAt !== undefined && <Age moment={post.createdAt} />}
      </View>
    </View>
    <Text style={styles.text}>{`“${post.text}”`}</Text>
    <View style={[styles.row, styles.foot]}>
      <LikeIcon size={14} color={COLORS.greys.medium} />
      <Text style={styles.small}>{`${post.reactionsCount} reactions`}</Text>
      <CommentIcon size={14} color={COLORS.greys.medium} />
      <Text style={styles.small}>{`${post.repliesCount} replies`}</Text>
      {onViewDiscussion && (
        <View style={styles.view}>
          <CardTitle title="View discussion" onPress={onViewDiscussion} lines={1} style={styles.link} />
          <NavChevronIcon dir={1} size={12} color={COLORS.blue} />
        </View>
      )}
    </View>
    {onReplyInThread && (
      <Pressable
        role="button"
        onPress={onReplyInThread}
        style={({ pressed }) => [styles.reply, pressed && styles.pressed]}
      >
        <CommentIcon size={16} color={COLORS.greys.medium} />
        <Text style={styles.small}>Add to the conversation…</Text>
      </Pressable>
    )}
  </PressCard>
);

/**
 * The avatar's radius of 18 is half its size, and its `overflow` crops the picture to that circle.
 * `foot` follows `row` in the style array, so its gap of 6 replaces the row's 10. The automatic
 * left margin in `view` pushes the link to the right end of its line, also when the foot wraps.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: RADIUS.regular, backgroundColor: COLORS.blues.dark },
  overlay: { backgroundColor: 'rgba(255, 255, 255, 0.08)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  foot: { flexWrap: 'wrap', gap: 6 },
  avatar: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: COLORS.blues.steel,
  },
  letter: { ...font.paragraphBold, color: COLORS.white },
  names: { flex: 1 },
  name: { ...font.paragraphMedium, color: COLORS.white },
  text: { ...font.paragraph, color: COLORS.white },
  small: { ...font.small, letterSpacing: 0.2, color: COLORS.greys.medium },
  view: { flexDirection: 'row', alignItems: 'center', gap: 2, marginLeft: 'auto' },
  link: { ...font.smallBold, letterSpacing: 0.2, color: COLORS.blue },
  reply: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 20,
    backgroundColor: 'rgba(255, 255, 255, 0.08)',
  },
  pressed: { opacity: 0.7 },
});
