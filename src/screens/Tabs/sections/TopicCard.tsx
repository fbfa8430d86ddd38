/*
 * Turns a post into one pressable card: the community's name, the author with picture and badge,
 * up to three lines of text, and the counts. Only the community has to be looked up, by the post's
 * target; the rest is in the post itself, so the card can stand before that name is there.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { socialFileAddress } from 'social-client/socialFileAddress';
import type { Post } from 'social-client/types';
import { useCommunity } from 'social-kit/data/communities';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { countText } from './countText';
import { SocialAvatar } from './SocialAvatar';
import { VerifiedBadge } from './VerifiedBadge';

/** "3 likes", "2k comments"; nothing for none. */
const counted = (count: number, what: string) => (count > 0 ? `${countText(count)} ${what}` : undefined);

type Props = { post: Post; onPress: () => void };

export function TopicCard({ post, onPress }: Props) {
  const { creator, data, targetType, targetId, reactionsCount, commentsCount } = post;
  // A hook can't be called conditionally, so a post with another kind of target passes `undefined`
  // instead of an id that belongs to no community.
  const { community } = useCommunity(targetType === 'community' ? targetId : undefined);
  // An empty display name falls back as well, and the avatar then takes its letter from 'Unknown'.
  const author = creator?.displayName || 'Unknown';
  // Without the filter the array would always have two entries, and a post without reactions would
  // get an empty line. 1500 likes and no comments leave just "2k likes".
  const counts = [counted(reactionsCount, 'likes'), counted(commentsCount, 'comments')].filter(Boolean);
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      {!!community?.displayName && (
        <Text numberOfLines={1} style={styles.community}>
          {community.displayName}
        </Text>
      )}
      <View style={styles.author}>
        <SocialAvatar url={socialFileAddress(creator?.avatarFileId)} name={author} size={24} />
        <Text numberOfLines={1} style={styles.name}>
          {author}
        </Text>
        {creator?.isBrand && <VerifiedBadge size={14} />}
      </View>
      <Text numberOfLines={3} style={styles.text}>
        {data?.text}
      </Text>
      {counts.length > 0 && <Text style={styles.counts}>{counts.join('  ')}</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 240,
    gap: 8,
    padding: 12,
    borderRadius: RADIUS.regular,
    backgroundColor: COLORS.greys.veryDark,
  },
  pressed: { opacity: 0.7 },
  community: { ...font.smallBold, letterSpacing: 0.2, color: COLORS.blues.light },
  author: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...font.smallMedium, letterSpacing: 0.2, flexShrink: 1, color: COLORS.white },
  text: { ...font.paragraphAlternative, color: COLORS.white },
  counts: { ...font.small, letterSpacing: 0.2, marginTop: 'auto', color: COLORS.greys.medium },
});
