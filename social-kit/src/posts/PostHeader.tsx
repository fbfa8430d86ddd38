/*
 * Draws the top of a post: avatar, author, community, role, time and an optional action at the
 * right end. Pressing the head opens the post, while the author's and the community's names are
 * links of their own inside it. The head itself is hidden from keyboard and screen reader focus,
 * so the time repeats its action as a link they can reach. What the caller passes decides where
 * each press leads.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { Community } from 'social-client/types';

import { ComponentID } from '../configuration/ids';
import { useNameOf } from '../configuration/terms';
import { BrandBadgeElement } from '../elements/badges/BrandBadgeElement';
import { RoleBadge, useRoleBadge } from '../elements/badges/RoleBadge';
import { KitIcon } from '../elements/KitIcon';
import { UserAvatar } from '../elements/UserAvatar';
import type { FormattedPost } from '../store/formattedPost';
import { TimeStampElement } from '../text/TimeStampElement';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = {
  post: FormattedPost;
  community?: Community;
  pageId?: string;
  onPress: () => void;
  onPressAuthor: () => void;
  onPressCommunity: () => void;
  /** At the right end. */
  action?: ReactNode;
};

/**
 * The elements in the header are all configured under the post's content, so one id serves them
 * all.
 */
const componentID = ComponentID.post_content;

/** Who has written a post, where, and when. */
export function PostHeader({ post, community, pageId: pageID, action, ...press }: Props) {
  // The three press handlers are gathered in `press`, since the remaining props are exactly those.
  const styles = useStyles();
  const { baseShade1 } = useKitTheme();
  const { user, targetType, targetId, createdAt, editedAt } = post;
  const { userId, displayName, roles: userRoles } = user;
  // The badges expect the roles under `userRoles`, so they are renamed here once for the badges
  // and the hook.
  const author = { userId, displayName, userRoles };
  // Taken from the post, not from `community`, so the role can be looked up even when the
  // community wasn't passed. A post elsewhere has no community id.
  const communityId = targetType === 'community' ? targetId : undefined;
  const nameOf = useNameOf();
  // Asked here as well as in `RoleBadge` because the dot after the badge must disappear together
  // with it.
  const badge = useRoleBadge({ ...author, communityId });

  // The arrow and the community's name depend on a name that isn't empty, so no arrow points at
  // nothing. "Edited" appears only if the two times differ. The time is drawn in either case.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={press.onPress} style={styles.head}>
      <UserAvatar user={user} pageID={pageID} componentID={componentID} style={styles.avatar} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text role="link" onPress={press.onPressAuthor} style={styles.name}>
            {nameOf(user)}
          </Text>
          <BrandBadgeElement {...author} pageID={pageID} componentID={componentID} size={16} />
          {!!community?.displayName && (
            <>
              <KitIcon name="arrowForward" color={baseShade1} width={8} height={8} style={styles.arrow} />
              <Text role="link" numberOfLines={3} onPress={press.onPressCommunity} style={styles.community}>
                {community.displayName}
              </Text>
            </>
          )}
        </View>
        <View style={styles.line}>
          {badge && (
            <>
              <RoleBadge {...author} communityId={communityId} pageID={pageID} componentID={componentID} />
              <Text style={styles.dot}>·</Text>
            </>
          )}
          {/* For the keyboard and screen readers: to them the rest of the card is no button. */}
          <TimeStampElement
            role="link"
            componentID={componentID}
            createdAt={createdAt}
            onPress={press.onPress}
            style={styles.time}
          />
          {editedAt !== createdAt && (
            <>
              <Text style={styles.dot}>·</Text>
              <Text style={styles.time}>Edited</Text>
            </>
          )}
        </View>
      </View>
      {action}
    </Pressable>
  );
}

/**
 * The lines wrap and the community's name may shrink, so long names take more height and leave the
 * action its place.
 */
const useStyles = themed((colors) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: 46 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  name: { fontFamily: FONTS.bold, fontSize: 15, lineHeight: 20, color: colors.base },
  arrow: { marginHorizontal: 6 },
  community: {
    flexShrink: 1,
    fontFamily: FONTS.medium,
    fontSize: 15,
    lineHeight: 20,
    color: colors.primary,
  },
  dot: { marginHorizontal: 5, fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
  time: { fontFamily: FONTS.regular, fontSize: 13, lineHeight: 18, color: colors.quiet },
}));
