/*
 * Draws one community as a pressable card, with a picture on top and one line each for the name
 * and the member count. The styles that depend on theme and window width come from the shared
 * explore sheet, and the fixed ones from the small sheet at the end. A press hands the whole
 * community back to the parent.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Community } from 'social-client/types';

import { Picture } from '@/device/pictures/Picture';
import { defaultCommunityAvatarUri } from '../configAssets/images';
import { useFile } from '../data/files';
import { formatNumber } from '../elements/formatNumber';
import { useKitTheme } from '../theme/ThemeProvider';
import { useExploreStyles } from './useExploreStyles';

type Props = { community: Community; onPress: (community: Community) => void };

/**
 * `memo` skips a render only while both props keep their identity, so `onPress` should be a stable
 * function.
 */
export const RecommendedCard = memo(function RecommendedCard({ community, onPress }: Props) {
  const shared = useExploreStyles();
  const { line } = useKitTheme();
  // The result stands first in the source list, ahead of the default avatar.
  const picture = useFile({ fileId: community.avatarFileId, imageSize: 'medium' });
  return (
    <Pressable
      role="button"
      onPress={() => onPress(community)}
      style={({ pressed }) => [shared.recommendedCard, pressed && styles.pressed]}
    >
      <Picture source={[picture, defaultCommunityAvatarUri]} color={line} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={shared.name}>
          {community.displayName}
        </Text>
        <Text numberOfLines={1} style={shared.detail}>
          {`${formatNumber(community.membersCount)} members`}
        </Text>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  picture: { height: 110 },
  texts: { gap: 2, padding: 12 },
});
