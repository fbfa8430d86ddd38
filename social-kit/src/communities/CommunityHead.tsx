/*
 * Draws the top of a community's page: cover with name, the numbers of posts and members, the
 * description, and whatever the member can do here. Id and name are there from the start, whereas
 * the rest fills in when `community` arrives. Editing depends on `isModerator`, joining on
 * `isJoined`, and the banner for pending posts on membership together with the community's post
 * setting.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CommunityRepository } from 'social-client/CommunityRepository';
import type { Community } from 'social-client/types';

import { Picture } from '@/device/pictures/Picture';
import { BalancedText } from '@/device/text/BalancedText';
import { defaultAvatarUri } from '../configAssets/images';
import { useFile } from '../data/files';
import { useAction } from '../data/useAction';
import { EditIcon, PlusIcon } from '../elements/icons';
import { KitButton } from '../elements/KitButton';
import { useKitNavigation } from '../navigation/routes';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { PendingPostsBanner } from './PendingPostsBanner';

type Props = {
  communityId: string;
  /**
   * Drawn in place of a name from `community`, so the heading doesn't wait for the loading.
   */
  communityName: string;
  /** Unset until it is known. */
  community?: Community;
  isModerator: boolean;
};

export function CommunityHead({ communityId, communityName, community, isModerator }: Props) {
  const styles = useStyles();
  const { base, line } = useKitTheme();
  const navigation = useKitNavigation();
  // Follows the joining: `isBusy` marks the button while the call that `runAloud` was given is
  // under way.
  const { isBusy, runAloud } = useAction();
  // Unset while the community or its picture isn't known. The default picture then takes its
  // place, but only once `community` is there; before that the cover is a plain area in the
  // theme's line colour.
  const cover = useFile({ fileId: community?.avatarFileId });
  // False as long as the community is unknown, so the banner can't appear too early.
  const isReviewed = community?.postSetting === 'ADMIN_REVIEW_POST_REQUIRED';

  // `isJoined` is compared with false itself, because unset means not known yet: a mere negation
  // would offer Join to members during loading. So an unknown community shows neither Join nor
  // banner, one not joined shows Join, and one joined shows the banner if its posts are reviewed.
  // Editing waits for `community` as well, since the next page is handed the whole object, while
  // the list of members needs only the id and opens at once.
  return (
    <View style={styles.head}>
      <View style={styles.cover}>
        {community && (
          <Picture source={cover ?? defaultAvatarUri} color={line} style={StyleSheet.absoluteFill} />
        )}
        <BalancedText role="heading" aria-level={2} numberOfLines={2} style={styles.name}>
          {communityName}
        </BalancedText>
      </View>
      <View style={styles.body}>
        <View style={styles.counts}>
          <View style={styles.count}>
            <Text style={styles.number}>{community?.postsCount}</Text>
            <Text style={styles.label}>post</Text>
          </View>
          <View style={styles.rule} />
          <Pressable
            role="button"
            hitSlop={8}
            onPress={() => navigation.navigate('CommunityMemberDetail', { communityId, isModerator })}
            style={({ pressed }) => [styles.count, pressed && styles.pressed]}
          >
            <Text style={styles.number}>{community?.membersCount}</Text>
            <Text style={styles.label}>members</Text>
          </Pressable>
        </View>
        {!!community?.description && <Text style={styles.description}>{community.description}</Text>}
        {isModerator && community && (
          <KitButton
            label="Edit Profile"
            icon={<EditIcon color={base} width={24} height={20} />}
            isOutlined
            onPress={() => navigation.navigate('EditCommunity', { communityData: community })}
          />
        )}
        {community?.isJoined === false && (
          <KitButton
            label="Join"
            icon={<PlusIcon color="#FFFFFF" />}
            isBusy={isBusy}
            onPress={() => void runAloud(() => CommunityRepository.joinCommunity(communityId))}
          />
        )}
        {community?.isJoined && isReviewed && (
          <PendingPostsBanner communityId={communityId} isModerator={isModerator} />
        )}
      </View>
    </View>
  );
}

/**
 * `number` has a `minHeight` equal to its `lineHeight` of 22, so the labels don't jump when the
 * figures arrive. The name is white with a black shadow in every theme, because it stands on a
 * picture and not on the theme's background; `flex-end` keeps it at the lower edge of the cover's
 * 160.
 */
const useStyles = themed((colors) => ({
  head: { backgroundColor: colors.background },
  cover: { height: 160, justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: colors.line },
  name: {
    padding: 16,
    paddingBottom: 12,
    fontFamily: FONTS.bold,
    fontSize: 20,
    color: '#FFFFFF',
    textShadowColor: '#000000',
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 3,
  },
  body: { gap: 16, padding: 16 },
  counts: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  count: { minHeight: 40 },
  pressed: { opacity: 0.6 },
  number: { minHeight: 22, fontFamily: FONTS.semibold, fontSize: 17, lineHeight: 22, color: colors.base },
  label: { fontFamily: FONTS.regular, fontSize: 14, color: colors.quiet },
  rule: { width: 1, height: 28, backgroundColor: colors.line },
  description: { fontFamily: FONTS.regular, fontSize: 15, lineHeight: 22, color: colors.base },
}));
