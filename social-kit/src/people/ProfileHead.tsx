/*
 * Draws the top of a profile: picture, name, badges, follow counts, description and the action
 * that suits the viewer. It loads nothing itself; `user` and `follows` come from the parent and
 * may arrive in either order, so each part waits just for the value it needs. The member's own
 * profile gets the edit button and the banner for pending requests, anybody else's gets
 * `FollowButton`.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { FollowInfo, User } from 'social-client/types';

import { useNameOf } from '../configuration/terms';
import { BrandBadgeElement } from '../elements/badges/BrandBadgeElement';
import { ExpertBadgeElement } from '../elements/badges/ExpertBadgeElement';
import { EditIcon } from '../elements/icons';
import { KitButton } from '../elements/KitButton';
import { UserAvatar } from '../elements/UserAvatar';
import { WaitingBanner } from '../elements/WaitingBanner';
import { useKitNavigation } from '../navigation/routes';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { FollowButton } from './FollowButton';

type Props = {
  /** Unset until it is known, as `follows` is. */
  user?: User;
  isOwn: boolean;
  /**
   * Gives the two counts, the status that opens the follower list to others, and the number of
   * requests for the banner.
   */
  follows?: FollowInfo;
};

export function ProfileHead({ user, isOwn, follows }: Props) {
  const styles = useStyles();
  const { base } = useKitTheme();
  const navigation = useKitNavigation();
  const nameOf = useNameOf();
  // Decides whether the counts can be pressed. On one's own profile they can as soon as `user` is
  // there; on another's the status must be 'accepted', so 'pending' or a status not yet known
  // leaves them as plain text. `user` is needed in both cases, as its id and name go along to the
  // list.
  const canSeeFollowers = !!user && (isOwn || follows?.status === 'accepted');
  // The props both badges share. Undefined without a user, which keeps the badges from being
  // mounted with no id.
  const who = user && { userId: user.userId, userRoles: user.roles, displayName: user.displayName };

  // `!!` matters before the description and `pendingCount`: a bare 0 or string left by `&&` would
  // be drawn outside a `Text`, which React Native does not allow. With 0 pending requests the
  // banner is simply left out.
  return (
    <View style={styles.head}>
      <View style={styles.body}>
        <View style={styles.person}>
          <UserAvatar user={user} style={avatar.size} />
          <View style={styles.texts}>
            <View style={styles.line}>
              <Text role="heading" aria-level={1} style={styles.name}>
                {user && nameOf(user)}
              </Text>
              {who && <BrandBadgeElement {...who} size={20} />}
            </View>
            {who && <ExpertBadgeElement {...who} />}
            <Pressable
              role={canSeeFollowers ? 'button' : undefined}
              disabled={!canSeeFollowers}
              hitSlop={8}
              onPress={() =>
                user &&
                navigation.navigate('FollowerList', { userId: user.userId, displayName: nameOf(user) })
              }
              style={({ pressed }) => [styles.counts, pressed && styles.pressed]}
            >
              {follows && (
                <>
                  <Text style={styles.count}>{`${follows.followingCount} Following `}</Text>
                  <Text style={styles.count}>{`${follows.followerCount} Follower`}</Text>
                </>
              )}
            </Pressable>
          </View>
        </View>
        {!!user?.description && <Text style={styles.description}>{user.description}</Text>}
        {isOwn && user && (
          <KitButton
            label="Edit Profile"
            icon={<EditIcon color={base} width={24} height={20} />}
            isOutlined
            onPress={() => navigation.navigate('EditProfile', { user })}
          />
        )}
        {!isOwn && user && <FollowButton userId={user.userId} status={follows?.status} />}
        {isOwn && !!follows?.pendingCount && (
          <WaitingBanner
            title="Pending requests"
            text="Your requests are waiting for review"
            onPress={() => navigation.navigate('UserPendingRequest')}
          />
        )}
      </View>
    </View>
  );
}

const avatar = StyleSheet.create({ size: { width: 64 } });

/**
 * `counts` keeps a height of 20, the line height of its text, so the head does not jump when the
 * numbers arrive. `flex-start` in `texts` keeps the pressable area as wide as the counts rather
 * than the whole column, and `flexShrink` lets a long name wrap and leave room for the badge.
 */
const useStyles = themed((colors) => ({
  head: { backgroundColor: colors.background },
  body: { gap: 16, padding: 16, paddingTop: 4 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, fontFamily: FONTS.bold, fontSize: 20, lineHeight: 26, color: colors.base },
  counts: { minHeight: 20, flexDirection: 'row', gap: 10 },
  pressed: { opacity: 0.6 },
  count: { fontFamily: FONTS.regular, fontSize: 14, lineHeight: 20, color: colors.quiet },
  description: { fontFamily: FONTS.regular, fontSize: 15, lineHeight: 22, color: colors.base },
}));
