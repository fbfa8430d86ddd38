/*
 * Chooses what stands for a person or a community and draws it in a circle. The address of the
 * file `avatarId` comes first, then `avatarCustomUrl`; without either, a user with a name gets
 * initials on a colored ground, and the rest get a mark. The three ids serve only to ask the
 * configuration for a test id and whether to draw at all.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { Picture } from '@/device/pictures/Picture';
import { useRozadElement } from '../configuration/useRozadElement';
import { useFile } from '../data/files';
import { useImageCache } from '../data/imageCache';
import { FONTS } from '../theme/fonts';
import { getAvatarColor, getInitials } from './initials';
import { KitIcon } from './KitIcon';

/** While a picture is on its way. */
const RESTING_COLOR = '#DDD9D5';
const USUAL_SIZE = 40;

type Props = {
  /** The file of the picture. */
  avatarId?: string;
  /** A picture that is no file of the cloud. */
  avatarCustomUrl?: string;
  pageID?: string;
  componentID?: string;
  elementID?: string;
  targetType?: 'user' | 'community';
  displayName?: string;
  userId?: string;
  /** Its width is the avatar's size. */
  style?: StyleProp<ViewStyle>;
};

/** A person or a community, round: their picture, else a person's initials, else a mark. */
export function AvatarElement({
  avatarId,
  avatarCustomUrl,
  targetType,
  displayName,
  userId,
  style,
  ...ids
}: Props) {
  const { pageID: pageId, componentID: componentId, elementID: elementId } = ids;
  const { accessibilityId, isExcluded } = useRozadElement({ pageId, componentId, elementId });
  const address = useFile({ fileId: avatarId, imageSize: 'small' }) ?? avatarCustomUrl;
  useImageCache(address);
  // Has to stay below the hooks, which must run in the same order at every render.
  if (isExcluded) return null;

  const width = StyleSheet.flatten(style)?.width ?? USUAL_SIZE;
  // Radius, initials and mark need a number, so a width like '50%' shapes the box while they are
  // reckoned from 40. A width of 64 gives a radius of 32 and initials of 25.6.
  const size = typeof width === 'number' ? width : USUAL_SIZE;
  const round = { width, height: width, borderRadius: size / 2 };
  if (address)
    return (
      <View testID={accessibilityId} style={[style, round, styles.cut]}>
        <Picture source={address} color={RESTING_COLOR} style={StyleSheet.absoluteFill} />
      </View>
    );
  // The color goes by the id, and by the name only if the id is missing or empty.
  if (targetType === 'user' && displayName !== undefined)
    return (
      <View
        aria-hidden
        testID={accessibilityId}
        style={[style, styles.middle, round, { backgroundColor: getAvatarColor(userId || displayName) }]}
      >
        <Text style={[styles.initials, { fontSize: size * 0.4 }]}>{getInitials(displayName)}</Text>
      </View>
    );
  return (
    <View style={[style, round, styles.cut]}>
      <KitIcon name={targetType === 'community' ? 'communityIcon' : 'userIcon'} width={size} height={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  cut: { overflow: 'hidden' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  initials: { fontFamily: FONTS.semibold, textAlign: 'center', color: '#FFFFFF' },
});
