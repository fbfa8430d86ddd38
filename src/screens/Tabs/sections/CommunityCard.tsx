/*
 * Draws a community as a card that is one button: picture, name, member count and, where there is
 * one, the description. It keeps no state and leaves the press to the caller. The community holds
 * only the id of its picture, from which the address is made here.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { socialFileAddress } from 'social-client/socialFileAddress';
import type { Community } from 'social-client/types';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { countText } from './countText';
import { SocialAvatar } from './SocialAvatar';
import { VerifiedBadge } from './VerifiedBadge';

type Props = { community: Community; onPress: () => void };

export function CommunityCard({ community, onPress }: Props) {
  const { displayName, avatarFileId, isOfficial, membersCount, description } = community;
  // An empty name falls back as well. The avatar and the text share the result, so they can't
  // differ.
  const name = displayName || 'Community';
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <SocialAvatar url={socialFileAddress(avatarFileId)} name={name} size={64} />
      <View style={styles.nameLine}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {isOfficial && <VerifiedBadge size={16} />}
      </View>
      <Text style={styles.small}>{`${countText(membersCount)} members`}</Text>
      {!!description && (
        <Text numberOfLines={3} style={styles.small}>
          {description}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * The fixed width makes cards equally wide whatever they say, while their height follows the text,
 * up to two lines of name and three of description. A long name shrinks and wraps, which keeps the
 * badge inside the card.
 */
const styles = StyleSheet.create({
  card: {
    width: 156,
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: RADIUS.regular,
    backgroundColor: COLORS.greys.veryDark,
  },
  pressed: { opacity: 0.7 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...font.paragraphBoldAlternative, flexShrink: 1, textAlign: 'center', color: COLORS.white },
  small: { ...font.small, letterSpacing: 0.2, textAlign: 'center', color: COLORS.greys.medium },
});
