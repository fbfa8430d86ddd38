/*
 * Draws one community of the member's list: avatar, name with its marks, up to three categories
 * and the member count. The page and component ids run through to each configurable element, which
 * adds an element id of its own. The row keeps no state and returns the whole community on a
 * press.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { Community } from 'social-client/types';

import { ElementID } from '../configuration/ids';
import { AvatarElement } from '../elements/AvatarElement';
import { CategoryElement } from '../elements/CategoryElement';
import { formatNumber } from '../elements/formatNumber';
import { KitIcon } from '../elements/KitIcon';
import { TextElement } from '../elements/TextElement';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

/**
 * Limits the chips, not the data: further categories are only counted in a last chip.
 */
const SHOWN_CATEGORIES = 3;

type Props = {
  community: Community;
  /**
   * Passed on together with `componentID` under exactly these names, since both are spread into
   * the elements. Renaming one here changes what the elements receive.
   */
  pageID: string;
  componentID: string;
  onPress: (community: Community) => void;
};

/**
 * The rest object `ids` holds what is not named before it, now `pageID` and `componentID`. A
 * further prop would land in it too and be spread into all the elements, unless it is taken out
 * here.
 */
export const MyCommunityRow = memo(function MyCommunityRow({ community, onPress, ...ids }: Props) {
  const styles = useStyles();
  const { base, primary } = useKitTheme();
  const { displayName, avatarFileId, isPublic, isOfficial, categoryIds, membersCount } = community;
  // With 5 categories this is 2, so three chips and "+2" are drawn. With 3 it is 0, and with 1 it
  // is -2; both fail the `more > 0` test, so no extra chip appears.
  const more = categoryIds.length - SHOWN_CATEGORIES;
  return (
    <Pressable
      role="button"
      onPress={() => onPress(community)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <AvatarElement
        {...ids}
        elementID={ElementID.community_avatar}
        avatarId={avatarFileId}
        targetType="community"
        style={styles.avatar}
      />
      <View style={styles.texts}>
        <View style={styles.line}>
          {!isPublic && <KitIcon name="privateIcon" color={base} width={20} height={20} />}
          <TextElement
            {...ids}
            elementID={ElementID.community_display_name}
            text={displayName}
            numberOfLines={1}
            style={styles.name}
          />
          {isOfficial && <KitIcon name="officialIcon" color={primary} width={20} height={20} />}
        </View>
        {categoryIds.length > 0 && (
          <View style={styles.chips}>
            {categoryIds.slice(0, SHOWN_CATEGORIES).map((categoryId) => (
              <CategoryElement
                key={categoryId}
                {...ids}
                elementID={ElementID.community_category_name}
                categoryId={categoryId}
                style={styles.chip}
              />
            ))}
            {more > 0 && <Text style={styles.chip}>{`+${more}`}</Text>}
          </View>
        )}
        <TextElement
          {...ids}
          elementID={ElementID.community_members_count}
          text={`${formatNumber(membersCount)} members`}
          style={styles.members}
        />
      </View>
    </Pressable>
  );
});

/**
 * The `minHeight` of `chips` equals one chip: line height 15, padding 2 × 5 and border 2 × 1 make
 * 27. Change these together, or rows will jump when the names arrive. `flexShrink` on `name` lets
 * a long name give way, so that the icons beside it keep their place in the line.
 */
const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    gap: 14,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  pressed: { opacity: 0.6 },
  avatar: { width: 52 },
  texts: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, fontFamily: FONTS.bold, fontSize: 18, lineHeight: 24, color: colors.base },
  // This height is kept from the start, although the names of the categories come later.
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, minHeight: 27 },
  chip: {
    paddingVertical: 5,
    paddingHorizontal: 11,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: 'rgba(46, 166, 240, 0.25)',
    overflow: 'hidden',
    fontFamily: FONTS.regular,
    fontSize: 12.5,
    lineHeight: 15,
    color: colors.primary,
    backgroundColor: colors.baseShade4,
  },
  members: { fontFamily: FONTS.regular, fontSize: 14, color: colors.quiet },
}));
